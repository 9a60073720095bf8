import type { PageName } from '../core/nav/page-table';
import { getMark6Color, getPcddColor } from './chip/colors';
import type { FdGameGroup } from './chip/fd-game';
import { FIVE_DIGIT_CHIPS, MARK6_CHIPS, PCDD_CHIPS, PK10_CHIPS } from './chip/menus';
import { CODES_01_10, CODES_01_11, CODES_01_20, CODES_0_9, CODES_1_6 } from './lottery-util';
import { type TrendLayout, fiveDigitTrends, trendLayout } from './trend-layout';

export interface LotteryFamily {
  /** The menu of chip play. */
  chips: readonly FdGameGroup[] | null;
  /** The colour of what can be bet on with chips. */
  chipColor?: (gameID: string, code: string) => string | undefined;
  /** What parts the bets that a member types: a blank too where each number has one digit. Elsewhere it parts their numbers. */
  typed: 'digits' | 'numbers';
  /** How the numbers of a draw look. */
  look: 'balls' | 'coloured' | 'squares' | 'cars' | 'sum';
  /** The recent draws show the sum, as 'sum' does everywhere. */
  recentSum?: true;
  /** The recent draws say what was drawn for the play on screen: a triple, a pair, a dragon. */
  shapes?: true;
  trends: TrendLayout | null;
  /** Finds the play that opens first; elsewhere it is one on single places. */
  firstPlay?: RegExp;
  /** Finds the plays of which many bets at once could win more than the lottery pays. */
  profitNotice?: RegExp;
  /** Chip plays can be filled by sets of numbers. */
  quickPlay?: true;
  /** Where members bet, if not on the game page. */
  page?: PageName;
}

/** What a lottery group that the server has added since is taken for. */
const unknown: LotteryFamily = { chips: null, typed: 'numbers', look: 'balls', trends: fiveDigitTrends };

const profitNotice = /4x01111ux/;

/** All that sets one lottery group apart from the others. */
const families: Readonly<Record<string, LotteryFamily>> = {
  ssc: { chips: FIVE_DIGIT_CHIPS, typed: 'digits', look: 'balls', trends: fiveDigitTrends, shapes: true, profitNotice },
  gpssc: { chips: FIVE_DIGIT_CHIPS, typed: 'digits', look: 'balls', trends: fiveDigitTrends, shapes: true, profitNotice },
  gpoffic: { chips: null, typed: 'digits', look: 'balls', trends: fiveDigitTrends },
  dp3d: { chips: null, typed: 'digits', look: 'balls', trends: trendLayout(CODES_0_9, '百位 十位 个位') },
  pcdd: {
    chips: PCDD_CHIPS,
    chipColor: (gameID, code) => (gameID === 'pcddtm' ? getPcddColor(code) : undefined),
    typed: 'numbers',
    look: 'sum',
    trends: null,
  },
  k3: { chips: null, typed: 'numbers', look: 'balls', trends: trendLayout(CODES_1_6, '第一 第二 第三') },
  klsf: {
    chips: null,
    typed: 'numbers',
    look: 'balls',
    trends: trendLayout(CODES_01_20, '第一 第二 第三 第四 第五 第六 第七 第八'),
  },
  pk10: {
    chips: PK10_CHIPS,
    typed: 'numbers',
    look: 'squares',
    recentSum: true,
    trends: trendLayout(
      CODES_01_10,
      '万位 千位 百位 十位 个位',
      {},
      { '1v10': [0, 9], '2v9': [1, 8], '3v8': [2, 7], '4v7': [3, 6], '5v6': [4, 5] },
    ),
  },
  pk6: { chips: null, typed: 'numbers', look: 'cars', trends: fiveDigitTrends },
  syxw: {
    chips: null,
    typed: 'numbers',
    look: 'balls',
    trends: trendLayout(CODES_01_11, '第一位 第二位 第三位 第四位 第五位'),
  },
  mark6: { chips: MARK6_CHIPS, chipColor: getMark6Color, typed: 'numbers', look: 'coloured', trends: null },
  hash: { ...unknown, page: 'NewGameHashPage' },
};

/** What single lotteries have of their own. */
const lotteries: Readonly<Record<string, Partial<LotteryFamily>>> = {
  bjpk10: { firstPlay: /^pk10dwd$/ },
  hk6: { trends: null, quickPlay: true },
};

/** The keys come from a server: "constructor" must not find what every object has. */
export const ownEntry = <T>(table: Readonly<Record<string, T>>, key: string): T | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined;

export function familyOf(lotteryGroupID: string, lotteryID = ''): LotteryFamily {
  const family = ownEntry(families, lotteryGroupID) ?? unknown;
  const own = ownEntry(lotteries, lotteryID);
  return own ? { ...family, ...own } : family;
}
