/*
 * Derives from the state of the chase which plans can be offered for the cart and what its rows
 * add up to.
 */
import { createSelector } from '@ngrx/store';
import { sum } from '../../rules/totals';
import { getOrderCount } from '../order-requests/selectors';
import { getAddOrdersState } from '../slices';
import { AddOrderPlanType } from './actions';

export const getAddOrdersIssueInfos = createSelector(getAddOrdersState, (chase) => chase.issueInfos);

/** The profit of several orders at once can't be told. */
export const getAddOrdersSegments = createSelector(getAddOrdersState, getOrderCount, ({ segments }, orders) =>
  orders > 1 ? segments.filter(({ code }) => code !== AddOrderPlanType.PROFIT) : segments,
);

/**
 * True for an empty list as well, as `every` is.
 */
export const getAllIssuesChecked = createSelector(getAddOrdersIssueInfos, (rows) => rows.every(({ isChecked }) => isChecked));

/**
 * Amounts of 2 and 8 ticked and 4 unticked make 10.
 */
export const getAddOrdersTotalAmount = createSelector(getAddOrdersIssueInfos, (rows) =>
  sum(rows.filter(({ isChecked }) => isChecked).map(({ betAmount }) => betAmount)),
);
