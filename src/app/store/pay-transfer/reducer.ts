/*
 * Keeps the form of a bank transfer, the bank and name given with it, and the order it led to.
 */
import { createReducer, on } from '@ngrx/store';
import { DepositForm, depositForm, emptyDeposit } from '../deposit/deposit-form';
import { PayTransferActions, PayTransferResult } from './actions';

export interface PayTransferState extends DepositForm {
  /**
   * Passed on to the pop-up that opens after the check.
   */
  payTypeName: string;
  /**
   * May stay null, except with payType '13'.
   */
  bankCode: string | null;
  /** The payer's name. */
  remark: string | null;
  /**
   * Null until an order is made; while it is set, the check opens no further pop-up.
   */
  result: PayTransferResult | null;
}

const initial: PayTransferState = { ...emptyDeposit, payType: '5', payTypeName: '', bankCode: null, remark: null, result: null };

export const payTransferReducer = createReducer(
  initial,
  on(PayTransferActions.SelectBankCode, (state, { payload: bankCode }) => ({ ...state, bankCode })),
  on(PayTransferActions.ChangeRemark, (state, { payload: remark }) => ({ ...state, remark })),
  on(PayTransferActions.SubmitPaySuccess, (state, { payload: result }) => ({ ...state, result })),
  ...depositForm(initial, PayTransferActions),
);
