/*
 * Actions of the check-in and its draw: loading the status, checking in, drawing, and going back
 * to the initial status. The successes of check-in and draw carry no status themselves; a new one
 * arrives with LoadSuccess.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { CheckinStatus } from '../../services/event.provider';

export const EventSignDetailActions = {
  Load: createAction('[event-sign-detail] Load', payload()),
  LoadSuccess: createAction('[event-sign-detail] Load Success', payload<CheckinStatus>()),
  EventCheckin: createAction('[event-sign-detail] Event Checkin', payload()),
  EventCheckinSuccess: createAction('[event-sign-detail] Event Checkin Success', payload()),
  EventCheckinDraw: createAction('[event-sign-detail] Event Checkin Draw', payload()),
  /** With what the member is told. */
  EventCheckinDrawSuccess: createAction('[event-sign-detail] Event Checkin Draw Success', payload<string>()),
  RevertPage: createAction('[event-sign-detail] Revert Page', payload()),
};
