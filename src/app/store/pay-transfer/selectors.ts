import { createSelector } from '@ngrx/store';
import { getPayTransferState } from '../slices';

/** What is to be paid. */
export const getPayTransferAmount = createSelector(getPayTransferState, ({ randomDecimal, ranAmount, requestAmount }) =>
  randomDecimal === 1 ? ranAmount : requestAmount,
);
