/*
 * Runs select checks and save checks on selections written as betNum texts and compares the
 * message, count, amount and prize that come back. Each row of a table brings its own check, so
 * one assertion serves many plays. checkInput fills the other fields and takes overrides; at its
 * defaults one bet costs 1 and pays 2. Typed entries are also followed through saving, which may
 * keep fewer of them than were counted.
 */
import type { CheckInput, SelectCheck } from '../check-result';
import { checkInput } from '../testing/check-input';
import { countBaoDan2, countCodes, countCombination, countGroup3 } from './code-checks';
import { countDanTuo, countDanTuoCombination, countGroup3DanTuo, countGroup6DanTuo } from './dan-tuo-checks';
import {
  countAnyDirect,
  countPairAndSingle,
  countRepeatAndSingles,
  countRowProduct,
  countRowProductDistinct,
  countRowSum,
} from './row-checks';
import { saveBetNum, saveInputGroup, saveInputGroup2, saveInputLength, saveInputMixed } from './save-checks';
import { calcBonusAmount } from './select-check';
import { countFc3dTemplate } from './template-checks';
import { countAnyInput, countInputDigits, countInputGroup, countInputLength, countInputMixed } from './typed-checks';

describe('a selection without enough codes or rows says nothing', () => {
  // rowsOf drops empty rows before anything is counted, so '1,2||4' is two rows and falls short of
  // three. '1,2|' is likewise one row for countDanTuo(2), which returns before it looks at the
  // number of 胆码.
  it.each<[string, SelectCheck, string]>([
    ['no code', countCodes, ''],
    ['no code to span', countBaoDan2, ''],
    ['no sum', countFc3dTemplate('fc3dixhz', 0), ''],
    ['too few codes', countCombination(3), '1,2'],
    ['one code of a pair', countGroup3(2), '7'],
    ['no row', countRowSum(1), '||||'],
    ['an empty row in the middle', countRowProduct(3), '1,2||4'],
    ['an empty last row', countRowProductDistinct(3), '01|02|'],
    ['too few filled rows', countAnyDirect(3), '1|2|||'],
    ['too few single digits', countRepeatAndSingles(3), '1|2,3'],
    ['one row of two', countPairAndSingle(30), '1,2|'],
    ['拖码 alone', countDanTuo(3), '|3,4'],
    ['胆码 alone, even too many', countDanTuo(2), '1,2|'],
    ['a single 胆码', countGroup3DanTuo, '5|'],
  ])('%s', (_, check, betNum) => {
    // The prize is there even without a bet, as selectCheck works it out before counting.
    expect(check(checkInput(betNum))).toEqual({
      success: true,
      errorMessage: '',
      betCount: 0,
      betAmount: 0,
      bonusAmount: 2,
    });
  });
});

// countDanTuo needs both rows before it refuses anything, while the group checks look at the first
// filled row alone: '|2,3' is one row of two codes, more than the one 胆码 allowed.
it.each<[string, SelectCheck, string]>([
  ['胆码最多只能选1个', countDanTuo(2), '1,2|3'],
  ['胆码最多只能选2个', countDanTuo(3), '1,2,3|3'],
  [' 胆码和拖码数字不能相同', countDanTuo(2), '1|1,2'],
  ['只能选择一个胆码', countGroup3DanTuo, '1,2|3'],
  ['只能选择一个胆码', countGroup3DanTuo, '|2,3'],
  ['胆码和拖码数字不能相同', countGroup3DanTuo, '2|2,3'],
  ['最多只能选择两个个胆码', countGroup6DanTuo, '1,2,3|'],
  ['最多只能选择两个个胆码', countGroup6DanTuo, '|1,2,3'],
  ['胆码和拖码数字不能相同', countGroup6DanTuo, '1,2|2,3'],
])('refuses with "%s"', (errorMessage, check, betNum) => {
  expect(check(checkInput(betNum))).toEqual({
    success: false,
    errorMessage,
    betCount: 0,
    betAmount: 0,
    bonusAmount: 2,
  });
});

// '1|2,3' with two picks has 2 ways to add a 拖码, times 2, which is 4. '1|2' with three picks lacks
// a second 拖码 and counts 0, but the message is still "success", because the verdict is a number
// and not TOO_SMALL.
it.each<[string, SelectCheck, string, number]>([
  ['doubled for two picks', countDanTuo(2), '1|2,3', 4],
  ['single for three picks', countDanTuo(3), '1,2|3,4', 2],
  ['never doubled', countDanTuoCombination(2), '1|3,4,5', 3],
  ['with too few 拖码', countDanTuo(3), '1|2', 0],
])('counts 胆拖 %s', (_, check, betNum, bets) => {
  expect(check(checkInput(betNum))).toMatchObject({ errorMessage: 'success', betCount: bets });
});

// Only the length of the written-out list is compared. The last case has 2 × 2 × 3 = 12 picks, of
// which 5 take no code twice.
it.each([
  [2, '01,02|01,02', ['01 02', '02 01']],
  [2, '05|05', []],
  [3, '01,02|02,03|01,03,04', ['01 02 03', '01 02 04', '01 03 04', '02 03 01', '02 03 04']],
])('counts ordered picks of %i different codes from %s', (rows, betNum, bets) => {
  const result = countRowProductDistinct(rows)(checkInput(betNum));
  expect(result).toMatchObject({ success: true, errorMessage: 'success', betCount: bets.length });
});

describe('typed numbers', () => {
  // '１２３' has the right length, but its full-width digits don't match [0-9]. Two entries '12' at 3
  // pairs of ticked positions make 6 bets. An empty text is one empty entry, too short to count.
  it.each<[string, SelectCheck, string, number]>([
    ['any characters of the right length', countInputLength(3), '123,12a,123,1234', 2],
    ['digits of the right length', countInputDigits(3), '123,12a,123,１２３', 1],
    ['each group once, no triples', countInputMixed(3), '123,321,112,111,12', 2],
    ['pairs only', countInputGroup(2), '112,121,123,222,11a', 1],
    ['three different digits only', countInputGroup(3), '112,213,123,12', 1],
    ['repeated entries at three ticked positions', countAnyInput(2), '12,12,345', 6],
    ['nothing typed', countInputDigits(3), '', 0],
  ])('count %s', (_, check, betNum, bets) => {
    const result = check(checkInput(betNum, { subID: '1,0,1,0,1' }));
    expect(result).toMatchObject({ success: true, errorMessage: 'success', betCount: bets, betAmount: bets });
  });

  const noTriples = '请参考示例，输入的每组号码中不能包含豹子号';

  // saveInputMixed tests the typed entries for triples and still returns the rest, so '111,123' is
  // refused but leaves '123'. '5' is refused too, as all its characters are equal. saveInputGroup
  // drops '111' without a refusal.
  it.each([
    ['123,1234,123,abc,321', saveInputLength(3), '', '123,321'],
    ['abc', saveInputLength(3), '', ''],
    ['321,123,1a2,211', saveInputMixed(3), '', '123,112'],
    ['111,123', saveInputMixed(3), noTriples, '123'],
    ['5', saveInputMixed(3), noTriples, ''],
    ['211,121,123,111', saveInputGroup(2), '', '112'],
    ['321,112', saveInputGroup(3), '', '123'],
    ['12,21,11', saveInputGroup2(2), '', '12'],
  ])('of %s are saved as the play needs them', (betNum, save, errorMessage, saved) => {
    expect(save({ betNum })).toEqual({ success: errorMessage === '', errorMessage, betNum: saved });
  });

  // '12a' has three characters and is counted, but saving keeps digits only, so the count falls
  // from 2 to 1.
  it('are charged for what is left of them when counted once more', () => {
    const [count, save] = [countInputLength(3), saveInputLength(3)];
    const typed = checkInput('123,12a');
    expect(count(typed).betCount).toBe(2);
    expect(count({ ...typed, betNum: save(typed).betNum })).toMatchObject({ betCount: 1, betAmount: 1 });
  });

  it('are missed when absent', () => {
    expect(saveInputLength(3)({})).toEqual({ success: false, errorMessage: '输入号码不完整', betNum: '' });
    expect(saveBetNum({ betNum: '1|2' })).toEqual({ success: true, errorMessage: '添加成功', betNum: '1|2' });
  });
});

describe('amounts', () => {
  // toBe compares exactly: 3 × 0.1 gives 0.30000000000000004 in floating point, which round6 turns
  // into 0.3 and unrounded leaves alone.
  it.each<[string, SelectCheck, string, Partial<CheckInput>, number]>([
    ['rounded for combinations', countCombination(1), '1,2,3', { unit: 0.1 }, 0.3],
    ['left as multiplied for codes', countCodes, '1,2,3', { unit: 0.1 }, 0.30000000000000004],
    ['left as multiplied for single positions', countRowSum(1), '1,2||3', { unit: 0.1 }, 0.30000000000000004],
    ['multiplied', countRowProduct(2), '1,2,3|4', { unit: 0.001, multiCount: 7 }, 0.021],
    ['zero without a multiple', countCodes, '1', { multiCount: null }, 0],
  ])('are %s', (_, check, betNum, changes, amount) => {
    expect(check(checkInput(betNum, changes)).betAmount).toBe(amount);
  });
});

describe('the prize of one bet', () => {
  const oddsList = [
    { oddsName: '和', odds: 9 },
    { oddsName: '龙', odds: 2 },
    { oddsName: '虎', odds: 2.1 },
  ];
  const gameConfig = { minBonus: 5, minMode: 10, oddsList };

  // The rounded case is 0.1 × 1.95 × 1999 / 1800 = 0.2165583…, cut to six decimals. With 龙 at 2
  // and 和 at 9, the lower odds give 0.1 × 2 = 0.2.
  it.each<[string, string, Partial<CheckInput>, number]>([
    ['grows with the mode', '1', { mode: 12 }, 2.4],
    ['is rounded', '1', { unit: 0.1, gameConfig: { minBonus: 1.95, minMode: 1800 }, mode: 1999 }, 0.216558],
    ['is that of the lowest odds selected', '龙,和', { gameConfig, unit: 0.1 }, 0.2],
    ['ignores odds not selected', '和', { gameConfig }, 9],
    ['falls back when the codes name no odds', '大|单', { gameConfig }, 5],
    ['falls back without odds', '龙', { gameConfig: { ...gameConfig, oddsList: [] } }, 5],
  ])('%s', (_, betNum, changes, prize) => {
    expect(calcBonusAmount(checkInput(betNum, changes))).toBe(prize);
  });
});
