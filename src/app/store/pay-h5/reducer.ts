import { createReducer, on } from '@ngrx/store';
import { DepositForm, depositForm } from '../deposit/deposit-form';
import { PayH5Actions } from './actions';

export interface PayH5State extends DepositForm {
  /** Where the member pays; only in the web build, which opens nothing by itself. */
  payUrl: string | null;
}

const initial: PayH5State = { requestAmount: null, ranAmount: '0.00', randomDecimal: 0, payType: '6', pfID: '', payUrl: null };

export const payH5Reducer = createReducer(
  initial,
  on(PayH5Actions.SubmitPayUrlResultSuccess, (state, { payload: payUrl }) => ({ ...state, payUrl })),
  ...depositForm(initial, PayH5Actions),
);
