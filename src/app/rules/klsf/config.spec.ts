/*
 * Checks the bet counts of the plays on eight drawn numbers against listed groups, so a wrong
 * formula can't confirm itself.
 */
import { CODES_01_20 } from '../lottery-util';
import { checkInput } from '../testing/check-input';
import { groupsOf } from '../testing/number-draws';
import { KlsfPlayConfig } from './config';

/**
 * Twelve numbers keep the lists short: groups of five number 792, where all twenty codes would
 * give 15504.
 */
const TWELVE = CODES_01_20.slice(0, 12);

const groups = (size: number) => groupsOf(TWELVE, size);
const groupsWith01 = (size: number) => groups(size).filter((group) => group.includes('01'));

const ALL_TWELVE = TWELVE.join(',');
/**
 * 01 is fixed and eleven numbers may join it, so the bets are exactly the groups holding 01,
 * eleven of them at size 2.
 */
const DAN_01 = `01|${TWELVE.slice(1).join(',')}`;

// The rows 01,02|01,02|02,03 allow eight combinations, but only 01 02 03 and 02 01 03 have no
// repeated number.
it.each([
  ['dwd3x', '01,02,03', 3],
  ['q2ixfs', '01,02|01,02', ['01 02', '02 01'].length],
  ['q3ixfs', '01,02|01,02|02,03', ['01 02 03', '02 01 03'].length],
  ['h3ixfs', '01,02|01,02|02,03', ['01 02 03', '02 01 03'].length],
  ['q2uxfs', ALL_TWELVE, groups(2).length],
  ['q3uxfs', ALL_TWELVE, groups(3).length],
  ['h3uxfs', ALL_TWELVE, groups(3).length],
  ['dt2z2', DAN_01, groupsWith01(2).length],
  ['dt3z3', DAN_01, groupsWith01(3).length],
  ['dt4z4', DAN_01, groupsWith01(4).length],
  ['dt5z5', DAN_01, groupsWith01(5).length],
  ['rx1z1', ALL_TWELVE, 12],
  ['rx2z2', ALL_TWELVE, groups(2).length],
  ['rx3z3', ALL_TWELVE, groups(3).length],
  ['rx4z4', ALL_TWELVE, groups(4).length],
  ['rx5z5', ALL_TWELVE, groups(5).length],
])('%s on %s counts %i bets', (play, betNum, bets) => {
  const result = KlsfPlayConfig()[`klsf${play}`].onSelectCheck(checkInput(betNum));
  expect(result).toMatchObject({ success: true, errorMessage: 'success', betCount: bets });
});
