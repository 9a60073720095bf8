import { entriesOf } from './selection';

/** The typed entries that a play takes, each once, in the order first typed. */
export type KeepEntries = (betNum: string) => string[];

export const distinct = (entries: string[]): string[] => [...new Set(entries)];
const inAnyOrder = (entries: string[]): string[] => distinct(entries.map((entry) => [...entry].sort().join('')));
const differentCharacters = (entry: string): number => new Set(entry).size;

export const hasDigitsOnly = (entry: string): boolean => /^[0-9]+$/.test(entry);
export const isAllEqual = (entry: string): boolean => differentCharacters(entry) === 1;

export const entriesOfLength =
  (length: number): KeepEntries =>
  (betNum) =>
    distinct(entriesOf(betNum)).filter((entry) => entry.length === length);

export const numbersOfLength =
  (length: number): KeepEntries =>
  (betNum) =>
    distinct(entriesOf(betNum)).filter((entry) => entry.length === length && hasDigitsOnly(entry));

/** Entries whose order doesn't matter, all but those of one repeated character. */
export const mixedEntries =
  (length: number): KeepEntries =>
  (betNum) =>
    inAnyOrder(entriesOfLength(length)(betNum).filter((entry) => !isAllEqual(entry)));

/** Numbers whose order doesn't matter, made of exactly so many different digits. */
export const groupNumbers =
  (length: number, differentDigits: number): KeepEntries =>
  (betNum) =>
    inAnyOrder(numbersOfLength(length)(betNum).filter((entry) => differentCharacters(entry) === differentDigits));
