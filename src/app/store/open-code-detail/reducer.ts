/*
 * Holds the draws of one lottery with their paging. Load sets nothing but the page size; the
 * former lottery stays until LoadSuccess brings id, name and rows together, so a refused load
 * loses nothing.
 */
import { createReducer, on } from '@ngrx/store';
import { PAGE_SIZE } from '../../core/constants';
import type { OpenCode } from '../../core/issue-info';
import { Paging, pagedRows, startPaging } from '../paged-rows';
import { OpenCodeDetailActions } from './actions';

export interface OpenCodeDetailState extends Paging {
  /** The lottery whose draws are held. */
  lotteryID: string | null;
  /**
   * Null until a first page has arrived, and again after RevertPage.
   */
  lotteryName: string | null;
  /** Newest first. */
  openCodeDetail: OpenCode[];
}

const initial: OpenCodeDetailState = { ...startPaging, lotteryID: null, lotteryName: null, openCodeDetail: [] };

/**
 * A size that is missing or 0 becomes PAGE_SIZE. Rows are matched by issueNO, which holds within
 * one lottery only; renews makes another lotteryID start the list anew.
 */
export const openCodeDetailReducer = createReducer(
  initial,
  on(OpenCodeDetailActions.Load, (state, { payload }) => ({ ...state, pageSize: payload.pageSize || PAGE_SIZE })),
  ...pagedRows<OpenCodeDetailState>('openCodeDetail', {
    arrived: OpenCodeDetailActions.LoadSuccess,
    next: OpenCodeDetailActions.AppendPage,
    nextArrived: OpenCodeDetailActions.AppendListSuccess,
    id: 'issueNO',
    renews: 'lotteryID',
  }),
  on(OpenCodeDetailActions.RevertPage, () => initial),
);
