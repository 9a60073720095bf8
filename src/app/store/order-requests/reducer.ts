/*
 * Keeps the cart as an array: AddOrderSuccess appends behind the bets of the same lottery and
 * drops the others, while a load or AddOrderSuccessAndAdds replaces the whole.
 */
import { createReducer, on } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import type { OrderRequest } from '../../services/order.provider';
import { LoginActions } from '../login/actions';
import { OrderRequestActions } from './actions';

/**
 * RemoveOrder carries a position, not an id: payload 1 drops the second order.
 */
export const orderRequestsReducer = createReducer<OrderRequest[]>(
  [],
  on(OrderRequestActions.LoadSuccess, (_, { payload }) => payload),
  // They are all for one issue.
  on(OrderRequestActions.AddOrderSuccess, (orders, { payload }) => [
    ...orders.filter(({ lotteryID }) => sameCode(lotteryID, payload.lotteryID)),
    payload,
  ]),
  on(OrderRequestActions.AddOrderSuccessAndAdds, (_, { payload }) => [payload.orderRequest]),
  on(OrderRequestActions.RemoveOrder, (orders, { payload }) => orders.filter((_, index) => index !== payload)),
  on(OrderRequestActions.ResetOrders, LoginActions.LoginSuccess, () => []),
);
