import type { CheckInput } from '../check-result';
import { combinationMN } from '../lottery-util';

/** The codes of each row; a row with nothing selected leaves no gap. */
export const rowsOf = (betNum: string): string[][] =>
  betNum
    .split('|')
    .filter((row) => row !== '')
    .map((row) => row.split(','));

export const codesOf = (betNum: string): string[] => betNum.split(',').filter((code) => code !== '');

/** All parts as they stand; an empty text has one, which is empty. */
export const entriesOf = (betNum: string): string[] => betNum.split(',');

/** The number of ways to choose a play's positions among the ticked ones. */
export const positionSets = ({ subID }: CheckInput, positions: number): number =>
  combinationMN((subID ?? '').split(',').filter((flag) => flag === '1').length, positions);
