import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { AddOrderAgainState } from './reducer';

export const getAddOrderAgainState = createFeatureSelector<AddOrderAgainState>('addOrderAgain');
/** Bets with chips have no unit. */
export const getIsFdOrder = createSelector(getAddOrderAgainState, ({ order }) => /^c/i.test(order?.orderID ?? ''));
