import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { showError } from '../../core/app-actions';
import { depositRequest } from '../deposit/deposit-request';
import { saveCode } from '../deposit/save-code';
import { formCheck } from '../form';
import { PayQrTransferActions, PayQrTransferResult } from './actions';
import type { PayQrTransferState } from './reducer';
import { getPayQrTransferState } from './selectors';

@Injectable()
export class PayQrTransferEffects {
  private readonly form = inject(Store).selectSignal(getPayQrTransferState);

  readonly checkSubmitPay$ = createEffect(
    formCheck<PayQrTransferState>({
      on: PayQrTransferActions.CheckSubmitPay,
      form: () => this.form(),
      rules: [
        [({ remark }) => !remark, '请输入姓名！'],
        [({ requestAmount }) => !requestAmount, '请输入充值金额！'],
      ],
      pass: () => PayQrTransferActions.SubmitPay(),
    }),
  );

  readonly submitPay$ = createEffect(
    depositRequest({
      on: PayQrTransferActions.SubmitPay,
      state: getPayQrTransferState,
      sends: ({ pfID, ranAmount: requestAmount, payType, remark }) => ({ pfID, requestAmount, payType, remark }),
      done: (result: PayQrTransferResult | null) =>
        result ? PayQrTransferActions.SubmitPaySuccess(result) : showError('获取二维码失败，请重试！'),
      refused: (message) => showError(message && `${message}，请重试！`),
      ends: [PayQrTransferActions.RevertPage],
    }),
  );

  readonly submitPaySuccess$ = createEffect(
    saveCode([PayQrTransferActions.SubmitPaySuccess, PayQrTransferActions.Restore], PayQrTransferActions.RevertPage),
  );
}
