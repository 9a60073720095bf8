/*
 * Tests the bet counts of the five-digit plays against an independent count. For most plays a
 * predicate says whether a draw wins, and orderedBets or groupBets turns it into the expected
 * number, so the formulas of the select checks aren't repeated here. Plays with ticked positions
 * multiply that number by the choices of positions, and the last table holds counts worked out by
 * hand.
 */
import { checkInput } from '../testing/check-input';
import { drawnTimes, groupBets, orderedBets } from '../testing/digit-draws';
import { fiveDigitPlays } from './five-digit-plays';

/**
 * Keys have no family prefix here, because fiveDigitPlays is called directly. subID carries the
 * tick flags and stays empty for plays without check boxes.
 */
const count = (play: string, betNum: string, subID = '') => {
  const { success, betCount } = fiveDigitPlays()[play].onSelectCheck(checkInput(betNum, { subID }));
  // Without this a refused selection would pass wherever the expected count is 0.
  expect(success).toBe(true);
  return betCount;
};

const sum = (draw: string) => [...draw].reduce((total, digit) => total + Number(digit), 0);
/**
 * The highest digit minus the lowest, so 590 has a span of 9.
 */
const span = (draw: string) => Math.max(...[...draw].map(Number)) - Math.min(...[...draw].map(Number));
const different = (draw: string) => new Set(draw).size;

/** Holds exactly `codes` different digits drawn so many times, all of them selected. */
const holds = (draw: string, times: number, codes: number, selected: string) => {
  // For ux60 on 1,2|1,3,4,5 the draw 11345 wins: 1 is drawn twice and is in the first row, and 3,
  // 4 and 5 are drawn once and are in the second. 11234 loses, since its single 2 isn't in the
  // second row.
  const digits = drawnTimes(draw, times);
  return digits.length === codes && digits.every((digit) => selected.includes(digit));
};

describe('a selection counts one bet for every draw it wins', () => {
  it.each([
    ['5x11111ixfs', '1,2|0|3,4,5|6|7,8', 5, (d: string) => /^[12]0[345]6[78]$/.test(d)],
    ['4x01111ixfs', '1,2|0|3,4,5|6', 4, (d: string) => /^[12]0[345]6$/.test(d)],
    ['3x11100ixhz', '0,13,27', 3, (d: string) => [0, 13, 27].includes(sum(d))],
    ['3x01110ixkd', '0,4,9', 3, (d: string) => [0, 4, 9].includes(span(d))],
    ['2x11000ixhz', '3,18', 2, (d: string) => [3, 18].includes(sum(d))],
    ['2x00011ixkd', '0,9', 2, (d: string) => [0, 9].includes(span(d))],
  ])('%s on %s, in order', (play, betNum, length, wins) => {
    // Order matters here: for 2x11000ixhz on 3,18 the predicate holds for 03, 12, 21, 30 and 99,
    // which makes five bets.
    expect(count(play, betNum)).toBe(orderedBets(length, wins));
  });

  // Where a predicate asks for more than one different digit, it leaves out draws such as 777,
  // which a group bet on three digits can't win. With two digits it asks for exactly two, which
  // leaves out pairs.
  it.each([
    ['5x11111ux120', '0,1,2,3,4,5,6', 5, (d: string) => holds(d, 1, 5, '0123456')],
    ['5x11111ux60', '1,2|1,3,4,5', 5, (d: string) => holds(d, 2, 1, '12') && holds(d, 1, 3, '1345')],
    ['5x11111ux30', '1,2,3|3,4', 5, (d: string) => holds(d, 2, 2, '123') && holds(d, 1, 1, '34')],
    ['5x11111ux20', '1,2|2,3,4', 5, (d: string) => holds(d, 3, 1, '12') && holds(d, 1, 2, '234')],
    ['5x11111ux10', '1,2,3|2,3', 5, (d: string) => holds(d, 3, 1, '123') && holds(d, 2, 1, '23')],
    ['5x11111ux5', '1,2|1,2', 5, (d: string) => holds(d, 4, 1, '12') && holds(d, 1, 1, '12')],
    ['4x11110ux24', '0,1,2,3,4', 4, (d: string) => holds(d, 1, 4, '01234')],
    ['4x11110ux12', '1,2|1,3,4', 4, (d: string) => holds(d, 2, 1, '12') && holds(d, 1, 2, '134')],
    ['4x01111ux6', '1,2,3', 4, (d: string) => holds(d, 2, 2, '123')],
    ['4x01111ux4', '1|1,2,3', 4, (d: string) => holds(d, 3, 1, '1') && holds(d, 1, 1, '123')],
    ['3x11100u3fs', '1,2,3', 3, (d: string) => holds(d, 2, 1, '123') && holds(d, 1, 1, '123')],
    ['3x11100u3dt', '5|2,3,4', 3, (d: string) => different(d) === 2 && /^[2345]+$/.test(d) && d.includes('5')],
    ['3x01110u6fs', '1,2,3,4', 3, (d: string) => holds(d, 1, 3, '1234')],
    ['3x01110u6dt', '1|2,3,4', 3, (d: string) => holds(d, 1, 3, '1234') && d.includes('1')],
    ['3x00111u6dt', '1,9|2,3,4', 3, (d: string) => holds(d, 1, 3, '12349') && d.includes('1') && d.includes('9')],
    ['3x00111uxhz', '1,13,26', 3, (d: string) => different(d) > 1 && [1, 13, 26].includes(sum(d))],
    ['3x00111uxbd', '7', 3, (d: string) => different(d) > 1 && d.includes('7')],
    ['2x11000uxfs', '1,2,3', 2, (d: string) => holds(d, 1, 2, '123')],
    ['2x11000uxhz', '1,9,17', 2, (d: string) => different(d) === 2 && [1, 9, 17].includes(sum(d))],
    ['2x00011uxbd', '7', 2, (d: string) => different(d) === 2 && d.includes('7')],
  ])('%s on %s, in any order', (play, betNum, length, wins) => {
    expect(count(play, betNum)).toBe(groupBets(length, wins));
  });
});

describe('any-position plays repeat their bets for every choice of ticked positions', () => {
  // Finds the subsets by listing them instead of using a binomial formula. Four ticks, as in
  // 1,1,0,1,1, give 6 choices of two, 4 of three and 1 of four.
  const choices = (flags: string, size: number) => {
    // Each bit merely names a ticked position. An empty text splits into one empty flag, so
    // nothing counts as ticked.
    const ticked = flags.split(',').flatMap((flag, position) => (flag === '1' ? [1 << position] : []));
    // Starts from the empty set, and each ticked position doubles the list by joining a copy of
    // every set so far.
    const subsets = ticked.reduce((sets, bit) => [...sets, ...sets.map((set) => [...set, bit])], [[]] as number[][]);
    return subsets.filter((subset) => subset.length === size).length;
  };

  // The typed rows also show what gets dropped: entries of the wrong length, entries with a
  // letter, and group entries whose digits are all the same. 123 typed twice counts twice in
  // 3rixds, while 123 and 321 are one group in 3ruxhh.
  it.each([
    ['4rux24', '0,1,2,3,4', 4, () => groupBets(4, (d) => holds(d, 1, 4, '01234'))],
    ['4rux12', '8,0|0,6,7', 4, () => groupBets(4, (d) => holds(d, 2, 1, '80') && holds(d, 1, 2, '067'))],
    ['4rux6', '6,7,8', 4, () => groupBets(4, (d) => holds(d, 2, 2, '678'))],
    ['4rux4', '1,2|2,3', 4, () => groupBets(4, (d) => holds(d, 3, 1, '12') && holds(d, 1, 1, '23'))],
    ['3rixhz', '1,14', 3, () => orderedBets(3, (d) => [1, 14].includes(sum(d)))],
    ['3ru3fs', '5,8,9', 3, () => groupBets(3, (d) => holds(d, 2, 1, '589') && holds(d, 1, 1, '589'))],
    ['3ru6fs', '1,2,3,4', 3, () => groupBets(3, (d) => holds(d, 1, 3, '1234'))],
    ['3ruxhz', '2,20', 3, () => groupBets(3, (d) => different(d) > 1 && [2, 20].includes(sum(d)))],
    ['2rixhz', '1,9', 2, () => orderedBets(2, (d) => [1, 9].includes(sum(d)))],
    ['2ruxfs', '1,2,3', 2, () => groupBets(2, (d) => holds(d, 1, 2, '123'))],
    ['2ruxhz', '3,9', 2, () => groupBets(2, (d) => different(d) === 2 && [3, 9].includes(sum(d)))],
    ['4rixds', '1234,1243,12', 4, () => 2],
    ['3rixds', '123,123,12', 3, () => 2],
    ['2rixds', '12,12,123', 2, () => 2],
    ['3ruxhh', '123,321,112,111', 3, () => 2],
    ['2ruxds', '12,21,11,1a', 2, () => 1],
  ])('%s on %s', (play, betNum, size, bets) => {
    // Runs from no tick to five ticks, so that too few ticks must count 0 and extra ticks must
    // multiply the bets.
    for (const flags of ['', '1,0,0,0,0', '1,0,1,0,0', '0,1,1,1,0', '1,1,0,1,1', '1,1,1,1,1']) {
      expect(count(play, betNum, flags), flags).toBe(bets() * choices(flags, size));
    }
  });
});

// In 2rixfs the filled rows hold 2, 1 and 3 digits, and every two of them make bets: 2 + 6 + 3 =
// 11. 4rixfs gets 0 from the same selection, as it needs four filled rows. The key 5x111111mbdw is
// 5x11111 followed by 1mbdw.
it.each([
  ['5x11111ixzh', '1|2|3|4|5', 5],
  ['3x01110ixzh', '1,2|3|4', 6],
  ['1xdwd', '1,2||||3,4,5', 5],
  ['2rixfs', '1,2|3|||4,5,6', 2 * 1 + 2 * 3 + 1 * 3],
  ['3rixfs', '1,2|3|||4,5,6', 6],
  ['4rixfs', '1,2|3|||4,5,6', 0],
  ['5x111111mbdw', '1,2,3', 3],
  ['5x111113mbdw', '1,2,3,4', 4],
  ['5x111112mjc', '1,2,3', 3],
  ['2x11000dxds', '大,单|小', 2],
  ['qw2wqlh', '龙,虎', 2],
])('%s on %s counts %i bets', (play, betNum, bets) => {
  expect(count(play, betNum)).toBe(bets);
});
