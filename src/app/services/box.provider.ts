import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import type { Shape } from '../core/door';
import { path } from '../core/helpers/path';
import type { MailRecipientType } from './mail-recipient';
import type { PageQuery } from './queries';

export interface MailRecord {
  /** Its number within its box. */
  boxID: string | number;
  boxType?: MailRecipientType;
  userName: string;
  subject: string;
  body: string;
  createTime: string;
  /** 1: read. */
  receiveStatus?: number;
  /** The member's choice while editing; servers know nothing of it. */
  isChecked?: boolean;
}

export const mailShape: Shape<MailRecord> = {
  boxID: true,
  boxType: Number,
  userName: '',
  subject: '',
  body: '',
  createTime: '',
  receiveStatus: Number,
};

export interface MailRequest {
  boxType: MailRecipientType;
  subject: string;
  body: string;
  /** Names of juniors, joined by commas. */
  recipient: string;
}

type MailID = MailRecord['boxID'];

/** In-site mail. */
@Injectable({ providedIn: 'root' })
export class BoxProvider {
  private readonly http = inject(HttpClient);

  readonly getInboxList = (query: PageQuery) => this.http.post<ApiResponse<MailRecord[]>>('app/inbox/list', query);
  readonly getOutboxList = (query: PageQuery) => this.http.post<ApiResponse<MailRecord[]>>('app/outbox/list', query);
  readonly createMail = (mail: MailRequest) => this.http.post<ApiResponse>('app/outbox', mail);
  readonly getInbox = (id: MailID) => this.http.get<ApiResponse<MailRecord>>(path`app/inbox/${id}`);
  readonly getOutbox = (id: MailID) => this.http.get<ApiResponse<MailRecord>>(path`app/outbox/${id}`);
  readonly deleteInMail = (ids: readonly MailID[]) => this.http.delete<ApiResponse>(path`app/inbox/${ids}`);
  readonly deleteOutMail = (ids: readonly MailID[]) => this.http.delete<ApiResponse>(path`app/outbox/${ids}`);
  readonly deleteInbox = (id: MailID) => this.deleteInMail([id]);
  readonly deleteOutbox = (id: MailID) => this.deleteOutMail([id]);
  /** The user names of the member's juniors. */
  readonly getContacts = () => this.http.get<ApiResponse<string[]>>('app/outbox/junior_user_names');
  readonly noneReadCount = () => this.http.get<ApiResponse<number>>('/app/inbox/unread_count');
}
