import { entriesOf } from './selection';
import { distinct, hasDigitsOnly, type KeepEntries } from './typed-entries';

export const twoDigitNumbersOf = (entry: string): string[] => entry.match(/../g) ?? [];

/** An entry of so many different numbers from 1 to `highest`, each written with two digits. */
export function isTwoDigitNumbers(entry: string, count: number, highest: number): boolean {
  if (entry.length !== 2 * count || !hasDigitsOnly(entry)) return false;
  const numbers = new Set(twoDigitNumbersOf(entry).map(Number));
  return numbers.size === count && [...numbers].every((number) => number >= 1 && number <= highest);
}

export const differentNumbers =
  (count: number, highest: number): KeepEntries =>
  (betNum) =>
    distinct(entriesOf(betNum)).filter((entry) => isTwoDigitNumbers(entry, count, highest));
