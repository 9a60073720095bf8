import { createReducer, on } from '@ngrx/store';
import { DepositForm, depositForm, emptyDeposit } from '../deposit/deposit-form';
import { PayCardActions } from './actions';

export interface PayCardState extends DepositForm {
  bankCode: string | null;
  /** Where the member pays; only in the web build, which opens nothing by itself. */
  payUrl: string | null;
}

const initial: PayCardState = { ...emptyDeposit, payType: '1', bankCode: null, payUrl: null };

export const payCardReducer = createReducer(
  initial,
  on(PayCardActions.SelectBankCode, (state, { payload: bankCode }) => ({ ...state, bankCode })),
  on(PayCardActions.SubmitPayUrlResultSuccess, (state, { payload: payUrl }) => ({ ...state, payUrl })),
  ...depositForm(initial, PayCardActions),
);
