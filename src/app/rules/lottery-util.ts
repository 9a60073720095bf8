/**
 * Holds the selectable codes, the tables of how many bets a sum or span covers, and the counting
 * functions the plays share. Codes are texts, so 1 and 01 are different codes. The tables go by
 * position: the first entry belongs to the first code a play offers, so a table and its code range
 * must change together. gameIDTOTemplateID gives only the name of a table row, and 2xHZ and 3xHZ
 * exist for both ten and six cars, so the caller must pick the right table.
 */
export type Codes = readonly string[];

/**
 * Both ends are included, hence the + 1: 3 to 9 makes seven numbers.
 */
const range = (first: number, last: number): number[] => Array.from({ length: last - first + 1 }, (_, index) => first + index);
const numbers = (first: number, last: number): Codes => range(first, last).map(String);
/**
 * The equal width lets codes be joined without a separator, as in 010203.
 */
export const twoDigitNumbers = (first: number, last: number): Codes => range(first, last).map((number) => String(number).padStart(2, '0'));

export const CODES_0_9 = numbers(0, 9);
export const CODES_0_18 = numbers(0, 18);
export const CODES_0_27 = numbers(0, 27);
export const CODES_1_17 = numbers(1, 17);
export const CODES_1_26 = numbers(1, 26);
export const CODES_01_10 = twoDigitNumbers(1, 10);
export const CODES_01_11 = twoDigitNumbers(1, 11);
export const CODES_01_20 = twoDigitNumbers(1, 20);
export const CODES_03_09 = twoDigitNumbers(3, 9);
export const CODES_1_6 = numbers(1, 6);
export const CODES_3_11 = numbers(3, 11);
export const CODES_3_18 = numbers(3, 18);
export const CODES_3_19 = numbers(3, 19);
export const CODES_3_24 = numbers(3, 24);
export const CODES_6_15 = numbers(6, 15);
export const CODES_6_27 = numbers(6, 27);
export const CODES_11_66: Codes = ['11', '22', '33', '44', '55', '66'];
/**
 * The asterisk stands for a third die that may show anything, and it keeps these codes apart from
 * the plain pairs above.
 */
export const CODES_11x_66x: Codes = ['11*', '22*', '33*', '44*', '55*', '66*'];
export const CODES_111_666: Codes = ['111', '222', '333', '444', '555', '666'];
export const CODES_123_456: Codes = ['123', '234', '345', '456'];
export const CODES_ALL: Codes = ['全'];
export const CODES_DX: Codes = ['大', '小'];
export const CODES_DS: Codes = ['单', '双'];
export const CODES_JO: Codes = ['奇', '偶'];
export const CODES_DXDS: Codes = ['大', '小', '单', '双'];
export const CODES_ZHDXDS: Codes = ['总和大', '总和小', '总和单', '总和双'];
export const CODES_LH: Codes = ['龙', '虎'];
export const CODES_LHH: Codes = ['龙', '虎', '和'];
export const CODES_DDS: Codes = ['5单0双', '4单1双', '3单2双', '2单3双', '1单4双', '0单5双'];

/** How many single bets each sum or span stands for, from the lowest value that the play offers. */
export type BetCountTemplates = Readonly<Record<string, readonly number[]>>;

/**
 * Ordered triples of digits for the sums 0 to 27, 1000 in total. Sum 2 has six: three orders of
 * 0,0,2 and three of 0,1,1.
 */
const DIRECT_SUMS_OF_3 = [1, 3, 6, 10, 15, 21, 28, 36, 45, 55, 63, 69, 73, 75, 75, 73, 69, 63, 55, 45, 36, 28, 21, 15, 10, 6, 3, 1];

/**
 * The rows with UX ignore order and leave out bets whose digits are all equal. Sum 3 in 3XUX26HZ
 * therefore has two bets, 003 and 012, but not 111.
 */
export const SSCHZTemplate: BetCountTemplates = {
  '3XIX28HZ': DIRECT_SUMS_OF_3,
  '3XUX26HZ': [1, 2, 2, 4, 5, 6, 8, 10, 11, 13, 14, 14, 15, 15, 14, 14, 13, 11, 10, 8, 6, 5, 4, 2, 2, 1],
  '2XIX19HZ': [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1],
  '2XUX17HZ': [1, 1, 2, 2, 3, 3, 4, 4, 5, 4, 4, 3, 3, 2, 2, 1, 1],
};
/**
 * The first entry is span 0, where all digits are equal. Span 1 of three digits has 54 bets: nine
 * neighbouring pairs, each with 2 × 2 × 2 - 2 = 6 orders.
 */
export const SSCKDTemplate: BetCountTemplates = {
  '3XIX10KD': [10, 54, 96, 126, 144, 150, 144, 126, 96, 54],
  '2XIX10KD': [10, 18, 16, 14, 12, 10, 8, 6, 4, 2],
};
/**
 * U3HZ counts a pair with another digit and starts at sum 1 (001), while U6HZ counts three
 * different digits and starts at sum 3 (012).
 */
export const FC3DCHZTemplate: BetCountTemplates = {
  IXHZ: DIRECT_SUMS_OF_3,
  U3HZ: [1, 2, 1, 3, 3, 3, 4, 5, 4, 5, 5, 4, 5, 5, 4, 5, 5, 4, 5, 4, 3, 3, 3, 1, 2, 1],
  U6HZ: [1, 1, 2, 3, 4, 5, 7, 8, 9, 10, 10, 10, 10, 9, 8, 7, 5, 4, 3, 2, 1, 1],
};
/**
 * The cars of a bet differ and their order doesn't matter. Sum 11 of two cars is the ninth entry,
 * 5, for 1+10 up to 5+6.
 */
export const Pk10HZTemplate: BetCountTemplates = {
  '2xHZ': [1, 1, 2, 2, 3, 3, 4, 4, 5, 4, 4, 3, 3, 2, 2, 1, 1],
  '3xHZ': [1, 1, 2, 3, 4, 5, 7, 8, 9, 10, 10, 10, 10, 9, 8, 7, 5, 4, 3, 2, 1, 1],
};
/**
 * These rows start at 3 and 6 like those for ten cars but end at 11 and 15, because the highest
 * car is 6.
 */
export const Pk6HZTemplate: BetCountTemplates = {
  '2xHZ': [1, 1, 2, 2, 3, 2, 2, 1, 1],
  '3xHZ': [1, 1, 2, 3, 3, 3, 3, 2, 1, 1],
};

/**
 * Plays that differ only in which digits they read share a row, since the position doesn't change
 * how many bets a sum or span covers.
 */
export const gameIDTOTemplateID: Readonly<Record<string, string>> = {
  ssc3x11100ixhz: '3XIX28HZ',
  ssc3x01110ixhz: '3XIX28HZ',
  ssc3x00111ixhz: '3XIX28HZ',
  ssc3x11100uxhz: '3XUX26HZ',
  ssc3x01110uxhz: '3XUX26HZ',
  ssc3x00111uxhz: '3XUX26HZ',
  ssc3x11100ixkd: '3XIX10KD',
  ssc3x01110ixkd: '3XIX10KD',
  ssc3x00111ixkd: '3XIX10KD',
  ssc2x11000ixhz: '2XIX19HZ',
  ssc2x00011ixhz: '2XIX19HZ',
  ssc2x11000ixkd: '2XIX10KD',
  ssc2x00011ixkd: '2XIX10KD',
  ssc2x11000uxhz: '2XUX17HZ',
  ssc2x00011uxhz: '2XUX17HZ',
  fc3dixhz: 'IXHZ',
  fc3du3hz: 'U3HZ',
  fc3du6hz: 'U6HZ',
  pk10q2hz: '2xHZ',
  pk10r2hz: '2xHZ',
  pk6q2hz: '2xHZ',
  pk6r2hz: '2xHZ',
  pk10q3hz: '3xHZ',
  pk10r3hz: '3xHZ',
  pk6q3hz: '3xHZ',
  pk6r3hz: '3xHZ',
};

export const errorMessage = {
  incompleteNum: '请参考示例，选择完整号码再投注',
  illegalChar: '您输入的号码中包含非法字符，请参考示例重新输入',
  needAPair: '请参考示例，输入的每组号码中必须包含对子号',
  noNeedPairs: '请参考示例，输入的每组号码中不能包含对子号',
  noNeedTriple: '请参考示例，输入的每组号码中不能包含豹子号',
  noneNumber: '您还没有输入投注号码，请参考示例重新输入',
} as const;

/** The number of ways to choose m of n. */
export function combinationMN(n: number, m: number): number {
  // Without this line n - m would be negative, the loop wouldn't run and the answer would be 1.
  if (n < m) return 0;
  let ways = 1;
  // Choosing m is the same as leaving out n - m, so the smaller of the two is enough. After round
  // r the value is C(n, r): for C(10, 3) it goes 10, 45, 120.
  for (let r = 1; r <= Math.min(m, n - m); r++) {
    // Multiplying first keeps every step a whole number.
    ways = (ways * (n - r + 1)) / r;
  }
  return ways;
}

/** The number of pairs, one element from each list, whose texts are equal. */
export const arraySameCnt = (a: readonly unknown[], b: readonly unknown[]): number =>
  a.flatMap((left) => b.filter((right) => String(left) === String(right))).length;

/** Every choice of k elements of the list, each written as its elements joined by ",". */
export function combinationArr(list: readonly unknown[], k: number): string[] {
  // Ends the recursion, so k has to be at least 1. With k = 0 the result is an empty list,
  // although combinationMN counts one choice.
  if (k === 1) return list.map(String);
  // Joining each element only with later ones keeps a choice from returning in another order.
  // Elements are told apart by position, so a value listed twice produces repeated texts.
  return list.flatMap((first, index) => combinationArr(list.slice(index + 1), k - 1).map((rest) => `${first},${rest}`));
}
