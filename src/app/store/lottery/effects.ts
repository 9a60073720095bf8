import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, finalize, from, map, switchMap, takeUntil } from 'rxjs';
import { AppActions } from '../../core/app-actions';
import { AppEvents, LOBBY_REFRESHER_EVENT } from '../../core/app-events';
import { HTTP_TIMEOUT } from '../../core/constants';
import { platformReady } from '../../device/phone';
import { LotteryProvider, lotteryGroupsShape } from '../../services/lottery.provider';
import { AddOrderHistActions } from '../add-order-hist/actions';
import { follow, perform } from '../follow';
import { GameLobbyActions } from '../game-lobby/actions';
import { getSession } from '../login/selectors';
import { NewGameLobbyActions } from '../new-game-lobby/actions';
import { OrderHistActions } from '../order-hist/actions';
import { read, unnoticed } from '../request';
import { TeamAddOrderHistActions } from '../team-add-order-hist/actions';
import { TeamOrderHistActions } from '../team-order-hist/actions';
import { TransferAccountsActions } from '../transfer-accounts/actions';
import { LotteryActions } from './actions';
import { getLotteryMyLotteryIds, getLotteryOptions } from './selectors';

const unique = (ids: readonly string[]) => [...new Set(ids)];

/** What the member has chosen isn't replaced by what was to be shown before. */
const choices = [LotteryActions.ToggleLottery, LotteryActions.SaveMyLottery] as const;

@Injectable()
export class LotteryEffects {
  private readonly actions = inject(Actions);
  private readonly events = inject(AppEvents);
  private readonly lotteryProvider = inject(LotteryProvider);
  private readonly store = inject(Store);
  private readonly options = this.store.selectSignal(getLotteryOptions);
  private readonly chosen = this.store.selectSignal(getLotteryMyLotteryIds);
  /** When the catalogue was asked for that is on its way. */
  private askedAt = 0;

  readonly watchToken$ = createEffect(() =>
    platformReady().pipe(
      switchMap(() => this.store.select(getSession)),
      // For the token of the start, the first page may have asked already. A later one needs a request of its own.
      filter((token, index) => !!token && !(index === 0 && this.isAwaited())),
      map(() => LotteryActions.Load()),
    ),
  );

  readonly tryLoadLottery$ = createEffect(
    follow(
      [LotteryActions.TryLoad, OrderHistActions.Load, AddOrderHistActions.Load, TeamOrderHistActions.Load, TeamAddOrderHistActions.Load],
      () => {
        if (this.hasCatalogue() || this.isAwaited()) return AppActions.NoneAction(null);
        // From now on: the next one may come before this one's request has begun.
        this.askedAt = Date.now();
        return LotteryActions.Load();
      },
    ),
  );

  /** An account on an outside platform opens its games, wherever it was opened. Asked for again, they don't announce it once more. */
  readonly reload$ = createEffect(
    follow([TransferAccountsActions.OpenGameSuccess, NewGameLobbyActions.OpenGameSuccess, GameLobbyActions.OpenGameSuccess], () =>
      LotteryActions.Load(),
    ),
  );

  readonly loadLottery$ = createEffect(
    read({
      on: LotteryActions.Load,
      fills: 'lottery',
      choices: true,
      call: () => {
        this.askedAt = Date.now();
        return this.lotteryProvider.getLotteryList();
      },
      finally: () => (this.askedAt = 0),
      expects: lotteryGroupsShape,
      done: (groups) => LotteryActions.LoadSuccess(groups),
      refused: () => AppActions.NoneAction(null),
      overlay: false,
      timeout: false,
    }),
  );

  readonly refLottery$ = createEffect(
    read({
      on: LotteryActions.Refresher,
      fills: 'lottery',
      call: () => this.lotteryProvider.refLotteryList().pipe(finalize(() => this.events.publish(LOBBY_REFRESHER_EVENT, undefined))),
      expects: lotteryGroupsShape,
      done: (groups) => LotteryActions.LoadSuccess(groups),
      overlay: false,
    }),
  );

  readonly loadMyLottery$ = createEffect(() =>
    this.actions.pipe(
      ofType(LotteryActions.LoadSuccess),
      switchMap(() => from(this.lotteryProvider.getMyLotteryList()).pipe(takeUntil(this.actions.pipe(ofType(...choices))))),
      map((ids) => (ids?.length ? LotteryActions.LoadMyLotterySuccess(unique(ids)) : LotteryActions.LoadFavLotteryIds())),
    ),
  );

  readonly loadFavLotteryIds$ = createEffect(
    read({
      ...unnoticed,
      on: LotteryActions.LoadFavLotteryIds,
      fills: 'favourites',
      call: () => this.lotteryProvider.getFavList(),
      expects: 'list',
      done: (ids) => (ids.length ? LotteryActions.LoadMyLotterySuccess(unique(ids)) : AppActions.NoneAction(null)),
      ends: [LotteryActions.ToggleLottery],
    }),
  );

  readonly saveMyLottery$ = createEffect(
    perform(LotteryActions.SaveMyLottery, () => {
      // Without a catalogue nobody can have chosen: the stored choice stays.
      if (!this.hasCatalogue() && this.chosen().length === 0) return;
      void this.lotteryProvider.saveMyLotteryList(this.chosen()).catch(() => undefined);
    }),
  );

  private hasCatalogue(): boolean {
    return this.options().length > 1;
  }

  /** To ask again would only begin anew, unless the answer got lost. */
  private isAwaited(): boolean {
    return Date.now() - this.askedAt < HTTP_TIMEOUT;
  }
}
