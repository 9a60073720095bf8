/*
 * Counts the bets of plays whose codes stand in a single list. The builders fix a play's numbers,
 * and selectCheck adds cost and prize to the count.
 */
import { combinationMN } from '../lottery-util';
import { selectCheck, unrounded, whenAtLeast } from './select-check';
import { codesOf, entriesOf, positionSets } from './selection';

export const countCodes = selectCheck((betNum) => whenAtLeast(1, codesOf(betNum), (codes) => codes.length), unrounded);

export const countBaoDan3 = selectCheck((betNum) => whenAtLeast(1, codesOf(betNum), () => 54), unrounded);

export const countBaoDan2 = selectCheck((betNum) => whenAtLeast(1, codesOf(betNum), () => 9), unrounded);

export const countCombination = (k: number) =>
  selectCheck((betNum) => whenAtLeast(k, codesOf(betNum), (codes) => combinationMN(codes.length, k)));

/**
 * Ordered pairs of different codes: 3 codes give 3 × 2 = 6.
 */
export const countGroup3 = (minCodes: number) =>
  selectCheck((betNum) => whenAtLeast(minCodes, codesOf(betNum), (codes) => codes.length * (codes.length - 1)));

/**
 * 4 codes with k = 2 and 3 ticked boxes for 2 positions give 6 × 3 = 18.
 */
export const countAnyCombination = (k: number, positions: number) =>
  selectCheck((betNum, input) => combinationMN(entriesOf(betNum).length, k) * positionSets(input, positions));
