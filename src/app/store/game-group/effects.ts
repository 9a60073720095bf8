/*
 * Turns a loaded game page into a request for the play groups of its lottery, and the answer into
 * the stored groups. The read names the next game load and the leaving of the page as its ends, so
 * a late refusal can't close a page that has nothing to do with it.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { LotteryProvider, gameGroupsShape } from '../../services/lottery.provider';
import { GameActions } from '../game/actions';
import { follow } from '../follow';
import { lotteryClosed } from '../lottery/actions';
import { read } from '../request';
import { GameGroupActions } from './actions';

@Injectable()
export class GameGroupEffects {
  private readonly lotteryProvider = inject(LotteryProvider);

  readonly loadByGame$ = createEffect(follow(GameActions.LoadSuccess, ({ payload }) => GameGroupActions.Load(payload.lottery.lotteryID)));

  readonly load$ = createEffect(
    read({
      on: GameGroupActions.Load,
      fills: 'gameGroup',
      call: ({ payload }) => this.lotteryProvider.getGameGroupList(payload),
      expects: gameGroupsShape,
      done: (groups) => GameGroupActions.LoadSuccess(groups),
      refused: lotteryClosed,
      network: 'skip',
      overlay: false,
      timeout: false,
      ends: [GameActions.Load, GameActions.RestPage],
    }),
  );
}
