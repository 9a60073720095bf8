/*
 * Checks that a retry asks for no more than what is missing. `BettingPlays` runs on the real
 * reducers, with a fixed lottery and a loading indicator that does nothing. The chip plays arrive,
 * the official ones don't, and the actions of the second try are then recorded.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { UtilProvider } from '../../../core/util.provider';
import { GameMode, LotteryGroup } from '../../../services/lottery.provider';
import { FdGameActions } from '../../../store/fd-game/actions';
import { fdGameReducer } from '../../../store/fd-game/reducer';
import { GameActions } from '../../../store/game/actions';
import { gameReducer } from '../../../store/game/reducer';
import { LotteryActions } from '../../../store/lottery/actions';
import { lotteryReducer } from '../../../store/lottery/reducer';
import { GameLottery } from '../game-lottery';
import { BettingPlays, CHIPS } from './betting-plays';

it('a second try asks only for the plays that are missing, and stays with those that are shown', () => {
  const lottery = { lotteryID: 'cqssc', lotteryGroupID: 'ssc' };
  TestBed.configureTestingModule({
    providers: [
      BettingPlays,
      provideStore({ game: gameReducer, fdGame: fdGameReducer, lottery: lotteryReducer }),
      provideEffects(),
      { provide: GameLottery, useValue: { current: signal(lottery) } },
      { provide: UtilProvider, useValue: { startLoading: () => () => undefined } },
    ],
  });
  const store = TestBed.inject(Store);
  const lotteries = [{ ...lottery, enableStatus: 1, gameMode: GameMode.ALL }];
  store.dispatch(LotteryActions.LoadSuccess([{ lotteryGroupID: 'ssc', lotteries }] as LotteryGroup[]));
  const plays = TestBed.inject(BettingPlays);
  plays.load();
  const config = { lotteryName: '', isDragMode: 1, games: {} };
  store.dispatch(
    FdGameActions.LoadSuccess({ activate: true, lottery, config, myGameIDs: [], activeGameID: 'sscdwd', betAmount: 0, chips: [] }),
  );
  // Stands for the member's own choice: the first try had set `OFFICIAL`, and the second must not
  // put that back.
  plays.type.set(CHIPS);
  const seen: Action[] = [];
  // Subscribed only now, so the actions of the first try and the arrival of the chip plays aren't
  // among those seen.
  TestBed.inject(Actions).subscribe((action) => seen.push(action));
  plays.loadAgain();
  // The mode `ALL` needs both kinds of play. As the chips' config is there, no
  // `FdGameActions.Load` may follow.
  expect([seen, plays.type()]).toEqual([[LotteryActions.TryLoad(), GameActions.Load(lottery)], CHIPS]);
});
