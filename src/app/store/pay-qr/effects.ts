/*
 * Sends a deposit by QR code and sorts its answer, which is one text, by the marks in it.
 * Addresses go on to the payment, pictures and codes into the state, and saveCode follows both of
 * these as well as a restored form.
 */
import { Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { showError } from '../../core/app-actions';
import { depositCheck, depositRequest, opensToPay, toPay } from '../deposit/deposit-request';
import { saveCode } from '../deposit/save-code';
import { getPayQrState } from '../slices';
import { PayQrActions } from './actions';
import { IMAGE, REDIRECT } from './answer';

@Injectable()
export class PayQrEffects {
  private readonly toPay = toPay(PayQrActions.SubmitPayNativeToBrowserSuccess, PayQrActions.SubmitPayRedirectResultSuccess);

  readonly checkSubmitPay$ = createEffect(depositCheck(PayQrActions, getPayQrState));

  readonly submitPay$ = createEffect(
    depositRequest(PayQrActions, getPayQrState, {
      done: (text: string | null) => {
        // Null and an empty text both mean that there is nothing to scan.
        if (!text) return showError('获取二维码失败，请重试！');
        // Tested first, so a text with both marks counts as an address. The mark must go before
        // the address is used: 'redirect_qr&abc' becomes 'abc'.
        if (text.includes(REDIRECT)) return this.toPay(text.replace(REDIRECT, ''));
        return text.includes(IMAGE) ? PayQrActions.SubmitPayImageResultSuccess(text) : PayQrActions.SubmitPayQrResultSuccess(text);
      },
      // Without a message nothing is added, so the advice never stands behind a bare comma.
      refused: (message) => showError(message && `${message}，请重试！`),
    }),
  );

  readonly submitPayQrResultSuccess$ = createEffect(
    saveCode(
      [PayQrActions.SubmitPayQrResultSuccess, PayQrActions.SubmitPayImageResultSuccess, PayQrActions.Restore],
      PayQrActions.RevertPage,
    ),
  );

  readonly submitPayNativeToBrowserSuccess$ = createEffect(opensToPay(PayQrActions.SubmitPayNativeToBrowserSuccess));
}
