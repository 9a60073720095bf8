/*
 * Names the steps of a transfer by scanned code and describes the order it results in. Besides the
 * amount the member gives a remark, and a success carries the whole order into the state.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { DepositForm, DepositMethod } from '../deposit/deposit-form';

/** What is to be scanned, and what belongs into the payment's note. */
export interface PayQrTransferResult {
  /**
   * May be missing, unlike the note and the order's number, so a page can't count on a picture.
   */
  qrImg?: string;
  remark: string;
  orderID: string | number;
}

/**
 * Other files listen here as well: the effects of pay-transfer take this RevertPage as an end of
 * their order requests.
 */
export const PayQrTransferActions = {
  Load: createAction('[pay-qr-transfer] Load', payload<DepositMethod>()),
  ChangeRequestAmount: createAction('[pay-qr-transfer] Change Request Amount', payload<string | number>()),
  ChangeRemark: createAction('[pay-qr-transfer] Change remark', payload<string>()),
  CheckSubmitPay: createAction('[pay-qr-transfer] Check Submit Pay', payload()),
  SubmitPay: createAction('[pay-qr-transfer] Submit Pay', payload()),
  SubmitPaySuccess: createAction('[pay-qr-transfer] Submit Pay Success', payload<PayQrTransferResult>()),
  RevertPage: createAction('[pay-qr-transfer] Revert Page', payload()),
  Restore: createAction('[pay-qr-transfer] Restore', payload<DepositForm>()),
};
