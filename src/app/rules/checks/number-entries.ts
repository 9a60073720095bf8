import { twoDigitNumbers } from '../lottery-util';
import { entriesOf } from './selection';
import { distinct, hasDigitsOnly, type KeepEntries } from './typed-entries';

const ZERO = '0'.charCodeAt(0);

/**
 * The numbers of an entry that writes each with two digits, as a sum of 2 ** number: players paste 100,000 entries,
 * too many to cut up as texts. 0 unless they are so many different numbers from 1 to `highest`.
 */
function numberBits(entry: string, count: number, highest: number): number {
  if (entry.length !== 2 * count || !hasDigitsOnly(entry)) return 0;
  let bits = 0;
  for (let at = 0; at < entry.length; at += 2) {
    const number = 10 * (entry.charCodeAt(at) - ZERO) + entry.charCodeAt(at + 1) - ZERO;
    if (number < 1 || number > highest || bits & (1 << number)) return 0;
    bits |= 1 << number;
  }
  return bits;
}

export const isTwoDigitNumbers = (entry: string, count: number, highest: number): boolean => numberBits(entry, count, highest) !== 0;

/** Entries of different numbers; the same numbers in another order are another entry. */
export const orderedNumbers =
  (count: number, highest: number): KeepEntries =>
  (betNum) =>
    distinct(entriesOf(betNum)).filter((entry) => isTwoDigitNumbers(entry, count, highest));

/** Entries of different numbers in any order, rewritten in ascending order. */
export const numberGroups =
  (count: number, highest: number): KeepEntries =>
  (betNum) => {
    const groups = new Set(entriesOf(betNum).map((entry) => numberBits(entry, count, highest)));
    groups.delete(0);
    const codes = twoDigitNumbers(1, highest);
    return [...groups].map((bits) => codes.filter((code) => bits & (1 << Number(code))).join(''));
  };
