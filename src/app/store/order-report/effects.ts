import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { OrderProvider } from '../../services/order.provider';
import { reportRequests } from '../list-requests';
import { orderReport } from './reducer';

@Injectable()
export class OrderReportEffects {
  private readonly orderProvider = inject(OrderProvider);

  readonly load$ = createEffect(reportRequests(orderReport, (query) => this.orderProvider.getOrderReport(query)));
}
