/*
 * Has the plays of the page's lottery loaded and offers them as signals that stay empty while the
 * store still holds another lottery's. `load` and `loadAgain` both lead to `ask`, which starts the
 * loading indicator, waits for the list of lotteries and lets `loadPlays` dispatch the loads that
 * the lottery's mode calls for. The indicator goes when all of these have arrived, on a failure,
 * after `HTTP_TIMEOUT`, or when the page calls `stopWaiting`.
 */
import { DestroyRef, Injectable, computed, effect, inject, signal } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Subscription, first, merge, timer } from 'rxjs';
import { AppActions } from '../../../core/app-actions';
import { HTTP_TIMEOUT } from '../../../core/constants';
import { sameCode } from '../../../core/helpers/numbers';
import { UtilProvider } from '../../../core/util.provider';
import { hasFdCatalog } from '../../../rules/chip/catalog';
import { GameMode, Lottery } from '../../../services/lottery.provider';
import type { OpenedLottery } from '../../../store/betting/chosen-plays';
import { FdGameActions } from '../../../store/fd-game/actions';
import { emptyFdGame } from '../../../store/fd-game/reducer';
import { GameActions } from '../../../store/game/actions';
import { emptyGame } from '../../../store/game/reducer';
import { LotteryActions, lotteryClosed } from '../../../store/lottery/actions';
import * as selectors from '../../../store/selectors';
import { GameLottery } from '../game-lottery';

/**
 * Neither this nor `CHIPS` may become 0: `loadPlays` takes a falsy `type` to mean that none has
 * been chosen yet.
 */
export const OFFICIAL = 1;
export const CHIPS = 2;

/** The plays of the page's lottery: asks for them, and holds those of another one back until its own have come. */
@Injectable()
export class BettingPlays {
  private readonly actions = inject(Actions);
  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);

  readonly lottery = inject(GameLottery).current;
  /** The way that is shown, once the catalogue tells how the lottery is played. */
  readonly type = signal<typeof OFFICIAL | typeof CHIPS | undefined>(undefined);

  private readonly gameState = this.store.selectSignal(selectors.getGameState);
  private readonly fdGameState = this.store.selectSignal(selectors.getFdGameState);
  readonly game = computed(() => (this.isOwn(this.gameState()) ? this.gameState() : emptyGame(this.gameState())));
  readonly fdGame = computed(() => (this.isOwn(this.fdGameState()) ? this.fdGameState() : emptyFdGame(this.fdGameState())));
  /**
   * Undefined until both the config and the active play are there, which `haveArrived` and
   * `loadPlays` take as not loaded yet.
   */
  readonly gameConfig = computed(() => this.game().lotteryConfig?.games[this.game().activeGameID ?? '']);
  readonly playable = computed(() => (this.type() === OFFICIAL ? !!this.gameConfig() && this.game().success : this.fdGame().keyboardsOK));

  private readonly issueOnSale = this.store.selectSignal(selectors.getIssueOnSale);
  /** The issue to bet on. */
  readonly nextIssue = computed(() => this.issueOnSale()(this.lottery()?.lotteryID));

  private readonly lotteryGroups = this.store.selectSignal(selectors.getEnabledLotteryGroups);
  /**
   * Undefined while the list hasn't come, and also for a lottery that isn't enabled. `ask` tells
   * the two apart by waiting for a list that isn't empty.
   */
  private readonly listed = computed(() =>
    this.lotteryGroups()
      .flatMap(({ lotteries }) => lotteries)
      .find(({ lotteryID }) => sameCode(lotteryID, this.lottery()?.lotteryID)),
  );
  /** The lottery can be played in either way. */
  readonly both = computed(() => this.listed()?.gameMode === GameMode.ALL && hasFdCatalog(this.listed()!.lotteryGroupID));

  /** Of a lottery that has both, the member came for the chips. */
  chipsFirst = false;
  /** The lottery whose plays were last asked for: they may still be on their way. */
  private asked?: string;
  private search?: Subscription;
  private endLoading?: () => void;

  constructor() {
    effect(() => {
      if (this.haveArrived()) this.stopWaiting();
    });
    // Without this, a list that comes late would still make a destroyed page dispatch loads, and
    // the indicator could outlast it.
    inject(DestroyRef).onDestroy(() => {
      this.search?.unsubscribe();
      this.stopWaiting();
    });
  }

  load(): void {
    const lottery = this.lottery();
    // A repeated call for the lottery already asked for does nothing. On the first call `asked` is
    // undefined, so `switched` is false; when another lottery follows, it is true and `loadPlays`
    // starts afresh.
    if (lottery && !sameCode(this.asked, lottery.lotteryID)) this.ask(lottery, this.asked !== undefined);
  }

  /** The first try may have failed. */
  loadAgain(): void {
    const lottery = this.lottery();
    if (lottery && !this.haveArrived()) this.ask(lottery, false);
  }

  stopWaiting(): void {
    this.endLoading?.();
  }

  private isOwn({ lottery }: { lottery: OpenedLottery | null }): boolean {
    return sameCode(lottery?.lotteryID, this.lottery()?.lotteryID);
  }

  /** All that the lottery needs to be played is there. */
  private haveArrived(): boolean {
    const gameMode = this.listed()?.gameMode;
    const [official, chips] = [!!this.gameConfig(), !!this.fdGame().config];
    // A lottery that isn't listed counts as not arrived, since its mode, and so what it needs, is
    // unknown. With `ALL`, chips without the official plays still give false.
    if (gameMode === undefined) return false;
    return gameMode === GameMode.ALL ? official && chips : gameMode === GameMode.NORMAL ? official : chips;
  }

  private ask({ lotteryID }: OpenedLottery, switched: boolean): void {
    // Set before anything has come, so that a `load` in the meantime doesn't ask a second time.
    this.asked = lotteryID;
    // Comes before the dispatches, so that a failure that follows them at once is already listened
    // for.
    this.wait();
    this.store.dispatch(LotteryActions.TryLoad());
    // A search left open by the last try would load the plays a second time when the list comes.
    this.search?.unsubscribe();
    // With the list already in the store, `select` emits at once and the plays are asked for
    // within this call. `first` then ends the search, so a later refresh of the list loads no
    // plays.
    this.search = this.store
      .select(selectors.getEnabledLotteryGroups)
      .pipe(first((groups) => groups.length > 0))
      .subscribe(() => {
        const lottery = this.listed();
        if (lottery) this.loadPlays(lottery, switched);
        else this.store.dispatch(lotteryClosed());
      });
  }

  private loadPlays({ lotteryID, lotteryGroupID, gameMode }: Lottery, switched: boolean): void {
    const official = gameMode !== GameMode.CREDIT;
    const chips = gameMode !== GameMode.NORMAL;
    const chipsFirst = this.chipsFirst && this.both() && !switched;
    // A retry keeps the way that is already shown. On the first load a lottery with both gets
    // `OFFICIAL`, or `CHIPS` if the member came for them; after a switch it gets `OFFICIAL` in
    // either case. One without official play gets `CHIPS`.
    if (switched || !this.type()) this.type.set(official && !chipsFirst ? OFFICIAL : CHIPS);
    // No load follows for the kind of play that the new lottery lacks, so nothing would replace
    // what the last one left there. That side gets its own action instead.
    if (switched && !chips) this.store.dispatch(FdGameActions.RestPage());
    if (switched && !official) this.store.dispatch(GameActions.RestPage());
    // On a second try, what has come stays as it is.
    if (official && (switched || !this.gameConfig())) this.store.dispatch(GameActions.Load({ lotteryID, lotteryGroupID }));
    if (chips && (switched || !this.fdGame().config)) this.store.dispatch(FdGameActions.Load({ lotteryID, lotteryGroupID }));
  }

  /** Until all has arrived, or cannot be had. */
  private wait(): void {
    this.stopWaiting();
    const release = this.util.startLoading('read');
    const failed = this.actions.pipe(ofType(AppActions.HandleError, AppActions.ShowNoNetworkError, AppActions.LoadFailAndPop));
    // Whichever comes first ends the wait, but cancels no load: plays that arrive later are still
    // shown.
    const given = merge(timer(HTTP_TIMEOUT), failed)
      .pipe(first())
      .subscribe(() => this.stopWaiting());
    this.endLoading = () => {
      // The timer calls `stopWaiting`, which ends whatever wait is current. Left running, it would
      // cut short the wait for a later lottery.
      given.unsubscribe();
      release();
    };
  }
}
