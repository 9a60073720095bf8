import { createReducer, on } from '@ngrx/store';
import { DiscoverActions } from './actions';

export const NO_JACKPOT = '00,000,000,000';

export interface DiscoverState {
  amount: string;
}

export const discoverReducer = createReducer<DiscoverState>(
  { amount: NO_JACKPOT },
  on(DiscoverActions.LoadSuccess, (state, { payload }) => ({ ...state, amount: payload })),
);
