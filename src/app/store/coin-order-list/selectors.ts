import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { CoinOrderListState } from './reducer';

export const getCoinOrderListState = createFeatureSelector<CoinOrderListState>('coinOrderList');
export const getCoinOrderListOrders = createSelector(getCoinOrderListState, ({ orderList }) => orderList);
