import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { UtilProvider } from '../../core/util.provider';
import { depositRequest, toPay } from '../deposit/deposit-request';
import { perform } from '../follow';
import { formCheck } from '../form';
import { PayH5Actions } from './actions';
import type { PayH5State } from './reducer';
import { getPayH5State } from './selectors';

@Injectable()
export class PayH5Effects {
  private readonly util = inject(UtilProvider);
  private readonly form = inject(Store).selectSignal(getPayH5State);

  readonly checkSubmitPay$ = createEffect(
    formCheck<PayH5State>({
      on: PayH5Actions.CheckSubmitPay,
      form: () => this.form(),
      rules: [[({ requestAmount }) => !requestAmount, '请输入充值金额！']],
      pass: () => PayH5Actions.SubmitPay(),
    }),
  );

  readonly submitPay$ = createEffect(
    depositRequest({
      on: PayH5Actions.SubmitPay,
      state: getPayH5State,
      done: (address: string) =>
        toPay(address, this.util.isNative() ? PayH5Actions.SubmitPayNativeToBrowserSuccess : PayH5Actions.SubmitPayUrlResultSuccess),
      ends: [PayH5Actions.RevertPage],
    }),
  );

  readonly submitPayNativeToBrowserSuccess$ = createEffect(
    perform(PayH5Actions.SubmitPayNativeToBrowserSuccess, ({ payload }) => this.util.toBrowser(payload)),
  );
}
