import { createReducer, on } from '@ngrx/store';
import { DepositForm, depositForm, emptyDeposit } from '../deposit/deposit-form';
import { PayH5Actions } from './actions';

export interface PayH5State extends DepositForm {
  /** Where the member pays; only in the web build, which opens nothing by itself. */
  payUrl: string | null;
}

const initial: PayH5State = { ...emptyDeposit, payType: '6', payUrl: null };

export const payH5Reducer = createReducer(
  initial,
  on(PayH5Actions.SubmitPayUrlResultSuccess, (state, { payload: payUrl }) => ({ ...state, payUrl })),
  ...depositForm(initial, PayH5Actions),
);
