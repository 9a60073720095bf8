/*
 * Keeps finished tables rather than raw draws. Each success rebuilds tables and configs from the
 * family in its payload, so the two belong to the same lottery. The number of the shown table
 * outlives a new load, while `RevertPage` puts the whole state back to its start.
 */
import { createReducer, on } from '@ngrx/store';
import type { TrendConfig } from '../../rules/trend-layout';
import { OpenCodeTrendActions, TrendQuery } from './actions';
import { getTrendConfigs } from './trend-configs';
import type { TrendTable } from './trend-table';
import { buildTrendTables } from './trend-tables';

export interface OpenCodeTrendState extends TrendQuery {
  /**
   * The index is the table's number, which follows the items of `trendConfigs` read group by
   * group.
   */
  trendTypes: readonly TrendTable[];
  trendConfigs: readonly TrendConfig[];
  /** The number of the table shown. */
  trendType: number;
}

const initial: OpenCodeTrendState = { trendTypes: [], trendConfigs: [], trendType: 0, lotteryID: '', lotteryGroupID: '', pageSize: 30 };

export const openCodeTrendReducer = createReducer(
  initial,
  on(OpenCodeTrendActions.LoadSuccess, (state, { payload: { openCodes, lotteryID, lotteryGroupID, pageSize } }) => ({
    ...state,
    lotteryID,
    lotteryGroupID,
    pageSize,
    trendTypes: buildTrendTables(openCodes, lotteryGroupID),
    trendConfigs: getTrendConfigs(lotteryGroupID),
  })),
  on(OpenCodeTrendActions.SelectTrendType, (state, { payload }) => ({ ...state, trendType: payload })),
  on(OpenCodeTrendActions.RevertPage, () => initial),
);
