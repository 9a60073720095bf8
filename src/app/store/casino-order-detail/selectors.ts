/*
 * Selects the whole `casinoOrderDetail` slice, which is null until an order has arrived.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { CasinoOrderDetailState } from './reducer';

export const getCasinoOrderDetailState = createFeatureSelector<CasinoOrderDetailState>('casinoOrderDetail');
