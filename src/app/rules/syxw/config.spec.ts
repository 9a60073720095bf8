/*
 * Tests the count and save checks of the syxw plays through their catalogue. Tapped selections are
 * compared with short lists written out by hand or with groups and orders listed by the helpers.
 * Typed texts run through both checks, which must agree on the number of bets.
 */
import { CODES_01_11 } from '../lottery-util';
import { checkInput } from '../testing/check-input';
import { groupsOf, ordersOf } from '../testing/number-draws';
import { SyxwPlayConfig } from './config';

const play = (key: string) => SyxwPlayConfig()[`syxw${key}`];

const ALL = CODES_01_11.join();
const FIRST_9 = CODES_01_11.slice(0, 9);
/**
 * Keeps the groups that contain all the given codes, as a 胆码 bet must. With 01 and 02 fixed, 21 of
 * the groups of four from nine numbers remain, one for each pair of the other seven.
 */
const holding = (groups: string[][], ...codes: string[]) => groups.filter((group) => codes.every((code) => group.includes(code)));

it.each([
  ['q2mixfs', '01,02|02,03', ['01 02', '01 03', '02 03'].length],
  ['h2mixfs', '01|01', 0],
  ['z3mixfs', `${ALL}|${ALL}|${ALL}`, ordersOf(CODES_01_11, 3).length],
  ['h3muxfs', ALL, groupsOf(CODES_01_11, 3).length],
  ['q3muxdt', '01,02|03,04', ['01 02 03', '01 02 04'].length],
  ['q2muxdt', '01|02,03', ['01 02', '01 03'].length],
  ['z3bdw', '01,02,03', 3],
  ['1xdwd', '01,02||||03,04,05', 5],
  ['qwds', '5单0双,0单5双', 2],
  ['qwzs', '03,09', 2],
  ['rxfs1z1', '01,02,03', 3],
  ['rxfs5z5', ALL, groupsOf(CODES_01_11, 5).length],
  ['rxfs8z5', FIRST_9.join(), groupsOf(FIRST_9, 8).length],
  ['rxdt4z4', `01,02|${FIRST_9.slice(2).join()}`, holding(groupsOf(FIRST_9, 4), '01', '02').length],
  ['rxdt8z5', '01,02,03,04,05,06,07|08', 1],
])('%s on %s counts %i bets', (key, betNum, bets) => {
  const result = play(key).onSelectCheck(checkInput(betNum));
  expect(result).toMatchObject({ success: true, errorMessage: 'success', betCount: bets });
});

// The limit for 胆码 is one below the numbers in a bet: 2 for q3muxdt and 7 for rxdt8z5.
it.each([
  ['q3muxdt', '01,02,03|04', '胆码最多只能选2个'],
  ['rxdt8z5', '01,02,03,04,05,06,07,08|09', '胆码最多只能选7个'],
  ['rxdt2z2', '01|01,02', ' 胆码和拖码数字不能相同'],
])('%s refuses %s', (key, betNum, errorMessage) => {
  expect(play(key).onSelectCheck(checkInput(betNum))).toMatchObject({ success: false, errorMessage, betCount: 0 });
});

const ILLEGAL = '您输入的号码中包含非法字符，请参考示例重新输入';
const WRONG_LENGTH = '您输入的号码[05]位数错误，请参考示例输入[4]位数号码';

// Numbers above 11 and repeats within a bet are dropped without a message, as in 0102,0101,1112.
// Group bets are saved in ascending order, so 030201 and 010203 become one, while q3mixds keeps
// both.
it.each([
  ['q3mixds', '010203,030201,010203', '010203,030201', ''],
  ['q3mixds', '010101,011213,000102,0102,01020a,', '', ''],
  ['h2mixds', '01 02,1101', '1101', ''],
  ['rxds1z1', '11,12', '11', ''],
  ['rxds3z3', '030201,010203,110102', '010203,010211', ''],
  ['rxds2z2', '0102,0101,1112', '0102', ''],
  ['rxds2z2', '0102,0304,05,01a2', '0102,0304', WRONG_LENGTH],
  ['rxds2z2', '0102,01a2', '0102', ILLEGAL],
  ['rxds2z2', '01a2,0102,05,010203', '0102', WRONG_LENGTH],
  ['rxds2z2', '', '', ILLEGAL],
  ['rxds8z5', '0807060504030201', '0102030405060708', ''],
])('%s takes from %s the bets %s and says "%s"', (key, typed, saved, errorMessage) => {
  // An empty text splits into one empty entry, which the filter removes so that it counts as 0
  // bets.
  const bets = saved.split(',').filter((entry) => entry).length;
  // Counting succeeds even where saving complains: bad entries just add no bets.
  expect(play(key).onSelectCheck(checkInput(typed))).toMatchObject({ errorMessage: 'success', betCount: bets });
  // After a refusal betNum still holds the entries that were good.
  expect(play(key).onSaveCheck({ betNum: typed })).toEqual({
    success: errorMessage === '',
    errorMessage,
    betNum: saved,
  });
});

it.each(['q3mixds', 'rxds2z2'])('%s misses a text that is absent', (key) => {
  // An absent text gets a message of its own, unlike the empty text in the table above.
  expect(play(key).onSaveCheck({})).toEqual({ success: false, errorMessage: '输入号码不完整', betNum: '' });
});
