import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { OrderDetailState } from './reducer';

export const getOrderDetailState = createFeatureSelector<OrderDetailState>('orderDetail');

/** Which positions were chosen. */
export const getOrderDetailSubIDMarks = createSelector(
  getOrderDetailState,
  (order) => order && [...(order.subID ?? '')].map((flag) => (flag === '0' ? '—' : '√')).join(', '),
);
