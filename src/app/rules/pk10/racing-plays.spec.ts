/*
 * Tests the ten-car and six-car plays through gameFactory, so their keys and prefixes are tested
 * along with their checks. Expected counts are mostly lengths of listed groups or orders. The
 * cases go from fixed places to ticked places, then to typed bets, amounts and a missing text.
 */
import { gameFactory } from '../game-factory';
import { CODES_01_10, CODES_1_6 } from '../lottery-util';
import { checkInput } from '../testing/check-input';
import { groupsOf, ordersOf } from '../testing/number-draws';

/**
 * Any key that doesn't start with pk10 is looked up among the six-car plays. A misspelt key gives
 * null, and the test fails when it reads a check from it.
 */
const play = (key: string) => gameFactory.getContext(key.startsWith('pk10') ? 'pk10' : 'pk6', key)!;
const count = (key: string, betNum: string, subID = '') => play(key).onSelectCheck(checkInput(betNum, { subID }));

const ALL_CARS = CODES_01_10.join();
const sum = (cars: string[]) => cars.reduce((total, car) => total + Number(car), 0);
/**
 * Keeps the groups that reach any of the sums. For pairs of ten cars, 3, 11 and 19 give 1 + 5 + 1
 * = 7.
 */
const addingUpTo = (groups: string[][], ...sums: number[]) => groups.filter((cars) => sums.includes(sum(cars)));
const pairs = groupsOf(CODES_01_10, 2);
const triples = groupsOf(CODES_01_10, 3);

// Empty rows are allowed in pk10dwd, where three cars at the first place and two at the tenth make
// five bets. With 05 fixed in third place, pk10q3ixfs has 9 × 8 = 72 bets.
it.each([
  ['pk10q1ixfs', '01,02,10', 3],
  ['pk10q2ixfs', '01,02|01,02', ['01 02', '02 01'].length],
  ['pk10q2ixfs', '01|01', 0],
  ['pk10q3ixfs', `${ALL_CARS}|${ALL_CARS}|05`, ordersOf(CODES_01_10, 3).filter((cars) => cars[2] === '05').length],
  ['pk10q5ixfs', Array(5).fill(ALL_CARS).join('|'), ordersOf(CODES_01_10, 5).length],
  ['pk10dwd', '01,02,03|||||||||04,05', 5],
  ['pk10dwd1', '||06|07,08|', 3],
  ['pk101xdx', '大,小', 2],
  ['pk105xlh', '龙', 1],
  ['pk10q2hz', '3,11,19', addingUpTo(pairs, 3, 11, 19).length],
  ['pk10q3hz', '6,16,27', addingUpTo(triples, 6, 16, 27).length],
  ['pk6q2hz', '3,7,11', addingUpTo(groupsOf(CODES_1_6, 2), 3, 7, 11).length],
  ['pk6q3hz', '6,10,15', addingUpTo(groupsOf(CODES_1_6, 3), 6, 10, 15).length],
  ['pk6q4ixfs', '1|2|3,4|4,3,2', ['1 2 3 4', '1 2 4 3'].length],
])('%s on %s counts %i bets', (key, betNum, bets) => {
  expect(count(key, betNum)).toMatchObject({ success: true, errorMessage: 'success', betCount: bets });
});

// The number after the text is how many places one bet needs, and the last is the count at a
// single set of places. In pk6r2ixds, 12 and 0102 are the same bet and 17 names no car of the
// race, so one remains.
it.each([
  ['pk10r2ixfs', '01,02|02,03', 2, ['01 02', '01 03', '02 03'].length],
  ['pk10r2ixfs', '01|01', 2, 0],
  ['pk10r3ixfs', '01|02|03,04', 3, 2],
  ['pk10r2ixds', '0102,0201,0102,0101', 2, 2],
  ['pk10r3ixds', '010203', 3, 1],
  ['pk10r2hz', '11', 2, addingUpTo(pairs, 11).length],
  ['pk10r3hz', '6,16', 3, addingUpTo(triples, 6, 16).length],
  ['pk6r2ixds', '12,0102,17', 2, 1],
  ['pk6r3hz', '10', 3, addingUpTo(groupsOf(CODES_1_6, 3), 10).length],
])('%s on %s makes its bets at every %i ticked places', (key, betNum, size, bets) => {
  // The flags run from none ticked to all six. Three ticks hold C(3, 2) = 3 sets of two places,
  // and too few ticks give a successful count of 0.
  for (const flags of ['', '0,0,1,0,0,0', '1,0,0,0,0,1', '0,1,1,0,1,0', '1,1,0,1,1,1', '1,1,1,1,1,1']) {
    // Splitting the empty text gives one empty flag, which ticks nothing.
    const ticked = flags.split(',').flatMap((flag, place) => (flag === '1' ? [String(place)] : []));
    const expected = { success: true, errorMessage: 'success', betCount: bets * groupsOf(ticked, size).length };
    // The flags double as the failure message, since one test case runs through all of them.
    expect(count(key, betNum, flags), flags).toMatchObject(expected);
  }
});

// Spaces are ignored, and entries with a wrong length, a repeated or unknown car or a foreign
// character are dropped. Duplicates are saved once, in the order first typed. For six cars zeros
// are removed first, so 1230 is kept as 123.
it.each([
  ['pk10q2ixds', '0102,0201,0102', '0102,0201'],
  ['pk10q2ixds', '01 02, 1002,0101,0111,0001,010,01020,01a2,１0０2,', '0102,1002'],
  ['pk10q5ixds', '1009080706,1009080709', '1009080706'],
  ['pk6q2ixds', '12,0102,1 2,17,11,123,1a', '12'],
  ['pk6q3ixds', '1230,321', '123,321'],
  ['pk6r2ixds', '', ''],
])('%s takes from %s the bets %s', (key, typed, saved) => {
  // Splitting an empty text yields one empty entry, which would otherwise count as a bet.
  const bets = saved.split(',').filter((entry) => entry).length;
  expect(count(key, typed, '1,1,0,0,0,0')).toMatchObject({ errorMessage: 'success', betCount: bets });
  expect(play(key).onSaveCheck({ betNum: typed })).toEqual({ success: true, errorMessage: '添加成功', betNum: saved });
});

// Three ticked places hold three pairs, so one bet counts three times. The amount is 0.1 × 3 in
// floating point, compared exactly, so rounding it would fail here.
it('charges for any places as often as for one set of them', () => {
  const input = checkInput('01|02', { subID: '1,1,1', unit: 0.1 });
  expect(play('pk10r2ixfs').onSelectCheck(input)).toMatchObject({ betCount: 3, betAmount: 0.30000000000000004 });
});

// With no text the check succeeds but leaves errorMessage empty instead of 'success', and saving
// gives an empty text, not null.
it.each(['pk10q2ixds', 'pk6r2ixds', 'pk10r2hz'])('%s has nothing to count or save without a text', (key) => {
  const nothing = { ...checkInput(''), betNum: null };
  expect(play(key).onSelectCheck(nothing)).toMatchObject({ success: true, errorMessage: '', betCount: 0 });
  expect(play(key).onSaveCheck(nothing)).toEqual({ success: true, errorMessage: '添加成功', betNum: '' });
});
