import { createReducer, on } from '@ngrx/store';
import { MailRecipientType } from '../../services/mail-recipient';
import { LoginActions } from '../login/actions';
import { MailNewActions } from './actions';

export interface MailNewState {
  boxType: MailRecipientType;
  subject: string;
  body: string;
  /** Names of juniors; they stay while another kind of recipient is chosen. */
  recipient: string[];
  /** The member is told to look into the outbox. What isn't there can still be sent after that way. */
  lost?: true;
}

const initial: MailNewState = { boxType: MailRecipientType.SERVICE, subject: '', body: '', recipient: [] };

export const mailNewReducer = createReducer(
  initial,
  on(LoginActions.LoginSuccess, MailNewActions.SendMailSuccess, () => initial),
  on(MailNewActions.SendMailLost, (state) => ({ ...state, lost: true as const })),
  on(MailNewActions.RevertPage, ({ lost, ...form }) => (lost ? form : initial)),
  on(MailNewActions.SelectBoxType, (state, { payload }) => ({ ...state, boxType: payload })),
  on(MailNewActions.ChangeSubject, (state, { payload }) => ({ ...state, subject: payload })),
  on(MailNewActions.ChangeBody, (state, { payload }) => ({ ...state, body: payload })),
  on(MailNewActions.ChangeRecipient, (state, { payload }) => ({ ...state, recipient: payload })),
  on(MailNewActions.DeleteRecipient, (state, { payload }) => ({ ...state, recipient: state.recipient.filter((name) => name !== payload) })),
);
