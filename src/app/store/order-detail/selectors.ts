import { createSelector } from '@ngrx/store';
import { getOrderDetailState } from '../slices';

/** Which positions were chosen. */
export const getOrderDetailSubIDMarks = createSelector(
  getOrderDetailState,
  (order) => order && [...(order.subID ?? '')].map((flag) => (flag === '0' ? '—' : '√')).join(', '),
);
