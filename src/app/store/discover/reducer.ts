/*
 * Keeps the jackpot's amount as text, with zeros until the first LoadSuccess.
 */
import { createReducer, on } from '@ngrx/store';
import { DiscoverActions } from './actions';

export const NO_JACKPOT = '00,000,000,000';

export const discoverReducer = createReducer(
  { amount: NO_JACKPOT },
  on(DiscoverActions.LoadSuccess, (state, { payload }) => ({ ...state, amount: payload })),
);
