import { createFeatureSelector } from '@ngrx/store';
import type { CoinOrderListState } from './reducer';

export const getCoinOrderListState = createFeatureSelector<CoinOrderListState>('coinOrderList');
