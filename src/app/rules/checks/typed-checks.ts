/*
 * Counts typed entries by the length of the list that a filter keeps. The filters are shared with
 * saving, and the checks for any position multiply by the sets of ticked positions.
 */
import { selectCheck } from './select-check';
import { entriesOf, positionSets } from './selection';
import { entriesOfLength, groupNumbers, mixedEntries, numbersOfLength, type KeepEntries } from './typed-entries';

export const countKept = (keep: KeepEntries) => selectCheck((betNum) => keep(betNum).length);

/**
 * Letters count here but are dropped by saveInputLength, so the saved numbers can be fewer.
 */
export const countInputLength = (length: number) => countKept(entriesOfLength(length));
export const countInputDigits = (length: number) => countKept(numbersOfLength(length));
export const countInputMixed = (length: number) => countKept(mixedEntries(length));
export const countInputGroup = (differentDigits: number) => countKept(groupNumbers(3, differentDigits));

/** An entry makes a bet at every choice of as many positions as it has characters. */
const countKeptAnywhere = (length: number, keep: KeepEntries) =>
  selectCheck((betNum, input) => keep(betNum).length * positionSets(input, length));

/**
 * Repeated entries each count, as nothing here removes duplicates.
 */
export const countAnyInput = (length: number) =>
  countKeptAnywhere(length, (betNum) => entriesOf(betNum).filter((entry) => entry.length === length));
export const countAnyInputMixed = (length: number) => countKeptAnywhere(length, mixedEntries(length));
/**
 * As many different digits as characters, so no digit may repeat.
 */
export const countAnyInputGroup = (length: number) => countKeptAnywhere(length, groupNumbers(length, length));
