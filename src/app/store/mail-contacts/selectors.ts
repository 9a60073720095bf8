/*
 * Groups the contacts by first letter for the page and tells how many are ticked: all, or any.
 */
import { createSelector } from '@ngrx/store';
import { getMailContactsState } from '../slices';
import type { MailContact } from './actions';

export interface MailContactGroup {
  /** "A" to "Z", or "#" for everybody else. */
  index: string;
  contacts: MailContact[];
}

const letters = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ', '#'];

export const getMailContactGroups = createSelector(getMailContactsState, (contacts): MailContactGroup[] | null => {
  // A Map keeps the order of insertion, so the groups come out from A to Z with "#" last.
  const groups = new Map<string, MailContact[]>(letters.map((letter) => [letter, []]));
  // "bob" goes to B; "7up", or an empty name, finds no group and goes to "#".
  for (const contact of contacts) (groups.get(contact.name.toUpperCase()[0]) ?? groups.get('#')!).push(contact);
  const filled = [...groups].filter(([, { length }]) => length > 0).map(([index, members]) => ({ index, contacts: members }));
  return filled.length > 0 ? filled : null;
});

/**
 * False for an empty list too.
 */
export const getMailContactsNotAllChecked = createSelector(getMailContactsState, (contacts) =>
  contacts.some(({ isChecked }) => !isChecked),
);
export const getMailContactsAnyChecked = createSelector(getMailContactsState, (contacts) => contacts.some(({ isChecked }) => isChecked));
