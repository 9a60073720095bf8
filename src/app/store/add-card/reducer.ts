import { createReducer, on } from '@ngrx/store';
import { AddCardActions } from './actions';

const initial = {
  bankCode: null as string | null,
  bankProvince: '',
  bankCity: '',
  /** Also an Alipay account or a wallet address. */
  cardNO: '',
  confirmCardNO: '',
  cashPwd: '',
  bankBranch: '',
};

export type AddCardState = typeof initial;

export const addCardReducer = createReducer(
  initial,
  on(AddCardActions.CreateCardSuccess, AddCardActions.LeaveAddCardPage, () => initial),
  on(AddCardActions.SelectBank, (state, { payload }) => ({ ...state, bankCode: payload })),
  // A city lies in its province.
  on(AddCardActions.SelectProvince, (state, { payload }) =>
    payload === state.bankProvince ? state : { ...state, bankProvince: payload, bankCity: '' },
  ),
  on(AddCardActions.SelectCity, (state, { payload }) => ({ ...state, bankCity: payload })),
  on(AddCardActions.ChangeBankBranch, (state, { payload }) => ({ ...state, bankBranch: payload })),
  on(AddCardActions.ChangeCardNO, (state, { payload }) => ({ ...state, cardNO: payload })),
  on(AddCardActions.ChangeConfirmCardNO, (state, { payload }) => ({ ...state, confirmCardNO: payload })),
  on(AddCardActions.ChangeCashPwd, (state, { payload }) => ({ ...state, cashPwd: payload })),
);
