/*
 * Names the events for three separate sets of notices: the top ones of the home page, the paged
 * list and those of the modal window. In the paged list, Load is followed by ResetPage and
 * AppendList by AppendPage; the latter of each pair starts the request.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { NoticeRecord } from '../../services/notice.provider';
import type { PageOf } from '../list-table';

/**
 * One page of rows under the key noticeList, together with the total number of pages.
 */
type NoticePage = PageOf<'noticeList', NoticeRecord>;

export const NoticeListActions = {
  LoadTopSuccess: createAction('[home] Load Notices Top Success', payload<NoticeRecord[]>()),
  Load: createAction('[notice-list] Load', payload()),
  LoadSuccess: createAction('[notice-list] Load Success', payload<NoticePage>()),
  AppendList: createAction('[notice-list] Append list', payload()),
  AppendListSuccess: createAction('[notice-list] Append list success', payload<NoticePage>()),
  ResetPage: createAction('[notice-list] Reset Page', payload()),
  AppendPage: createAction('[notice-list] Append Page', payload()),
  LoadModal: createAction('[notice-list] Load Modal', payload()),
  LoadModalSuccess: createAction('[notice-list] Load Modal Success', payload<NoticeRecord[]>()),
};
