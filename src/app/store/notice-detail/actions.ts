/*
 * Carries the request for one notice by its id, the record that answers it, and the reset that
 * empties the slice again.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { NoticeRecord } from '../../services/notice.provider';

export const NoticeDetailActions = {
  Load: createAction('[notice-detail] Load', payload<string | number>()),
  LoadSuccess: createAction('[notice-detail] Load Success', payload<NoticeRecord>()),
  RevertPage: createAction('[notice-detail] Revert Page', payload()),
};
