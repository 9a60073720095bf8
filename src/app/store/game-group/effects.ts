import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { AppActions } from '../../core/app-actions';
import { LotteryProvider, gameGroupsShape } from '../../services/lottery.provider';
import { GameActions } from '../game/actions';
import { request } from '../request';
import { GameGroupActions } from './actions';

@Injectable()
export class GameGroupEffects {
  private readonly lotteryProvider = inject(LotteryProvider);

  readonly load$ = createEffect(
    request({
      on: GameActions.LoadSuccess,
      call: ({ payload }) => this.lotteryProvider.getGameGroupList(payload.lottery.lotteryID),
      expects: gameGroupsShape,
      done: (groups) => GameGroupActions.LoadSuccess(groups),
      refused: () => AppActions.LoadFailAndPop('该彩种维护中，请稍候再试！'),
      network: 'skip',
      overlay: false,
      timeout: false,
      ends: [GameActions.RestPage],
    }),
  );
}
