import { createAction } from '@ngrx/store';
import type { RankingBoard } from '../../services/order.provider';
import { payload } from '../payload';

export const RankingActions = {
  LoadBetSuccess: createAction('[ranking] Load Bet Success', payload<RankingBoard>()),
  LoadBonusSuccess: createAction('[ranking] Load Bonus Success', payload<RankingBoard>()),
};
