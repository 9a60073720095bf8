/*
 * Counts group bets on ticked positions: the bets of one group times the number of position sets
 * that the ticks allow.
 */
import type { SelectCheck } from '../check-result';
import { countRepeatAndOne, countRepeatAndSingles } from '../checks/row-checks';
import { selectCheck } from '../checks/select-check';
import { entriesOf, positionSets } from '../checks/selection';

export const countAnyGroup3 = (positions: number) =>
  selectCheck((betNum, input) => {
    // Each code can be the pair and each other code the single, so 1,2,3 gives 3 * 2 = 6 groups
    // for one set of positions.
    const codes = entriesOf(betNum).length;
    return codes * (codes - 1) * positionSets(input, positions);
  });

/** The bets of a four-digit group play, once for every four ticked positions. */
const countAnyFour = (group: SelectCheck) => selectCheck((_, input) => group(input).betCount * positionSets(input, 4));

export const countAnyRepeatAndSingles = (k: number) => countAnyFour(countRepeatAndSingles(k));
export const countAnyRepeatAndOne = (k: number) => countAnyFour(countRepeatAndOne(k));
