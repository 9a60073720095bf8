/*
 * Holds the one notice that arrived last, or null before the first has arrived and after
 * RevertPage.
 */
import { createReducer, on } from '@ngrx/store';
import type { NoticeRecord } from '../../services/notice.provider';
import { NoticeDetailActions } from './actions';

export const noticeDetailReducer = createReducer(
  null as NoticeRecord | null,
  on(NoticeDetailActions.LoadSuccess, (_, { payload }) => payload),
  on(NoticeDetailActions.RevertPage, () => null),
);
