/*
 * Makes the checks for typed bets whose numbers have two digits each. The count and the save check
 * of a kind share one reader, inOrder or inAnyOrder, so they agree on which entries are bets. The
 * group save check also gets refusalOf, which words the complaint about the rest.
 */
import { numberGroups, orderedNumbers } from '../checks/number-entries';
import { saveKept } from '../checks/save-checks';
import { entriesOf } from '../checks/selection';
import { countKept } from '../checks/typed-checks';
import { hasDigitsOnly } from '../checks/typed-entries';
import { errorMessage } from '../lottery-util';

const HIGHEST = 11;

/** The length is that of one bet: two digits for each of its numbers. */
const inOrder = (length: number) => orderedNumbers(length / 2, HIGHEST);
/**
 * A length of 4 asks for 2 numbers, each at most HIGHEST.
 */
const inAnyOrder = (length: number) => numberGroups(length / 2, HIGHEST);

/** A wrong length is named before any wrong character. */
const refusalOf = (length: number) => (betNum: string) => {
  const entries = entriesOf(betNum);
  // 01a2 is no misfit, whatever its length, and is left to the character test below.
  const misfit = entries.find((entry) => entry.length !== length && hasDigitsOnly(entry));
  if (misfit) return `您输入的号码[${misfit}]位数错误，请参考示例输入[${length}]位数号码`;
  return entries.every(hasDigitsOnly) ? '' : errorMessage.illegalChar;
};

export const countInputSyxwDirect = (length: number) => countKept(inOrder(length));
export const countInputSyxwGroup = (length: number) => countKept(inAnyOrder(length));
export const saveInputSyxwDirect = (length: number) => saveKept(inOrder(length));
export const saveInputSyxwGroup = (length: number) => saveKept(inAnyOrder(length), refusalOf(length));
