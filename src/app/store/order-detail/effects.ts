import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { showSuccess } from '../../core/app-actions';
import { OrderProvider } from '../../services/order.provider';
import { follow } from '../follow';
import { orAsk, request } from '../request';
import { OrderDetailActions } from './actions';

@Injectable()
export class OrderDetailEffects {
  private readonly orderProvider = inject(OrderProvider);

  readonly loadOrder$ = createEffect(
    request({
      on: OrderDetailActions.Load,
      call: ({ payload: orderID }) => this.orderProvider.getOrder(orderID),
      expects: { orderID: '', orderStatus: 0, openCode: String, subID: String, betNum: '' },
      done: (order) => OrderDetailActions.LoadSuccess(order),
      fills: 'orderDetail',
      ownPage: true,
    }),
  );

  readonly revokeOrder$ = createEffect(
    request({
      on: OrderDetailActions.DoRevokeOrder,
      money: true,
      call: ({ payload: orderID }) => this.orderProvider.revokeOrder(orderID),
      done: (_, { payload: orderID }) => OrderDetailActions.DoRevokeOrderSuccess(orderID),
      failed: (error, { payload: orderID }) => orAsk(OrderDetailActions.Load(orderID))(error),
    }),
  );

  readonly doRevokeOrderSuccess$ = createEffect(follow(OrderDetailActions.DoRevokeOrderSuccess, () => showSuccess('撤单成功！')));
}
