import { createReducer, on } from '@ngrx/store';
import type { OrderRequest } from '../../services/order.provider';
import { LoginActions } from '../login/actions';
import { OrderRequestActions } from './actions';

export const orderRequestsReducer = createReducer<OrderRequest[]>(
  [],
  on(OrderRequestActions.LoadSuccess, (_, { payload }) => payload),
  on(OrderRequestActions.AddOrderSuccess, (orders, { payload }) => [...orders, payload]),
  on(OrderRequestActions.AddOrderSuccessAndAdds, (_, { payload }) => [payload.orderRequest]),
  on(OrderRequestActions.RemoveOrder, (orders, { payload }) => orders.filter((_, index) => index !== payload)),
  on(OrderRequestActions.Placed, OrderRequestActions.PlacedElsewhere, (orders, { payload }) => without(orders, payload)),
  on(OrderRequestActions.ResetOrders, LoginActions.LoginSuccess, () => []),
);

/** What is left of a cart: each window moves its own to the next issue by itself. */
export function without(orders: readonly OrderRequest[], placed: readonly OrderRequest[]): OrderRequest[] {
  const textOf = (order: OrderRequest) => JSON.stringify({ ...order, issueNO: '' });
  const gone = placed.map(textOf);
  return orders.filter((order) => {
    const place = gone.indexOf(textOf(order));
    if (place >= 0) gone.splice(place, 1);
    return place < 0;
  });
}
