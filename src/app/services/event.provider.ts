import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { ApiResponse } from '../core/api-response';
import type { Shape } from '../core/door';
import { path } from '../core/helpers/path';
import { once } from './once';

/** A promotion of the operator. */
export interface EventRecord {
  eventID: string | number;
  /** Which kind of page shows it. */
  eventType: string;
  /** The address of its picture in the list. */
  eventIcon: string;
  eventName: string;
  /** Server HTML. */
  appContents: string;
  /** 1: the member has had its reward. */
  receiveStatus?: number;
  /** 1: the member may have its reward. */
  enableStatus?: number;
}

export const eventShape: Shape<EventRecord> = {
  eventID: true,
  eventType: '',
  eventIcon: '',
  eventName: '',
  appContents: '',
  receiveStatus: Number,
  enableStatus: Number,
};

export interface CheckinStatus {
  isCheckin: boolean;
  canCheckin: boolean;
  /** Days in a row. */
  checkinCount?: string | number | null;
  /** So many of them open the draw. */
  totalCheckinCount: string | number;
  /** What was bet today, in yuan. */
  betAmount?: string | number | null;
  /** Missing for those who never checked in. */
  lastCheckinTime?: string;
}

@Injectable({ providedIn: 'root' })
export class EventProvider {
  private readonly http = inject(HttpClient);

  readonly getEventHist = () => this.http.get<ApiResponse>('app/event/hist');
  readonly getEventStaticHist = () => this.http.get<ApiResponse<EventRecord[]>>('app/event/static/list');
  readonly getEvent = (eventID: EventRecord['eventID']) => this.http.get<ApiResponse<EventRecord>>(path`app/event/static/${eventID}`);
  readonly doCheckin = () => this.http.get<ApiResponse>('app/event/checkin', once);
  /** The relief in yuan; nothing or 0 when nothing was won. */
  readonly doCheckinDraw = () => this.http.put<ApiResponse<string | number | null>>('app/event/checkin/draw', null);
  readonly getEventCheckinStatus = () => this.http.get<ApiResponse<CheckinStatus>>('app/event/checkin/status');
  readonly doReceive = (eventID: EventRecord['eventID']) => this.http.put<ApiResponse>(path`app/event/receive/${eventID}`, null);
}
