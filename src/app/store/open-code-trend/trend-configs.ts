import type { CurrentLottery } from '../../core/current-lottery';
import { CODES_01_10, CODES_01_11, CODES_01_20, CODES_0_9, CODES_1_6, Codes } from '../../rules/lottery-util';

type TrendGroupName = '单号走势' | '多号走势' | '龙虎和';

export interface TrendOption {
  name: string;
  /** The table's place among all tables of the lottery. */
  code: number;
  /** The positions compared or taken together; a single position is the option's own place in its group. */
  targetIndexs?: readonly number[];
}

/** A group of tables to choose from. */
export interface TrendConfig {
  name: TrendGroupName;
  items: readonly TrendOption[];
}

interface TrendLayout {
  codes: Codes;
  configs: readonly TrendConfig[];
}

type NamedPositions = Record<string, readonly number[]>;

function layout(codes: Codes, positions: string, sets: NamedPositions = {}, pairs: NamedPositions = {}): TrendLayout {
  const options = (named: NamedPositions) => Object.entries(named).map(([name, targetIndexs]) => ({ name, targetIndexs }));
  const groups = [
    { name: '单号走势', items: positions.split(' ').map((name) => ({ name })) },
    { name: '多号走势', items: options(sets) },
    { name: '龙虎和', items: options(pairs) },
  ] as const;
  let code = 0;
  return {
    codes,
    configs: groups
      .filter(({ items }) => items.length > 0)
      .map(({ name, items }) => ({ name, items: items.map((item) => ({ ...item, code: code++ })) })),
  };
}

const fiveDigits = layout(
  CODES_0_9,
  '万位 千位 百位 十位 个位',
  {
    五星: [0, 1, 2, 3, 4],
    前四: [0, 1, 2, 3],
    后四: [1, 2, 3, 4],
    前三: [0, 1, 2],
    中三: [1, 2, 3],
    后三: [2, 3, 4],
    前二: [0, 1],
    后二: [3, 4],
  },
  {
    万千: [0, 1],
    万百: [0, 2],
    万十: [0, 3],
    万个: [0, 4],
    千百: [1, 2],
    千十: [1, 3],
    千个: [1, 4],
    百十: [2, 3],
    百个: [2, 4],
    十个: [3, 4],
  },
);

const layouts: ReadonlyMap<string, TrendLayout> = new Map([
  ['dp3d', layout(CODES_0_9, '百位 十位 个位')],
  ['k3', layout(CODES_1_6, '第一 第二 第三')],
  ['syxw', layout(CODES_01_11, '第一位 第二位 第三位 第四位 第五位')],
  ['klsf', layout(CODES_01_20, '第一 第二 第三 第四 第五 第六 第七 第八')],
  [
    'pk10',
    layout(CODES_01_10, '万位 千位 百位 十位 个位', {}, { '1v10': [0, 9], '2v9': [1, 8], '3v8': [2, 7], '4v7': [3, 6], '5v6': [4, 5] }),
  ],
]);

export const getTrendLayout = (lotteryGroupID: string): TrendLayout => layouts.get(lotteryGroupID) ?? fiveDigits;

export const getTrendConfigs = (lotteryGroupID: string): readonly TrendConfig[] => getTrendLayout(lotteryGroupID).configs;

/** Sum games and those of the Mark Six have no trend tables. */
export const hasTrends = (lottery: CurrentLottery | null): boolean =>
  lottery !== null && lottery.lotteryID !== 'hk6' && !['mark6', 'pcdd'].includes(lottery.lotteryGroupID);
