import { withPrefix } from '../plays';
import { FIVE_DIGIT_PLAYS } from '../ssc/five-digit-plays';

const MISSING_PLAYS = new Set([
  '2x11000uxbd',
  '2x00011uxbd',
  '4x111101mbdw',
  '4x111102mbdw',
  '4x011111mbdw',
  '4x011112mbdw',
]);

export const FfcPlayConfig = withPrefix(
  'ffc',
  Object.fromEntries(Object.entries(FIVE_DIGIT_PLAYS).filter(([key]) => !MISSING_PLAYS.has(key))),
);
