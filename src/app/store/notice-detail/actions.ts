import { createAction } from '@ngrx/store';
import type { NoticeRecord } from '../../services/notice.provider';
import { payload } from '../payload';

export const NoticeDetailActions = {
  Load: createAction('[notice-detail] Load', payload<string | number>()),
  LoadSuccess: createAction('[notice-detail] Load Success', payload<NoticeRecord>()),
  RevertPage: createAction('[notice-detail] Revert Page', payload()),
};
