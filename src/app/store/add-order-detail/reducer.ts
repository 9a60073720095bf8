/*
 * Holds one chase and marks its orders as cancelled without waiting for a reload. Both
 * cancellations go through revoked and differ in which orders they pick: the one with the given
 * id, or those not placed yet or not drawn. A login empties the slice, so the next member doesn't
 * see the last one's chase.
 */
import { createReducer, on } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import type { AddOrderRecord } from '../../services/order.provider';
import { LoginActions } from '../login/actions';
import { OrderStatus } from '../master/order-status';
import { AddOrderDetailActions } from './actions';

/** The chase last looked at. */
export type AddOrderDetailState = AddOrderRecord | null;

export const addOrderDetailReducer = createReducer<AddOrderDetailState>(
  null,
  on(AddOrderDetailActions.LoadSuccess, (_, { payload }) => payload),
  on(AddOrderDetailActions.DoRevokeOrderSuccess, (chase, { payload }) => revoked(chase, ({ orderID }) => sameCode(orderID, payload))),
  // What was drawn before stays as it is: the chase is loaded again.
  on(AddOrderDetailActions.DoRevokeAddOrderSuccess, (chase) =>
    revoked(chase, ({ orderStatus }) => orderStatus === 0 || orderStatus === OrderStatus.UNDRAW),
  ),
  on(LoginActions.LoginSuccess, () => null),
);

type Orders = NonNullable<AddOrderRecord['orders']>;

/**
 * Without a chase it gives null back. Orders that aren't picked stay the same objects.
 */
const revoked = (chase: AddOrderDetailState, which: (order: Orders[number]) => boolean): AddOrderDetailState =>
  chase && {
    ...chase,
    orders: chase.orders?.map((order) => (which(order) ? { ...order, orderStatus: OrderStatus.REVOKE } : order)),
  };
