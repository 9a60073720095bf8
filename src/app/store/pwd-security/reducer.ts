/*
 * Holds the form for security questions as the user fills it in. Each action overwrites one field
 * and leaves the others alone. RevertPage is the one action here that empties the form;
 * SaveSuccess leaves it as it is.
 */
import { createReducer, on } from '@ngrx/store';
import { PwdSecurityActions } from './actions';

/** Questions are named by their value in the list of questions. */
const initial = { cashPwd: '', pwdQNum1: '', pwdA1: '', pwdQNum2: '', pwdA2: '', pwdQNum3: '', pwdA3: '' };

/**
 * Derived from the initial object, so a field added there is part of the type at once. An empty
 * string means not filled in yet, which is what the check before saving looks for.
 */
export type PwdSecurityState = typeof initial;

export const pwdSecurityReducer = createReducer(
  initial,
  on(PwdSecurityActions.SelectQuestion1, (state, { payload }) => ({ ...state, pwdQNum1: payload })),
  on(PwdSecurityActions.ChangeAnswer1, (state, { payload }) => ({ ...state, pwdA1: payload })),
  on(PwdSecurityActions.SelectQuestion2, (state, { payload }) => ({ ...state, pwdQNum2: payload })),
  on(PwdSecurityActions.ChangeAnswer2, (state, { payload }) => ({ ...state, pwdA2: payload })),
  on(PwdSecurityActions.SelectQuestion3, (state, { payload }) => ({ ...state, pwdQNum3: payload })),
  on(PwdSecurityActions.ChangeAnswer3, (state, { payload }) => ({ ...state, pwdA3: payload })),
  on(PwdSecurityActions.ChangeCashPwd, (state, { payload }) => ({ ...state, cashPwd: payload })),
  on(PwdSecurityActions.RevertPage, () => initial),
);
