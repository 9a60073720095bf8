/*
 * Loads a chase and cancels one of its orders or the whole of it. A cancellation that succeeds
 * first reaches the reducer, which marks the rows, and then leads to a message. For a whole chase
 * a new Load follows, whose LoadSuccess replaces the marked rows with what the server says.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { showSuccess } from '../../core/app-actions';
import { OrderProvider } from '../../services/order.provider';
import { follow } from '../follow';
import { change, read } from '../request';
import { getAddOrderDetailState } from '../slices';
import { AddOrderDetailActions } from './actions';

@Injectable()
export class AddOrderDetailEffects {
  private readonly orderProvider = inject(OrderProvider);
  /**
   * A single cancellation carries just the order, so the reload that may follow it takes the
   * chase's id from here. A chase therefore has to be held by then.
   */
  private readonly chase = inject(Store).selectSignal(getAddOrderDetailState);

  readonly loadAddOrder$ = createEffect(
    read({
      on: AddOrderDetailActions.Load,
      call: ({ payload: addOrderID }) => this.orderProvider.getAddOrder(addOrderID),
      expects: { addOrderID: '', overIssueCount: 0, totalBonusAmount: 0, orders: [{ orderID: '', orderStatus: 0, openCode: String }] },
      done: (chase) => AddOrderDetailActions.LoadSuccess(chase),
      fills: 'addOrderDetail',
      ownPage: true,
    }),
  );

  readonly revokeOrder$ = createEffect(
    change({
      on: AddOrderDetailActions.DoRevokeOrder,
      money: true,
      // An issue whose order isn't placed yet has a path of its own.
      call: ({ orderID, orderStatus }) =>
        orderStatus === 0 ? this.orderProvider.revokeNoOrder(orderID) : this.orderProvider.revokeOrder(orderID),
      // The reply isn't used: the reducer needs the orderID of the request to find the row.
      done: (_, { orderID }) => AddOrderDetailActions.DoRevokeOrderSuccess(orderID),
      // It may have been placed meanwhile: then it is cancelled the other way.
      shows: () => AddOrderDetailActions.Load(this.chase()!.addOrderID),
    }),
  );

  readonly doRevokeOrderSuccess$ = createEffect(follow(AddOrderDetailActions.DoRevokeOrderSuccess, () => showSuccess('撤单成功！')));

  readonly revokeAddOrder$ = createEffect(
    change({
      on: AddOrderDetailActions.DoRevokeAddOrder,
      money: true,
      call: (addOrderID) => this.orderProvider.revokeAddOrder(addOrderID),
      done: (_, addOrderID) => AddOrderDetailActions.DoRevokeAddOrderSuccess(addOrderID),
      shows: AddOrderDetailActions.Load,
    }),
  );

  /**
   * The reducer has by now marked the rows by its own guess from their status. Without the Load
   * that guess would stay on the page.
   */
  readonly doRevokeAddOrderSuccess$ = createEffect(
    follow(AddOrderDetailActions.DoRevokeAddOrderSuccess, ({ payload: addOrderID }) => [
      showSuccess('撤销追单成功！'),
      AddOrderDetailActions.Load(addOrderID),
    ]),
  );
}
