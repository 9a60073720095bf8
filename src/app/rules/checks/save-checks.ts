/*
 * Produces the numbers that an order carries. Typed plays pass them through a filter and may be
 * refused; saveBetNum hands them on as they are.
 */
import type { SaveCheck } from '../check-result';
import * as LotteryUtil from '../lottery-util';
import { entriesOf } from './selection';
import { groupNumbers, hasDigitsOnly, isAllEqual, mixedEntries, numbersOfLength, type KeepEntries } from './typed-entries';

export const saveBetNum: SaveCheck = ({ betNum }) => ({
  success: true,
  errorMessage: '添加成功',
  betNum: betNum ?? '',
});

export const saveKept =
  (keep: KeepEntries, refusalOf: (betNum: string) => string = () => ''): SaveCheck =>
  ({ betNum }) => {
    if (betNum == null) return { success: false, errorMessage: '输入号码不完整', betNum: '' };
    const refusal = refusalOf(betNum);
    // A refusal doesn't empty betNum: the entries kept are returned beside the message.
    return { success: refusal === '', errorMessage: refusal, betNum: keep(betNum).join(',') };
  };

export const saveInputLength = (length: number) => saveKept(numbersOfLength(length));
export const saveInputGroup = (differentDigits: number) => saveKept(groupNumbers(3, differentDigits));
export const saveInputGroup2 = (differentDigits: number) => saveKept(groupNumbers(2, differentDigits));

/**
 * Triples are looked for in the typed text, because mixedEntries has already removed them from
 * what is kept.
 */
export const saveInputMixed = (length: number) =>
  saveKept(
    (betNum) => mixedEntries(length)(betNum).filter(hasDigitsOnly),
    (betNum) => (entriesOf(betNum).some(isAllEqual) ? LotteryUtil.errorMessage.noNeedTriple : ''),
  );
