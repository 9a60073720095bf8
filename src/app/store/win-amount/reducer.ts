import { createReducer, on } from '@ngrx/store';
import { HomeActions } from '../home/actions';

export interface WinAmountState {
  /** How many winners are asked for. */
  size: number;
  list: unknown[];
}

const initial: WinAmountState = { size: 10, list: [] };

export const winAmountReducer = createReducer(
  initial,
  on(HomeActions.GetWinAmountSuccess, (state, { payload }) => ({ ...state, list: payload })),
);
