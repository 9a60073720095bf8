import { createReducer, on } from '@ngrx/store';
import type { OrderRequest } from '../../services/order.provider';
import { LoginActions } from '../login/actions';
import { OrderRequestActions } from './actions';

export const orderRequestsReducer = createReducer<OrderRequest[]>(
  [],
  on(OrderRequestActions.LoadSuccess, (_, { payload }) => payload),
  on(OrderRequestActions.AddOrderSuccess, (orders, { payload }) => [...orders, payload]),
  on(OrderRequestActions.AddOrderSuccessAndCreate, (orders, { payload }) => [...orders, payload.orderRequest]),
  on(OrderRequestActions.AddOrderSuccessAndAdds, (_, { payload }) => [payload.orderRequest]),
  on(OrderRequestActions.RemoveOrder, (orders, { payload }) => orders.filter((_, index) => index !== payload)),
  // A cart that was refused is as good as placed: it must not be sent again unseen.
  on(
    OrderRequestActions.CreateOrdersSuccess,
    OrderRequestActions.CreateOrdersFail,
    OrderRequestActions.ResetOrders,
    LoginActions.LoginSuccess,
    () => [],
  ),
);
