import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { NoticeListState } from './reducer';

export const getNoticeListState = createFeatureSelector<NoticeListState>('noticeList');
export const getNoticeListNoticeListTop = createSelector(getNoticeListState, (state) => state.noticeListTop);
export const getNoticeListNoticeModalList = createSelector(getNoticeListState, (state) => state.noticeModalList);
