/*
 * Loads a single order and cancels it through `OrderProvider`. Either success goes back as an
 * action: the loaded order replaces the one in the slice, while a cancellation only passes on the
 * id and also sets off the success message.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { showSuccess } from '../../core/app-actions';
import { OrderProvider } from '../../services/order.provider';
import { follow } from '../follow';
import { change, read } from '../request';
import { OrderDetailActions } from './actions';

@Injectable()
export class OrderDetailEffects {
  private readonly orderProvider = inject(OrderProvider);

  readonly loadOrder$ = createEffect(
    read({
      on: OrderDetailActions.Load,
      call: ({ payload: orderID }) => this.orderProvider.getOrder(orderID),
      expects: { orderID: '', orderStatus: 0, openCode: String, subID: String, betNum: '', bonusAmount: 0 },
      done: (order) => OrderDetailActions.LoadSuccess(order),
      fills: 'orderDetail',
      ownPage: true,
    }),
  );

  readonly revokeOrder$ = createEffect(
    change({
      on: OrderDetailActions.DoRevokeOrder,
      money: true,
      call: (orderID) => this.orderProvider.revokeOrder(orderID),
      // The server's answer is dropped. The id is passed on because the list of bets listens to
      // this action too and finds its row by it.
      done: (_, orderID) => OrderDetailActions.DoRevokeOrderSuccess(orderID),
      shows: OrderDetailActions.Load,
    }),
  );

  readonly doRevokeOrderSuccess$ = createEffect(follow(OrderDetailActions.DoRevokeOrderSuccess, () => showSuccess('撤单成功！')));
}
