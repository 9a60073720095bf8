/*
 * Selects the noticeDetail slice; readers must expect null while no notice is held.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { NoticeRecord } from '../../services/notice.provider';

export const getNoticeDetailState = createFeatureSelector<NoticeRecord | null>('noticeDetail');
