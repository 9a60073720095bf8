import { createReducer, on } from '@ngrx/store';
import type { MailRecord } from '../../services/box.provider';
import { LoginActions } from '../login/actions';
import { MailDetailActions } from './actions';

/** The mail that was loaded last, and its box. */
export interface MailDetailState {
  segment: number | null;
  box: MailRecord | null;
}

const initial: MailDetailState = { segment: null, box: null };

export const mailDetailReducer = createReducer(
  initial,
  on(LoginActions.LoginSuccess, () => initial),
  on(MailDetailActions.LoadSuccess, (_, { payload }) => payload),
);
