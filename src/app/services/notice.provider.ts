/*
 * Reads notices: a list by page, one by its ID, or a list that takes no query. `noticeShape`
 * describes a single record, so a check of a whole list has to apply it to each element.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import type { Shape } from '../core/door';
import { path } from '../core/helpers/path';
import type { PageQuery } from './queries';
export interface NoticeRecord {
  noticeId: string | number;
  subject: string;
  /** Server HTML. */
  body: string;
  publishTime: string;
}

export const noticeShape: Shape<NoticeRecord> = { noticeId: true, subject: '', body: '', publishTime: '' };

@Injectable({ providedIn: 'root' })
export class NoticeProvider {
  private readonly http = inject(HttpClient);

  /**
   * The page asked for travels in the body, so this is a POST although it fetches a list.
   */
  readonly getNoticeList = (query: PageQuery) => this.http.post<ApiResponse<NoticeRecord[]>>('app/notice/list', query);
  readonly getNotice = (id: string | number) => this.http.get<ApiResponse<NoticeRecord>>(path`app/notice/${id}`);
  readonly getNoticeModalList = () => this.http.get<ApiResponse<NoticeRecord[]>>('app/notice/all');
}
