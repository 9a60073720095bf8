/*
 * Actions that ask for one event by its ID and carry the loaded event.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { EventRecord } from '../../services/event.provider';

export const EventStaticActions = {
  Load: createAction('[event-static] Load', payload<EventRecord['eventID']>()),
  LoadSuccess: createAction('[event-static] Load Success', payload<EventRecord>()),
};
