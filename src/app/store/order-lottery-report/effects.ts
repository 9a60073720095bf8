/*
 * Runs the report's requests, handing `reportRequests` the table that describes the slice and the
 * provider's method to call.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { OrderProvider } from '../../services/order.provider';
import { reportRequests } from '../list-requests';
import { orderLotteryReport } from './reducer';

@Injectable()
export class OrderLotteryReportEffects {
  readonly load$ = createEffect(reportRequests(orderLotteryReport, inject(OrderProvider).getOrderLotteryReport));
}
