/*
 * Keeps the opened mail together with its segment: a load replaces both at once, and a login sets
 * both back to null.
 */
import { createReducer, on } from '@ngrx/store';
import type { MailRecord } from '../../services/box.provider';
import { LoginActions } from '../login/actions';
import { MailDetailActions } from './actions';

/** The mail that was loaded last, and its box. */
const initial = { segment: null as number | null, box: null as MailRecord | null };

export type MailDetailState = typeof initial;

export const mailDetailReducer = createReducer(
  initial,
  on(LoginActions.LoginSuccess, () => initial),
  on(MailDetailActions.LoadSuccess, (_, { payload }) => payload),
);
