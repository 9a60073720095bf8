/*
 * Compares the bet counts of three-digit plays with counts found by filtering the possible draws,
 * so the expected numbers don't repeat the formulas under test.
 */
import { checkInput } from '../testing/check-input';
import { drawnTimes, groupBets, orderedBets } from '../testing/digit-draws';
import { threeDigitPlays } from './three-digit-plays';

const sum = (draw: string) => Number(draw[0]) + Number(draw[1]) + Number(draw[2]);
/**
 * A triple such as 555 is neither this nor all different, so sums that allow it count it only in
 * ixhz.
 */
const isPairAndOne = (draw: string) => drawnTimes(draw, 2).length === 1;
const isAllDifferent = (draw: string) => drawnTimes(draw, 1).length === 3;

// By hand, q3ixfs gives 2 × 1 × 3 = 6, u3fs gives 3 pairs × 2 = 6, and u6fs takes 3 of 4 codes,
// also 4.
it.each([
  ['q3ixfs', '1,2|3|4,5,6', orderedBets(3, (d) => /^[12]3[456]$/.test(d))],
  ['q3ixds', '123,123,12a', 2],
  ['u3fs', '7,8,9', groupBets(3, (d) => /^[789]+$/.test(d) && isPairAndOne(d))],
  ['u3dt', '1|2,3', groupBets(3, (d) => /^[123]+$/.test(d) && isPairAndOne(d) && d.includes('1'))],
  ['u6fs', '0,7,8,9', groupBets(3, (d) => /^[0789]+$/.test(d) && isAllDifferent(d))],
  ['u6dt', '1,2|3,4,5', groupBets(3, (d) => isAllDifferent(d) && /12[345]/.test(d))],
  ['ixhz', '0,14,27', orderedBets(3, (d) => [0, 14, 27].includes(sum(d)))],
  ['u3hz', '5,14', groupBets(3, (d) => [5, 14].includes(sum(d)) && isPairAndOne(d))],
  ['u6hz', '3,14,24', groupBets(3, (d) => [3, 14, 24].includes(sum(d)) && isAllDifferent(d))],
  ['dxhz', '大,小', 2],
  ['qwtlj', '全', 1],
])('%s on %s counts %i bets', (play, betNum, bets) => {
  const result = threeDigitPlays()[play].onSelectCheck(checkInput(betNum));
  expect(result).toMatchObject({ success: true, errorMessage: 'success', betCount: bets });
});
