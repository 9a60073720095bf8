import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions, showSuccess } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { depositRequest, toPay } from '../deposit/deposit-request';
import { follow, perform } from '../follow';
import { formCheck } from '../form';
import { PayCardActions } from './actions';
import type { PayCardState } from './reducer';
import { getPayCardState } from './selectors';

@Injectable()
export class PayCardEffects {
  private readonly util = inject(UtilProvider);
  private readonly form = inject(Store).selectSignal(getPayCardState);

  readonly checkSubmitPay$ = createEffect(
    formCheck<PayCardState>({
      on: PayCardActions.CheckSubmitPay,
      form: () => this.form(),
      rules: [
        [({ bankCode }) => !bankCode, '请选择银行！'],
        [({ requestAmount }) => !requestAmount, '请输入充值金额！'],
      ],
      pass: () => PayCardActions.SubmitPay(),
    }),
  );

  readonly submitPay$ = createEffect(
    depositRequest({
      on: PayCardActions.SubmitPay,
      state: getPayCardState,
      sends: ({ pfID, bankCode, ranAmount: requestAmount, payType }) => ({ pfID, bankCode, requestAmount, payType }),
      done: (address: string | null) => {
        if (!address) return PayCardActions.SubmitPaySuccess(`已经成功充值${this.form().ranAmount}元到你的账户中!`);
        return toPay(
          address,
          this.util.isNative() ? PayCardActions.SubmitPayNativeToBrowserSuccess : PayCardActions.SubmitPayUrlResultSuccess,
        );
      },
      doubt: { name: '[pay-card] Submit Pay', about: () => `${Number(this.form().requestAmount)}元`, records: '记录' },
      money: true,
      ends: [PayCardActions.RevertPage],
    }),
  );

  readonly submitPayNativeToBrowserSuccess$ = createEffect(
    perform(PayCardActions.SubmitPayNativeToBrowserSuccess, ({ payload }) => this.util.toBrowser(payload)),
  );

  readonly submitPaySuccess$ = createEffect(
    follow(PayCardActions.SubmitPaySuccess, ({ payload }) => [showSuccess(payload), AppActions.NavPop('TabsPage')]),
  );
}
