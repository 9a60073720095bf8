import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { UtilProvider } from '../../core/util.provider';
import { depositCheck, depositRequest, toPay } from '../deposit/deposit-request';
import { perform } from '../follow';
import { getPayH5State } from '../slices';
import { PayH5Actions } from './actions';

@Injectable()
export class PayH5Effects {
  private readonly util = inject(UtilProvider);

  readonly checkSubmitPay$ = createEffect(depositCheck(PayH5Actions, getPayH5State));

  readonly submitPay$ = createEffect(
    depositRequest(PayH5Actions, getPayH5State, {
      done: toPay(PayH5Actions.SubmitPayNativeToBrowserSuccess, PayH5Actions.SubmitPayUrlResultSuccess),
    }),
  );

  readonly submitPayNativeToBrowserSuccess$ = createEffect(
    perform(PayH5Actions.SubmitPayNativeToBrowserSuccess, ({ payload }) => this.util.toBrowser(payload)),
  );
}
