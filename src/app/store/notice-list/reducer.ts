/*
 * Keeps the three sets of notices in one slice beside the paging fields. The top and the modal
 * notices are replaced whole by each answer, while pagedRows supplies the cases for the paged list
 * and tells its rows apart by noticeId.
 */
import { createReducer, on } from '@ngrx/store';
import type { NoticeRecord } from '../../services/notice.provider';
import { Paging, pagedRows, startPaging } from '../paged-rows';
import { NoticeListActions } from './actions';

export interface NoticeListState extends Paging {
  /** For the home page's running line: the newest notices, five times over. */
  noticeListTop: NoticeRecord[];
  noticeList: NoticeRecord[];
  /** For the window that the home page opens. */
  noticeModalList: NoticeRecord[];
}

const initial: NoticeListState = { ...startPaging, noticeListTop: [], noticeList: [], noticeModalList: [] };

/**
 * Six top notices become thirty entries: one to six, then one again, five rounds in all. They are
 * the same objects, so noticeId is not unique in noticeListTop. An empty answer stays empty.
 */
export const noticeListReducer = createReducer(
  initial,
  on(NoticeListActions.LoadTopSuccess, (state, { payload }) => ({
    ...state,
    noticeListTop: Array.from({ length: 5 }, () => payload).flat(),
  })),
  on(NoticeListActions.LoadModalSuccess, (state, { payload }) => ({ ...state, noticeModalList: payload })),
  ...pagedRows<NoticeListState>('noticeList', {
    first: [NoticeListActions.ResetPage],
    arrived: NoticeListActions.LoadSuccess,
    next: NoticeListActions.AppendPage,
    nextArrived: NoticeListActions.AppendListSuccess,
    id: 'noticeId',
    time: 'publishTime',
  }),
);
