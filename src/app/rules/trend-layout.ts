import { CODES_0_9, type Codes } from './lottery-util';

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

/** The tables of a lottery family, and the codes that they count. */
export interface TrendLayout {
  codes: Codes;
  configs: readonly TrendConfig[];
}

type NamedPositions = Record<string, readonly number[]>;

export function trendLayout(codes: Codes, positions: string, sets: NamedPositions = {}, pairs: NamedPositions = {}): TrendLayout {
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

export const fiveDigitTrends = trendLayout(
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
