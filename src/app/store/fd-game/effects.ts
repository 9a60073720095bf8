/*
 * Runs betting with chips, from opening a lottery to sending the order. Load reads what the device
 * remembers and leads, at once or after a request, to LoadSuccess; from this follows the prize
 * mode, and from the mode the keyboards, each step started by the action of the one before. Clicks
 * and orders work on the `fdGame` slice, read through signals when the action comes. CreateOrder
 * turns the selection into SendOrder, and a refusal of that loads the odds again.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { from, map, mergeMap, pairwise, startWith, switchMap, takeUntil } from 'rxjs';
import { AppActions, atTop, showError, showPrompt, showSuccess } from '../../core/app-actions';
import { FD_GAME_INDEX_EVENT } from '../../core/app-events';
import { minutes } from '../../core/clock';
import { CHIPS_KEY, FD_BET_AMOUNT_KEY } from '../../core/constants';
import { sameCode } from '../../core/helpers/numbers';
import { GLANCE, READING, ToRead } from '../../core/to-read';
import { getFdGameCatalog } from '../../rules/chip/catalog';
import { getSelectedFdItems } from '../../rules/chip/count';
import type { FdKeyboardGroup, FdKeyboardItem, FdPlayQuery } from '../../rules/chip/fd-game';
import { buildFdKeyboards } from '../../rules/chip/keyboards';
import { getFdModeBounds } from '../../rules/chip/prize-mode';
import { familyOf } from '../../rules/families';
import { CreditLotteryConfig, LotteryProvider, creditConfigShape } from '../../services/lottery.provider';
import { OrderProvider } from '../../services/order.provider';
import { bet } from '../betting/bet';
import { OpenedLottery, addPlay, isShown, keepPlayShown, openingPlays, savePlays } from '../betting/chosen-plays';
import { ComingIssue } from '../betting/coming-issue';
import { PlaysMemory, chipKeys } from '../betting/plays-memory';
import { follow } from '../follow';
import { lotteryClosed } from '../lottery/actions';
import { animalOfYear, animalToldBy, isOfAnotherYear } from '../master/mark-six';
import { quickAmounts } from '../master/option-tables';
import { ofTriggers, read, sessionEnds, unnoticed } from '../request';
import { getFdGameState } from '../slices';
import { Chip, FdGameActions, fdPlayActions } from './actions';
import { toCreditOrders } from './credit-orders';
import type { FdGameState } from './reducer';
import { getFdBetCount, getFdTotalBetAmount } from './selectors';

const NO_STAKE = '请先设置当前筹码！';

/** What is remembered of chip play on a lottery. */
type Remembered = Omit<ReturnType<typeof FdGameActions.LoadApi>['payload'], 'lottery'>;

/** Betting with chips on odds: the twin of official play. A fault of the one is mostly one of the other, too. */
@Injectable()
export class FdGameEffects {
  private readonly actions = inject(Actions);
  private readonly comingIssue = inject(ComingIssue);
  private readonly lotteryProvider = inject(LotteryProvider);
  private readonly orderProvider = inject(OrderProvider);
  private readonly memory = inject(PlaysMemory);
  private readonly store = inject(Store);
  private readonly toRead = inject(ToRead);
  private readonly fdGame = this.store.selectSignal(getFdGameState);
  private readonly betCount = this.store.selectSignal(getFdBetCount);
  private readonly totalBetAmount = this.store.selectSignal(getFdTotalBetAmount);

  /**
   * A remembered config of the current year opens the play at once, while LoadApiRef renews the
   * memory behind it; without one, the play waits for LoadApi. A newer Load drops the reading of
   * the former, and so does leaving the page or the session, so a late result can't open a lottery
   * that was left.
   */
  readonly load$ = createEffect(() =>
    this.actions.pipe(
      ofType(FdGameActions.Load),
      switchMap(({ payload: lottery }) =>
        from(this.remembered(lottery.lotteryID)).pipe(
          takeUntil(this.actions.pipe(ofTriggers([FdGameActions.RestPage, ...sessionEnds]))),
          mergeMap(({ config, ...remembered }): Action[] =>
            config && !isOfAnotherYear(config)
              ? [FdGameActions.LoadApiRef(lottery.lotteryID), this.handleConfig(config, lottery, remembered)]
              : [FdGameActions.LoadApi({ lottery, ...remembered })],
          ),
        ),
      ),
    ),
  );

  readonly loadApi$ = createEffect(
    read({
      on: FdGameActions.LoadApi,
      call: ({ payload }) => this.lotteryProvider.getDfLotteryConfig(payload.lottery.lotteryID),
      expects: creditConfigShape,
      done: (config, { payload: { lottery, ...remembered } }) => {
        // Kept before the checks below, so the memory is renewed even when the screen stays as it
        // is.
        this.memory.keep(chipKeys, lottery.lotteryID, config);
        const shown = this.fdGame();
        if (isShown(config, lottery, shown)) return [];
        // RenewSuccess is for the same lottery with the same animals, where the selection keeps
        // its meaning. Otherwise the play is opened anew.
        const isOpen = sameCode(lottery.lotteryID, shown.lottery?.lotteryID);
        const stays = isOpen && animalToldBy(config) === animalToldBy(shown.config);
        // If the lottery is open already, the amount, chips and plays are taken from the state,
        // since they may have changed after the request was sent.
        if (!stays) return this.handleConfig(config, lottery, isOpen ? this.chosen() : remembered);
        this.toRead.changed('stake', READING);
        return FdGameActions.RenewSuccess(config);
      },
      refused: lotteryClosed,
      fills: 'fdGame',
      ends: [FdGameActions.Load, FdGameActions.RestPage],
      // The page shows its own until all that it opens with has come.
      overlay: false,
      timeout: false,
    }),
  );

  readonly loadApiRef$ = createEffect(
    read({
      ...unnoticed,
      on: FdGameActions.LoadApiRef,
      call: ({ payload }) => this.lotteryProvider.getDfLotteryConfig(payload),
      expects: creditConfigShape,
      // The answer goes into the memory alone, where the next Load finds it; the odds shown are
      // left untouched.
      done: (config, { payload }) => {
        this.memory.keep(chipKeys, payload, config);
        return AppActions.NoneAction(null);
      },
    }),
  );

  /**
   * What an animal stands for changes with the lunar year, also while the odds are shown: what was chosen before midnight
   * has gone then. A phone whose clock is fast asks too early, and so again.
   */
  readonly loadNewYear$ = createEffect(() =>
    minutes.pipe(
      startWith(null),
      map(() => animalOfYear()),
      pairwise(),
      mergeMap(([before, animal]) => {
        // Read at each tick, so this is the lottery open now, not the one open when the effect
        // started.
        const { lottery, config } = this.fdGame();
        if (!lottery) return [];
        const isFormer = isOfAnotherYear(config);
        // The animal hasn't changed since the last tick, but the config is of another year: the
        // odds are asked for again each minute until one that fits has come.
        if (before === animal) return isFormer ? this.oddsAnew() : [];
        // Animals are also picked as sets of numbers, where the odds needn't name any.
        const { quickPlay } = familyOf(lottery.lotteryGroupID, lottery.lotteryID);
        // At the change itself a full Load is dispatched, which opens the play anew and so drops
        // the selection. oddsAnew above goes to the server without a look at the memory.
        return isFormer || (quickPlay && !animalToldBy(config)) ? [FdGameActions.Load(lottery)] : [];
      }),
    ),
  );

  readonly loadMode$ = createEffect(
    follow([FdGameActions.LoadSuccess, FdGameActions.UpdateFdGameIDSuccess, FdGameActions.RenewSuccess], ({ type }) => {
      // Effects run after the reducers, so the play or config of this action is in the state
      // already, whereas mode and maxMode are still those set before.
      const { mode, maxMode: highest } = this.fdGame();
      const bounds = getFdModeBounds(playQuery(this.fdGame()));
      // Without bounds there is no mode to build keyboards for, and the chain ends in
      // LoadKeyboardError.
      if (!bounds) return FdGameActions.LoadKeyboardError();
      const { minMode, maxMode } = bounds;
      // On renewal a mode below the former top stays if it still fits; one that stood at the top
      // moves to the new top. With a former range of 1800 to 1950 and a new top of 1960, 1900
      // stays, and 1950 becomes 1960. Another play or a new opening starts at the top.
      const stays = type === FdGameActions.RenewSuccess.type && mode! >= minMode && mode! < Math.min(highest!, maxMode);
      return FdGameActions.LoadModeSuccess({ mode: stays ? mode! : maxMode, maxMode, minMode });
    }),
  );

  /** What is still selected stays so. */
  readonly loadKeyboards$ = createEffect(
    follow(FdGameActions.LoadModeSuccess, ({ payload: { mode } }) => {
      // Taken before LoadKeyboardSuccess is dispatched, while the state still has the former
      // keyboards.
      const before = getSelectedFdItems(this.fdGame());
      const again = (item: FdKeyboardItem) => {
        // Both codes have to match, as an odds code alone needn't be unique across games. The item
        // itself is the new one, with its new odds; just the selection and the stake are carried
        // over.
        const same = before.find(({ gameID, oddsCode }) => gameID === item.gameID && oddsCode === item.oddsCode);
        return same ? { ...item, status: true, betAmount: same.betAmount } : item;
      };
      const groups = buildFdKeyboards({ ...playQuery(this.fdGame()), mode });
      return FdGameActions.LoadKeyboardSuccess(groups.map((group) => ({ ...group, keyboards: group.keyboards.map(again) })));
    }),
  );

  /**
   * An amount of null or 0 counts as not set, and the click then changes nothing but shows the
   * error.
   */
  readonly clickKeyboard$ = createEffect(
    follow(FdGameActions.ClickClickKeyboard, ({ payload }) =>
      this.fdGame().betAmount ? FdGameActions.ToggleClickKeyboard(payload) : showError(NO_STAKE),
    ),
  );

  readonly selectKeyboardByNums$ = createEffect(
    follow(FdGameActions.SelectKeyboardByNums, ({ payload: { index, nums } }) => {
      // The index is the position of the keyboard within the play; the others are passed on as
      // they are. The amount may be null here, so items can end up selected without a stake, which
      // is dealt with on ordering.
      const { keyboards, betAmount } = this.fdGame();
      return FdGameActions.LoadKeyboardSuccess(
        keyboards.map((group, position) => (position === index ? selected(group, nums, betAmount) : group)),
      );
    }),
  );

  /**
   * These three share their logic through chosen-plays: fdPlayActions tells it which actions
   * belong to chip play, and the signal gives it the current state.
   */
  readonly addGames$ = createEffect(addPlay(fdPlayActions, this.fdGame));
  readonly updateMyFdGames$ = createEffect(keepPlayShown(fdPlayActions, this.fdGame, FD_GAME_INDEX_EVENT));
  readonly saveMyGameIDs$ = createEffect(savePlays(fdPlayActions, this.fdGame, chipKeys));

  readonly createOrders$ = createEffect(follow(FdGameActions.CreateOrder, () => this.order()));

  readonly sendOrders$ = createEffect(
    bet({
      on: FdGameActions.SendOrder,
      // The receipt carries the lottery and the issue number, so it also says which issue the bet
      // is for.
      issue: ({ receipt }) => receipt,
      call: ({ orders }) => this.orderProvider.getCredit(orders),
      // The receipt was made along with the orders, so the success screen shows what was sent,
      // even if the selection has changed since.
      done: (redPacketAmount, { receipt }) => FdGameActions.CreateOrderSuccess({ redPacketAmount, ...receipt }),
      refused: (message) => [...this.oddsAnew(), showPrompt(message)],
    }),
  );

  readonly createSuccess$ = createEffect(follow(FdGameActions.CreateOrderSuccess, () => atTop(showSuccess('投注成功'))));

  /**
   * Reads the three memories side by side, as none depends on another. What is missing is filled
   * in here, except for config and plays: null tells load$ to ask the server, and leaves the
   * choice of plays to handleConfig.
   */
  private async remembered(lotteryID: string): Promise<Remembered & { config: CreditLotteryConfig | null }> {
    const [{ config, chosen }, betAmount, chips] = await Promise.all([
      this.memory.read<CreditLotteryConfig['games'][string]>(chipKeys, lotteryID),
      this.memory.value<number>(FD_BET_AMOUNT_KEY),
      this.memory.value<Chip[]>(CHIPS_KEY),
    ]);
    return { config, myGameIDs: chosen, betAmount: betAmount ?? 0, chips: chips ?? quickAmounts };
  }

  private handleConfig(config: CreditLotteryConfig, lottery: OpenedLottery, { myGameIDs, ...remembered }: Remembered): Action {
    // A config without games leaves nothing to bet on, so the lottery is treated as closed.
    if (Object.keys(config.games).length === 0) return lotteryClosed();
    // The plays on offer come from the catalog of the lottery group, not from the games in the
    // config.
    const offered = getFdGameCatalog(lottery.lotteryGroupID).map(({ value }) => value);
    const plays = openingPlays(offered, myGameIDs, this.memory.last(chipKeys, lottery.lotteryID), offered[0]);
    // myGameIDs was taken out of `remembered` in the parameters, so the last spread can't put the
    // remembered list, which may be null, over the one worked out here.
    return FdGameActions.LoadSuccess({ activate: true, lottery, config, ...plays, ...remembered });
  }

  /**
   * Gives SendOrder when all is in place. Otherwise it gives nothing, an error message, or
   * keyboards with the missing stakes filled in, and no order is sent with this tap.
   */
  private order(): Action | [] {
    const { lottery, config } = this.fdGame();
    // The button may be tapped once more before it is grey.
    if (!lottery || !this.betCount()) return [];
    const issueNO = this.comingIssue.toBetOn(lottery.lotteryID);
    // Without an issue to bet on, no order is made.
    if (!issueNO) return [];
    const orders = toCreditOrders(this.fdGame(), { lotteryID: lottery.lotteryID, issueNO });
    // Quick picks are selected without an amount, too. One that was set since is shown first, and sent with the next tap.
    if (orders.some(({ betAmount }) => !betAmount)) return this.fdGame().betAmount ? this.staked() : showError(NO_STAKE);
    // The total is read now, together with the orders, so that both describe the same selection.
    const receipt = { ...lottery, lotteryName: config?.lotteryName ?? '', issueNO, totalBetAmount: this.totalBetAmount() };
    return FdGameActions.SendOrder({ orders, receipt });
  }

  /** The member's prize mode, or the odds, may have changed since they were loaded. */
  private oddsAnew(): Action[] {
    // Leads straight to LoadApi, since going through Load could bring back the remembered odds
    // first. What is chosen goes along, and without an open lottery there is nothing to ask for.
    const { lottery } = this.fdGame();
    return lottery ? [FdGameActions.LoadApi({ lottery, ...this.chosen() })] : [];
  }

  /**
   * Takes from the state what the memory gives at opening, in the same form: an amount that is
   * null becomes 0.
   */
  private chosen(): Remembered {
    const { myGameIDs, betAmount, chips } = this.fdGame();
    return { myGameIDs, betAmount: betAmount ?? 0, chips };
  }

  /** Whatever is selected without a stake gets the chip amount. */
  private staked(): Action {
    this.toRead.changed('stake', GLANCE);
    // With a chip amount of 20, a selected item without a stake gets 20, one that has 10 keeps it,
    // and unselected items stay without.
    const { keyboards, betAmount } = this.fdGame();
    return FdGameActions.LoadKeyboardSuccess(
      keyboards.map((group) => ({
        ...group,
        keyboards: group.keyboards.map((item) => (item.status && !item.betAmount ? { ...item, betAmount } : item)),
      })),
    );
  }
}

/** What the rules want to know of the play that is shown. */
function playQuery({ config, lottery, activeGameID, minMode }: FdGameState): FdPlayQuery {
  // A game's own minMode counts if it has one; if it is 0 or missing, the one in the state is
  // used, and 0 if that is null. So 0 in the game and 1800 in the state give 1800.
  const games = Object.entries(config?.games ?? {}).map(([gameID, game]) => ({
    ...game,
    gameID,
    minMode: game.minMode || (minMode ?? 0),
  }));
  return { games, lotteryGroupID: lottery?.lotteryGroupID ?? '', gameID: activeGameID };
}

/** Only the items with these codes; numbers may be written in either way, 1 or "01". */
function selected(group: FdKeyboardGroup, nums: readonly (string | number)[], stake: number | null): FdKeyboardGroup {
  const keyboards = group.keyboards.map((item) => {
    // The number 1 and "1" both match "01" through the second comparison. A code that isn't
    // numeric can match by its text alone, since NaN equals nothing, not even NaN.
    const status = nums.some((num) => String(num) === item.oddsCode || Number(num) === Number(item.oddsCode));
    // Items left out lose their stake, and those picked get the current amount, even if they had
    // another one before.
    return { ...item, status, betAmount: status ? stake : null };
  });
  return { ...group, keyboards };
}
