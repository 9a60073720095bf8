/*
 * Stores the bet board and the bonus board side by side; the arrival of one leaves the other
 * untouched.
 */
import { createReducer, on } from '@ngrx/store';
import type { RankingBoard } from '../../services/order.provider';
import { RankingActions } from './actions';

/**
 * Both boards start as this same object, so it must not be mutated.
 */
const empty: RankingBoard = { status: 1, startTime: null, endTime: null, myRanking: null, rankings: [] };

export const rankingsReducer = createReducer(
  { bonusRanking: empty, betRanking: empty },
  on(RankingActions.LoadBetSuccess, (state, { payload }) => ({ ...state, betRanking: payload })),
  on(RankingActions.LoadBonusSuccess, (state, { payload }) => ({ ...state, bonusRanking: payload })),
);
