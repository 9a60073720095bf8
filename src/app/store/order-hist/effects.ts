/*
 * Runs the requests of the list of bets and the cancelling of a bet from that list. The list's
 * requests are described by `orderHist`, the table that its reducer uses as well.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { showSuccess } from '../../core/app-actions';
import { OrderProvider } from '../../services/order.provider';
import { follow } from '../follow';
import { listRequests } from '../list-requests';
import { change } from '../request';
import { OrderDetailActions } from '../order-detail/actions';
import { OrderHistActions } from './actions';
import { orderHist } from './reducer';

@Injectable()
export class OrderHistEffects {
  /**
   * Has to stand above the effects, since `loadOrderHist$` reads it while the fields are being
   * initialised.
   */
  private readonly orderProvider = inject(OrderProvider);

  readonly loadOrderHist$ = createEffect(listRequests(orderHist, this.orderProvider.getOrderHist));

  readonly revokeOrder$ = createEffect(
    change({
      on: OrderHistActions.DoRevokeOrder,
      money: true,
      call: (orderID) => this.orderProvider.revokeOrder(orderID),
      // The reducer marks the row with this id as cancelled.
      done: (_, orderID) => OrderHistActions.DoRevokeOrderSuccess(orderID),
      shows: OrderDetailActions.Load,
    }),
  );

  readonly doRevokeOrderSuccess$ = createEffect(follow(OrderHistActions.DoRevokeOrderSuccess, () => showSuccess('撤单成功！')));
}
