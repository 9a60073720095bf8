/*
 * Builds the report's one effect from its table description and the provider's request.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { OrderProvider } from '../../services/order.provider';
import { reportRequests } from '../list-requests';
import { orderReport } from './reducer';

@Injectable()
export class OrderReportEffects {
  /**
   * getOrderReport is handed over detached from its provider, so it must work without being called
   * on it.
   */
  readonly load$ = createEffect(reportRequests(orderReport, inject(OrderProvider).getOrderReport));
}
