/*
 * Leads a card deposit from the check of its form to its outcome, with the steps shared by all
 * deposits taken from helpers. The request's answer decides what follows: an address goes on to
 * the payment, while a missing one means that the deposit is already done. Then a message with the
 * amount appears and the member returns to the tabs.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions, showSuccess } from '../../core/app-actions';
import { depositCheck, depositRequest, opensToPay, toPay } from '../deposit/deposit-request';
import { follow } from '../follow';
import { getPayCardState } from '../slices';
import { PayCardActions } from './actions';

@Injectable()
export class PayCardEffects {
  /**
   * Read when an answer comes, so the messages name the amounts that the state holds at that
   * moment.
   */
  private readonly form = inject(Store).selectSignal(getPayCardState);
  private readonly toPay = toPay(PayCardActions.SubmitPayNativeToBrowserSuccess, PayCardActions.SubmitPayUrlResultSuccess);

  /**
   * The message belongs to a form without a bank, be its code null or empty.
   */
  readonly checkSubmitPay$ = createEffect(depositCheck(PayCardActions, getPayCardState, [({ bankCode }) => !bankCode, '请选择银行！']));

  readonly submitPay$ = createEffect(
    depositRequest(PayCardActions, getPayCardState, {
      // What goes out as requestAmount is the state's ranAmount, not the field of the same name.
      sends: ({ pfID, bankCode, ranAmount: requestAmount, payType }) => ({ pfID, bankCode, requestAmount, payType }),
      done: (address: string | null) =>
        address ? this.toPay(address) : PayCardActions.SubmitPaySuccess(`已经成功充值${this.form().ranAmount}元到你的账户中!`),
      doubt: { name: '[pay-card] Submit Pay', about: () => `${Number(this.form().requestAmount)}元`, records: '记录' },
      money: true,
    }),
  );

  readonly submitPayNativeToBrowserSuccess$ = createEffect(opensToPay(PayCardActions.SubmitPayNativeToBrowserSuccess));

  readonly submitPaySuccess$ = createEffect(
    follow(PayCardActions.SubmitPaySuccess, ({ payload }) => [showSuccess(payload), AppActions.NavPop('TabsPage')]),
  );
}
