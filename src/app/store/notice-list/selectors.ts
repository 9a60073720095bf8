/*
 * Narrow the slice to one list each, so readers are told only when that list is replaced.
 */
import { createSelector } from '@ngrx/store';
import { getNoticeListState } from '../slices';

export const getNoticeListNoticeListTop = createSelector(getNoticeListState, (state) => state.noticeListTop);
export const getNoticeListNoticeModalList = createSelector(getNoticeListState, (state) => state.noticeModalList);
