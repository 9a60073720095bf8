import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { showError } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { depositRequest, toPay } from '../deposit/deposit-request';
import { saveCode } from '../deposit/save-code';
import { perform } from '../follow';
import { formCheck } from '../form';
import { PayQrActions } from './actions';
import { IMAGE, REDIRECT } from './answer';
import type { PayQrState } from './reducer';
import { getPayQrState } from './selectors';

@Injectable()
export class PayQrEffects {
  private readonly util = inject(UtilProvider);
  private readonly form = inject(Store).selectSignal(getPayQrState);

  readonly checkSubmitPay$ = createEffect(
    formCheck<PayQrState>({
      on: PayQrActions.CheckSubmitPay,
      form: () => this.form(),
      rules: [[({ requestAmount }) => !requestAmount, '请输入充值金额！']],
      pass: () => PayQrActions.SubmitPay(),
    }),
  );

  readonly submitPay$ = createEffect(
    depositRequest({
      on: PayQrActions.SubmitPay,
      state: getPayQrState,
      done: (text: string | null) => {
        if (!text) return showError('获取二维码失败，请重试！');
        if (text.includes(REDIRECT)) {
          const native = this.util.isNative();
          return toPay(
            text.replace(REDIRECT, ''),
            native ? PayQrActions.SubmitPayNativeToBrowserSuccess : PayQrActions.SubmitPayRedirectResultSuccess,
          );
        }
        return text.includes(IMAGE) ? PayQrActions.SubmitPayImageResultSuccess(text) : PayQrActions.SubmitPayQrResultSuccess(text);
      },
      refused: (message) => showError(message && `${message}，请重试！`),
      ends: [PayQrActions.RevertPage],
    }),
  );

  readonly submitPayQrResultSuccess$ = createEffect(
    saveCode(
      [PayQrActions.SubmitPayQrResultSuccess, PayQrActions.SubmitPayImageResultSuccess, PayQrActions.Restore],
      PayQrActions.RevertPage,
    ),
  );

  readonly submitPayNativeToBrowserSuccess$ = createEffect(
    perform(PayQrActions.SubmitPayNativeToBrowserSuccess, ({ payload }) => this.util.toBrowser(payload)),
  );
}
