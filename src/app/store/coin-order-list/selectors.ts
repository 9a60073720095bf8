/*
 * Passes on the orders as the reducer left them.
 */
import { createSelector } from '@ngrx/store';
import { getCoinOrderListState } from '../slices';

export const getCoinOrderListOrders = createSelector(getCoinOrderListState, ({ orderList }) => orderList);
