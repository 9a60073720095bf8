/*
 * Checks and sends a transfer by scanned code, then passes the order on to the reducer and to
 * saveCode. An answer without an order is an error here, though the request itself succeeded.
 */
import { Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { showError } from '../../core/app-actions';
import { depositCheck, depositRequest } from '../deposit/deposit-request';
import { saveCode } from '../deposit/save-code';
import { getPayQrTransferState } from '../slices';
import { PayQrTransferActions, PayQrTransferResult } from './actions';

@Injectable()
export class PayQrTransferEffects {
  readonly checkSubmitPay$ = createEffect(
    depositCheck(PayQrTransferActions, getPayQrTransferState, [({ remark }) => !remark, '请输入姓名！']),
  );

  readonly submitPay$ = createEffect(
    depositRequest(PayQrTransferActions, getPayQrTransferState, {
      // The remark goes along with the order, and ranAmount is sent under the name requestAmount.
      sends: ({ pfID, ranAmount: requestAmount, payType, remark }) => ({ pfID, requestAmount, payType, remark }),
      done: (result: PayQrTransferResult | null) =>
        result ? PayQrTransferActions.SubmitPaySuccess(result) : showError('获取二维码失败，请重试！'),
      // An empty message stays empty; otherwise the advice to try again would follow a bare comma.
      refused: (message) => showError(message && `${message}，请重试！`),
    }),
  );

  /**
   * A restored form counts like a fresh order, since it may bring a code back without a new
   * request.
   */
  readonly submitPaySuccess$ = createEffect(
    saveCode([PayQrTransferActions.SubmitPaySuccess, PayQrTransferActions.Restore], PayQrTransferActions.RevertPage),
  );
}
