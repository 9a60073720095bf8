/*
 * Names the steps of a bank transfer, which has two stages. Submit Pay makes the order and brings
 * the account to pay into; afterwards the member reports the order as paid or cancels it. Refusals
 * and orders handled in the meantime have actions of their own, so that they can be answered apart
 * from plain errors.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { DepositForm, DepositMethod, DepositOrder } from '../deposit/deposit-form';

/** A deposit order with the account that the member pays into. */
export interface PayTransferResult {
  /**
   * Text or number; the order requests compare it strictly, so it should be passed on as it came.
   */
  orderID: string | number;
  bankName: string;
  bankUserName: string;
  depositMoney: string | number;
  bankCardNo: string;
  postScript: string;
  /**
   * May be missing, so a page has to do without it.
   */
  bankUrl?: string;
}

/**
 * SubmitPay and SubmitOrder are easily confused: the first asks for a new order and takes the form
 * from the state, the second reports an existing one and needs its number as payload.
 */
export const PayTransferActions = {
  Load: createAction('[pay-transfer] Load', payload<DepositMethod>()),
  SelectBankCode: createAction('[pay-transfer] Select Bank Code', payload<string>()),
  ChangeRemark: createAction('[pay-transfer] Change Remark', payload<string>()),
  ChangeRequestAmount: createAction('[pay-transfer] Change Request Amount', payload<string | number>()),
  CheckSubmitPay: createAction('[pay-transfer] Check Submit Pay', payload()),
  SubmitPay: createAction('[pay-transfer] Submit Pay', payload()),
  SubmitPaySuccess: createAction('[pay-transfer] Submit Pay Success', payload<PayTransferResult>()),
  SubmitPayFail: createAction('[pay-transfer] Submit Pay Fail', payload<string>()),
  SubmitOrder: createAction('[pay-transfer] Submit Order', payload<string | number>()),
  SubmitOrderSuccess: createAction('[pay-transfer] Submit Order Success', payload()),
  CancelOrder: createAction('[pay-transfer] Cancel Order', payload<string | number>()),
  CancelOrderSuccess: createAction('[pay-transfer] Cancel Order Success', payload()),
  /** It may have been handled elsewhere. */
  OrderRefused: createAction('[pay-transfer] Order Refused', payload()),
  /** Whether it still waits for its money, by any method. */
  CheckOrder: createAction('[pay-transfer] Check Order', payload<DepositOrder>()),
  OrderHandled: createAction('[pay-transfer] Order Handled', payload()),
  Copy: createAction('[pay-transfer] Copy', payload()),
  RevertPage: createAction('[pay-transfer] Revert Page', payload()),
  Restore: createAction('[pay-transfer] Restore', payload<DepositForm>()),
};
