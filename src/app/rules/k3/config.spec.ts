/*
 * Checks how many bets the dice plays count for a selection and which selections they refuse. Most
 * expected counts come from filtering listed bets by a pattern, so they don't repeat the
 * arithmetic under test.
 */
import { checkInput } from '../testing/check-input';
import { drawnTimes, groupBets, orderedBets } from '../testing/digit-draws';
import { K3PlayConfig } from './config';

const isAllDifferent = (bet: string) => drawnTimes(bet, 1).length === bet.length;

// For k32btdt, 1|3,4,5 leaves 13, 14 and 15, so three bets. A selection too small for one bet,
// such as 1|2 in k33btdt, still succeeds with a count of 0.
it.each([
  ['k32btbz', '1,2,3,4', groupBets(2, (bet) => /^[1-4]+$/.test(bet) && isAllDifferent(bet))],
  ['k32btdt', '1|3,4,5', groupBets(2, (bet) => /^1[345]$/.test(bet))],
  ['k32thbz', '11,22|1,2,3', orderedBets(3, (bet) => /^(11|22)[123]$/.test(bet))],
  ['k32thfs', '11*,66*', 2],
  ['k33btbz', '1,2,3,4', groupBets(3, (bet) => /^[1-4]+$/.test(bet) && isAllDifferent(bet))],
  ['k33btdt', '1|2,3,4,5', groupBets(3, (bet) => /^1[2-5]+$/.test(bet) && isAllDifferent(bet))],
  ['k33btdt', '1|2', 0],
  ['k33thtx', '全', 1],
  ['k33xhz', '3,18', 2],
])('%s on %s counts %i bets', (play, betNum, bets) => {
  const result = K3PlayConfig()[play].onSelectCheck(checkInput(betNum));
  expect(result).toMatchObject({ success: true, errorMessage: 'success', betCount: bets });
});

// The last message begins with a space, and the comparison is exact.
it.each([
  ['k32btdt', '1,2|3', '胆码最多只能选1个'],
  ['k33btdt', '1,2,3|3', '胆码最多只能选2个'],
  ['k32btdt', '3|3,4', ' 胆码和拖码数字不能相同'],
])('%s on %s is refused', (play, betNum, errorMessage) => {
  expect(K3PlayConfig()[play].onSelectCheck(checkInput(betNum))).toMatchObject({ success: false, errorMessage });
});
