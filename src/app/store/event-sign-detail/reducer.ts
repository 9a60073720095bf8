/*
 * Keeps the check-in status, which starts from a fixed default and returns to it on login or
 * RevertPage.
 */
import { createReducer, on } from '@ngrx/store';
import type { CheckinStatus } from '../../services/event.provider';
import { LoginActions } from '../login/actions';
import { EventSignDetailActions } from './actions';

/**
 * A loaded status replaces this one whole, so a field missing from the answer doesn't fall back to
 * its value here.
 */
export const noCheckinStatus: CheckinStatus = {
  isCheckin: false,
  canCheckin: false,
  totalCheckinCount: '7',
  checkinCount: '0',
  betAmount: '0',
};

export const eventSignDetailReducer = createReducer(
  noCheckinStatus,
  on(LoginActions.LoginSuccess, EventSignDetailActions.RevertPage, () => noCheckinStatus),
  on(EventSignDetailActions.LoadSuccess, (_, { payload }) => payload),
);
