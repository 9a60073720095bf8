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
  on(OrderRequestActions.ResetOrders, LoginActions.LoginSuccess, () => []),
);
