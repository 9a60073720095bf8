/*
 * Holds the loaded events; a load replaces the whole list, and a login empties it.
 */
import { createReducer, on } from '@ngrx/store';
import type { EventRecord } from '../../services/event.provider';
import { LoginActions } from '../login/actions';
import { EventListActions } from './actions';

export const eventListReducer = createReducer(
  [] as EventRecord[],
  on(LoginActions.LoginSuccess, () => []),
  on(EventListActions.LoadSuccess, (_, { payload }) => payload),
);
