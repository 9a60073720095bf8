/*
 * Pairs a request with a result for each of two ranking boards, bets and bonuses. Both results
 * carry a RankingBoard, so the action type alone tells them apart.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { RankingBoard } from '../../services/order.provider';

export const RankingActions = {
  LoadBet: createAction('[ranking] Load Bet', payload()),
  LoadBonus: createAction('[ranking] Load Bonus', payload()),
  LoadBetSuccess: createAction('[ranking] Load Bet Success', payload<RankingBoard>()),
  LoadBonusSuccess: createAction('[ranking] Load Bonus Success', payload<RankingBoard>()),
};
