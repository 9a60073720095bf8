import { createSelector } from '@ngrx/store';
import { sum } from '../../rules/totals';
import { getOrderRequestsState } from '../slices';

/** All orders of the cart are for one issue. */
export const getOrderIssueNO = createSelector(getOrderRequestsState, (orders) => orders[0]?.issueNO ?? null);
export const getTotalBetCount = createSelector(getOrderRequestsState, (orders) => sum(orders.map(({ betCount }) => betCount)));
// What the server receives and how a chase multiplies depends on plain doubles.
export const getTotalBetAmount = createSelector(getOrderRequestsState, (orders) => sum(orders.map(({ betAmount }) => betAmount)));
/** What the cart costs with one multiple. */
export const getSingleMultipleAmount = createSelector(getOrderRequestsState, (orders) =>
  sum(orders.map(({ betAmount, multiCount }) => betAmount / multiCount)),
);
export const getOrderCount = createSelector(getOrderRequestsState, (orders) => orders.length);
