/*
 * Keeps one loaded event, null before that and again after a login; a received reward sets its
 * receiveStatus to 1.
 */
import { createReducer, on } from '@ngrx/store';
import type { EventRecord } from '../../services/event.provider';
import { LoginActions } from '../login/actions';
import { EventBetActions } from './actions';

export const eventBetReducer = createReducer(
  null as EventRecord | null,
  on(LoginActions.LoginSuccess, () => null),
  on(EventBetActions.LoadSuccess, (_, { payload }) => payload),
  on(EventBetActions.ReceiveSuccess, (event) => event && { ...event, receiveStatus: 1 }),
);
