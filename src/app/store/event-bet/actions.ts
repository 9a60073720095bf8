import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { EventRecord } from '../../services/event.provider';

/** Receiving an event's reward. No page offers it yet. */
export const EventBetActions = {
  Load: createAction('[event-bet] Load', payload<EventRecord['eventID']>()),
  LoadSuccess: createAction('[event-bet] Load Success', payload<EventRecord>()),
  CheckReceive: createAction('[event-bet] Check Receive', payload()),
  Receive: createAction('[event-bet] Receive', payload()),
  /** With what the member is told. */
  ReceiveSuccess: createAction('[event-bet] Receive Success', payload<string>()),
};
