import { createReducer, on } from '@ngrx/store';
import type { OrderRecord } from '../../services/order.provider';
import { LoginActions } from '../login/actions';
import { OrderStatus } from '../master/order-status';
import { OrderDetailActions } from './actions';

/** The bet last looked at. */
export const orderDetailReducer = createReducer(
  null as OrderRecord | null,
  on(OrderDetailActions.LoadSuccess, (_, { payload }) => payload),
  on(OrderDetailActions.DoRevokeOrderSuccess, (order) => order && { ...order, orderStatus: OrderStatus.REVOKE }),
  on(LoginActions.LoginSuccess, () => null),
);
