/*
 * Connects the list of chases with its requests and cancels a chase chosen in the list. On success
 * the reducer marks the row by the id that was sent, and a message follows.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { showSuccess } from '../../core/app-actions';
import { OrderProvider } from '../../services/order.provider';
import { AddOrderDetailActions } from '../add-order-detail/actions';
import { follow } from '../follow';
import { listRequests } from '../list-requests';
import { change } from '../request';
import { AddOrderHistActions } from './actions';
import { addOrderHist } from './reducer';

@Injectable()
export class AddOrderHistEffects {
  private readonly orderProvider = inject(OrderProvider);

  /**
   * The function is handed over without its provider, so it must not depend on being called as a
   * method. It is also read at once, which is why orderProvider has to be set above this field.
   */
  readonly loadAddOrderHist$ = createEffect(listRequests(addOrderHist, this.orderProvider.getAddOrderHist));

  readonly revokeOrder$ = createEffect(
    change({
      on: AddOrderHistActions.DoRevokeOrder,
      money: true,
      call: (addOrderID) => this.orderProvider.revokeAddOrder(addOrderID),
      done: (_, addOrderID) => AddOrderHistActions.DoRevokeOrderSuccess(addOrderID),
      shows: AddOrderDetailActions.Load,
    }),
  );

  readonly doRevokeOrderSuccess$ = createEffect(follow(AddOrderHistActions.DoRevokeOrderSuccess, () => showSuccess('撤销追单成功！')));
}
