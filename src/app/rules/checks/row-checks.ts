import { combinationArr, combinationMN } from '../lottery-util';
import { product, sum } from '../totals';
import { selectCheck, TOO_SMALL, unrounded, whenAtLeast } from './select-check';
import { rowsOf } from './selection';

const rowSizes = (betNum: string): number[] => rowsOf(betNum).map((row) => row.length);

export const countRowSum = (minRows: number) => selectCheck((betNum) => whenAtLeast(minRows, rowSizes(betNum), sum), unrounded);

export const countRowProduct = (minRows: number) => selectCheck((betNum) => whenAtLeast(minRows, rowSizes(betNum), product));

export const countRowProductTimes = (rows: number) =>
  selectCheck((betNum) => whenAtLeast(rows, rowSizes(betNum), (sizes) => product(sizes) * rows));

/**
 * The ways to take one code from each row without taking any code twice. Goes through the codes, not the picks:
 * five rows of ten have 100,000 picks, which a slow phone can't visit within a tap.
 */
function differentPicks(rows: readonly string[][]): number {
  // ways[filled] is the number of ways to fill just the rows whose bits `filled` has.
  const ways = Array<number>(2 ** rows.length).fill(0);
  ways[0] = 1;
  for (const code of new Set(rows.flat())) {
    const rowBits = rows.flatMap((row, index) => (row.includes(code) ? [1 << index] : []));
    // Downwards, so that the code never fills a second row.
    for (let filled = ways.length - 1; filled > 0; filled--) {
      for (const rowBit of rowBits) if (filled & rowBit) ways[filled] += ways[filled - rowBit];
    }
  }
  return ways[ways.length - 1];
}

export const countRowProductDistinct = (rowCount: number) =>
  selectCheck((betNum) => {
    const rows = rowsOf(betNum);
    return rows.length === rowCount ? differentPicks(rows) : TOO_SMALL;
  });

/** Every k rows make bets of their own. */
export const countAnyDirect = (k: number) =>
  selectCheck((betNum) =>
    whenAtLeast(k, rowSizes(betNum), (sizes) => sum(combinationArr(sizes, k).map((chosen) => product(chosen.split(',').map(Number))))),
  );

/** Each code goes with every k of the other row's codes that differ from it. */
const betsWithOthers = (codes: readonly string[], others: readonly string[], k: number): number =>
  sum(codes.map((code) => combinationMN(others.filter((other) => other !== code).length, k)));

export const countRepeatAndSingles = (k: number) =>
  selectCheck((betNum) => {
    const rows = rowsOf(betNum);
    if (rows.length !== 2) return TOO_SMALL;
    const [repeated, singles] = rows;
    return whenAtLeast(k, singles, (others) => betsWithOthers(repeated, others, k));
  });

/** k different codes make a bet: the repeated one and the rest. */
export const countRepeatAndOne = (k: number) => countRepeatAndSingles(k - 1);

/** Two codes of one row go with one of the other: kind 30 takes the two from the first row, kind 20 from the second. */
export const countPairAndSingle = (kind: 30 | 20) =>
  selectCheck((betNum) => {
    const rows = rowsOf(betNum);
    if (rows.length !== 2) return TOO_SMALL;
    const [pairs, singles] = kind === 30 ? rows : rows.toReversed();
    return betsWithOthers(singles, pairs, 2);
  });
