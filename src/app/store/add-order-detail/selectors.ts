import { createSelector } from '@ngrx/store';
import { OrderStatus } from '../master/order-status';
import { getAddOrderDetailState } from '../slices';

/** One of its issues is placed and not drawn: the chase can be cancelled as a whole. */
export const getIsAddOrderRevoke = createSelector(getAddOrderDetailState, (chase) =>
  (chase?.orders ?? []).some(({ orderStatus }) => orderStatus === OrderStatus.UNDRAW),
);
