import { createSelector } from '@ngrx/store';
import { getAddOrderAgainState } from '../slices';

/** Bets with chips have no unit. */
export const getIsFdOrder = createSelector(getAddOrderAgainState, ({ order }) => /^c/i.test(order?.orderID ?? ''));
