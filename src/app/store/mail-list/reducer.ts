import { createReducer, on } from '@ngrx/store';
import { LoginActions } from '../login/actions';
import { MailListActions } from './actions';

export interface MailListState {
  /** Unread mails; null until the server has told. */
  noneRead: number | null;
}

const initial: MailListState = { noneRead: null };

export const mailListReducer = createReducer(
  initial,
  on(LoginActions.LoginSuccess, () => initial),
  on(MailListActions.LoadNoneReadSuccess, (state, { payload }) => ({ ...state, noneRead: payload })),
);
