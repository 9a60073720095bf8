/*
 * Keeps the event loaded last; it is null before the first load and after a login.
 */
import { createReducer, on } from '@ngrx/store';
import type { EventRecord } from '../../services/event.provider';
import { LoginActions } from '../login/actions';
import { EventStaticActions } from './actions';

export const eventStaticReducer = createReducer(
  null as EventRecord | null,
  on(LoginActions.LoginSuccess, () => null),
  on(EventStaticActions.LoadSuccess, (_, { payload }) => payload),
);
