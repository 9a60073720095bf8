import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { PayTransferState } from './reducer';

export const getPayTransferState = createFeatureSelector<PayTransferState>('payTransfer');

/** What is to be paid. */
export const getPayTransferAmount = createSelector(getPayTransferState, ({ randomDecimal, ranAmount, requestAmount }) =>
  randomDecimal === 1 ? ranAmount : requestAmount,
);
