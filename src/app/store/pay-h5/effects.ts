/*
 * Joins the shared deposit helpers to the H5 actions and state, from the check to the opening of
 * the payment.
 */
import { Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { depositCheck, depositRequest, opensToPay, toPay } from '../deposit/deposit-request';
import { getPayH5State } from '../slices';
import { PayH5Actions } from './actions';

@Injectable()
export class PayH5Effects {
  readonly checkSubmitPay$ = createEffect(depositCheck(PayH5Actions, getPayH5State));

  /**
   * Without a `sends` the choice of fields is left to depositRequest; toPay's function takes the
   * answer directly.
   */
  readonly submitPay$ = createEffect(
    depositRequest(PayH5Actions, getPayH5State, {
      done: toPay(PayH5Actions.SubmitPayNativeToBrowserSuccess, PayH5Actions.SubmitPayUrlResultSuccess),
    }),
  );

  readonly submitPayNativeToBrowserSuccess$ = createEffect(opensToPay(PayH5Actions.SubmitPayNativeToBrowserSuccess));
}
