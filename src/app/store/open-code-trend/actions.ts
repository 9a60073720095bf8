/*
 * Defines the messages of the trend page. A query goes out with a load or a refresh, and the
 * success brings the same query back beside the draws, so the reducer can file both from one
 * payload.
 */
import { createAction } from '@ngrx/store';
import type { OpenCode } from '../../core/issue-info';
import { payload } from '../../core/payload';

export interface TrendQuery {
  lotteryID: string;
  lotteryGroupID: string;
  /** How many draws. */
  pageSize: number;
}

export const OpenCodeTrendActions = {
  Load: createAction('[open-code-trand] Load', payload<TrendQuery>()),
  Refresh: createAction('[open-code-trand] refresh', payload<TrendQuery>()),
  LoadSuccess: createAction('[open-code-trand] Load Success', payload<TrendQuery & { openCodes: OpenCode[] }>()),
  SelectTrendType: createAction('[open-code-trand] Select Trend Type', payload<number>()),
  RevertPage: createAction('[open-code-trand] Revert Page', payload()),
};
