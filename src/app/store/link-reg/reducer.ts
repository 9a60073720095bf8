/*
 * Holds the registration form while it is typed. LoadRefid starts a fresh form with nothing but
 * the refid, so it has to come before the typing; the changes replace one field each, and
 * RegSuccess empties everything, both passwords included.
 */
import { createReducer, on } from '@ngrx/store';
import type { Registration } from '../../services/reg-link.provider';
import { LinkRegActions } from './actions';

export type LinkRegState = Registration;

const initial: LinkRegState = { username: '', password: '', againPassword: '', refid: '' };

export const linkRegReducer = createReducer(
  initial,
  on(LinkRegActions.LoadRefid, (_, { payload }) => ({ ...initial, refid: payload })),
  on(LinkRegActions.ChangeUsername, (state, { payload }) => ({ ...state, username: payload })),
  on(LinkRegActions.ChangePwd, (state, { payload }) => ({ ...state, password: payload })),
  on(LinkRegActions.ChangeAgainPwd, (state, { payload }) => ({ ...state, againPassword: payload })),
  on(LinkRegActions.RegSuccess, () => initial),
);
