/*
 * Actions that ask for the events and carry the loaded list to the reducer.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { EventRecord } from '../../services/event.provider';

export const EventListActions = {
  Load: createAction('[event-list] Load', payload()),
  LoadSuccess: createAction('[event-list] Load Success', payload<EventRecord[]>()),
};
