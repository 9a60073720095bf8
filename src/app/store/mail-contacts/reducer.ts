/*
 * Keeps the contacts with their ticks, and empties the list at login so that no member sees
 * another's.
 */
import { createReducer, on } from '@ngrx/store';
import { LoginActions } from '../login/actions';
import { MailContact, MailContactsActions } from './actions';

export const mailContactsReducer = createReducer(
  [] as MailContact[],
  on(LoginActions.LoginSuccess, () => []),
  on(MailContactsActions.LoadSuccess, (_, { payload }) => payload),
  on(MailContactsActions.ToggleSelect, (contacts, { payload }) =>
    contacts.map((contact) => (contact.name === payload ? { ...contact, isChecked: !contact.isChecked } : contact)),
  ),
  on(MailContactsActions.ToggleSelectAll, (contacts) => {
    // One unticked contact is enough to tick all; only a fully ticked list gets unticked.
    const isChecked = contacts.some((contact) => !contact.isChecked);
    return contacts.map((contact) => ({ ...contact, isChecked }));
  }),
);
