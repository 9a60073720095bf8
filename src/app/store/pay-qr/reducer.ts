import { createReducer, on } from '@ngrx/store';
import { DepositForm, depositForm, emptyDeposit } from '../deposit/deposit-form';
import { PayQrActions } from './actions';
import { IMAGE } from './answer';

export interface PayQrState extends DepositForm {
  /** A text to be drawn as a code. */
  qrUrl: string | null;
  /** Where the member pays; only in the web build, which opens nothing by itself. */
  payUrl: string | null;
  /** A picture of a code. */
  imageUrl: string | null;
}

const initial: PayQrState = { ...emptyDeposit, payType: '2', qrUrl: null, payUrl: null, imageUrl: null };

export const payQrReducer = createReducer(
  initial,
  on(PayQrActions.SubmitPayQrResultSuccess, (state, { payload: qrUrl }) => ({ ...state, qrUrl })),
  on(PayQrActions.SubmitPayImageResultSuccess, (state, { payload }) => ({ ...state, imageUrl: payload.replace(IMAGE, '') })),
  on(PayQrActions.SubmitPayRedirectResultSuccess, (state, { payload: payUrl }) => ({ ...state, payUrl })),
  ...depositForm(initial, PayQrActions),
);
