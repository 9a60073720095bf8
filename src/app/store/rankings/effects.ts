/*
 * Fetches the two ranking boards independently of each other. A load action leads to a provider
 * call, and its answer goes to the reducer as the matching success action. A refused request
 * dispatches LoadFailAndPop instead, so the board in the store stays as it was.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { AppActions } from '../../core/app-actions';
import { OrderProvider } from '../../services/order.provider';
import { read } from '../request';
import { RankingActions } from './actions';

@Injectable()
export class RankingEffects {
  private readonly orderProvider = inject(OrderProvider);

  /**
   * Asking for a record keeps an answer without one, such as null, from being stored as a board.
   */
  readonly loadBet$ = createEffect(
    read({
      on: RankingActions.LoadBet,
      call: () => this.orderProvider.getBetRealtime(),
      done: (board) => RankingActions.LoadBetSuccess(board),
      expects: 'record',
      refused: () => AppActions.LoadFailAndPop(),
    }),
  );

  readonly loadBonus$ = createEffect(
    read({
      on: RankingActions.LoadBonus,
      call: () => this.orderProvider.getBonusRealtime(),
      done: (board) => RankingActions.LoadBonusSuccess(board),
      expects: 'record',
      refused: () => AppActions.LoadFailAndPop(),
    }),
  );
}
