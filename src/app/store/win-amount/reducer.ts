import { createReducer, on } from '@ngrx/store';
import { HomeActions } from '../home/actions';

/** `size`: how many winners are asked for. */
const initial = { size: 10, list: [] as unknown[] };

export const winAmountReducer = createReducer(
  initial,
  on(HomeActions.GetWinAmountSuccess, (state, { payload }) => ({ ...state, list: payload })),
);
