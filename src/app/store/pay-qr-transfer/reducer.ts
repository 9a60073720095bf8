/*
 * Keeps the form of a transfer by scanned code together with the order made from it.
 */
import { createReducer, on } from '@ngrx/store';
import { DepositForm, depositForm, emptyDeposit } from '../deposit/deposit-form';
import { PayQrTransferActions, PayQrTransferResult } from './actions';

export interface PayQrTransferState extends DepositForm {
  /** The name under which the member pays. */
  remark: string;
  /**
   * Null until an order has been made.
   */
  result: PayQrTransferResult | null;
}

const initial: PayQrTransferState = { ...emptyDeposit, payType: '', remark: '', result: null };

/**
 * The shared cases come last: where they handle an action that is already listed, they run after
 * it, on the state it returned.
 */
export const payQrTransferReducer = createReducer(
  initial,
  on(PayQrTransferActions.ChangeRemark, (state, { payload: remark }) => ({ ...state, remark })),
  on(PayQrTransferActions.SubmitPaySuccess, (state, { payload: result }) => ({ ...state, result })),
  ...depositForm(initial, PayQrTransferActions),
);
