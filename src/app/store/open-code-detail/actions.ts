/*
 * Names the events for the draws of one lottery. Load and Refresh both ask for a first page and
 * both end in LoadSuccess. AppendPage is followed by AppendList, which starts the request for a
 * later page.
 */
import { createAction } from '@ngrx/store';
import type { OpenCode } from '../../core/issue-info';
import { payload } from '../../core/payload';
import type { PageOf } from '../list-table';

/**
 * Comes back with LoadSuccess, so the state changes id, name and rows in one step.
 * AppendListSuccess goes without it, because a later page belongs to the lottery already held.
 */
interface NamedLottery {
  lotteryID: string;
  lotteryName: string;
}

type DrawPage = PageOf<'openCodeDetail', OpenCode>;

export const OpenCodeDetailActions = {
  Load: createAction('[open-code-detail] Load', payload<NamedLottery & { pageSize?: number }>()),
  Refresh: createAction('[open-code-detail] refresh', payload<NamedLottery>()),
  LoadSuccess: createAction('[open-code-detail] Load Success', payload<NamedLottery & DrawPage>()),
  AppendPage: createAction('[open-code-detail] Append Page', payload()),
  AppendList: createAction('[open-code-detail] Append list', payload()),
  AppendListSuccess: createAction('[open-code-detail] Append list success', payload<DrawPage>()),
  RevertPage: createAction('[open-code-detail] Revert Page', payload()),
};
