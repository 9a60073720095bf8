/*
 * Defines a contact and the actions for loading, ticking and confirming the recipients of a mail.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

/** A junior whom a mail can be sent to. */
export interface MailContact {
  /**
   * Serves as the contact's key too: ToggleSelect carries it, and SaveCheckSuccess hands over
   * names alone.
   */
  name: string;
  isChecked: boolean;
}

export const MailContactsActions = {
  Load: createAction('[mail-constacts] Load', payload()),
  LoadSuccess: createAction('[mail-constacts] Load Success', payload<MailContact[]>()),
  ToggleSelect: createAction('[mail-constacts] Toggle Select', payload<string>()),
  ToggleSelectAll: createAction('[mail-constacts] Toggle Select ALl', payload()),
  SaveCheck: createAction('[mail-constacts] Save Check', payload()),
  SaveCheckSuccess: createAction('[mail-constacts] Save Check Success', payload<string[]>()),
};
