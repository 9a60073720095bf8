/*
 * Offers the shared five-digit plays under the prefix ffc, without the six listed in
 * MISSING_PLAYS.
 */
import { catalogue, withPrefix } from '../plays';
import { fiveDigitPlays } from '../ssc/five-digit-plays';

const MISSING_PLAYS = ['2x11000uxbd', '2x00011uxbd', '4x111101mbdw', '4x111102mbdw', '4x011111mbdw', '4x011112mbdw'];

export const FfcPlayConfig = catalogue(() => {
  // The list holds bare keys, so filtering has to come before withPrefix.
  const offered = Object.entries(fiveDigitPlays()).filter(([key]) => !MISSING_PLAYS.includes(key));
  return withPrefix('ffc', Object.fromEntries(offered));
});
