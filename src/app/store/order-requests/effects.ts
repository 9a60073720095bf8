/*
 * Takes a bet from the selection on screen to the server, into the cart or to the chase page as a
 * chain of actions. CheckAddOrder has the selection checked, CheckSuccess has it packed into an
 * order, and the kind of bet picks the action that follows. Fast bets and a checked cart meet in
 * one placing effect, which leaves the sending to bet and turns the outcomes into actions. State
 * is read through signals at the moment of need, while a bet on its way travels in payloads, since
 * cart and issue may change before the answer.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { Observable, exhaustMap, finalize, map, takeUntil } from 'rxjs';
import { AppActions, atTop, showError, showPrompt, showSuccess } from '../../core/app-actions';
import { sameCode } from '../../core/helpers/numbers';
import { lzmaHex } from '../../core/helpers/lzma';
import { isPackedAtOnce, packed } from '../../core/helpers/packing';
import { strToHex } from '../../core/helpers/text';
import { UtilProvider } from '../../core/util.provider';
import { KeyboardType } from '../../rules/play-config';
import { OrderProvider, OrderRequest } from '../../services/order.provider';
import { bet } from '../betting/bet';
import type { OpenedLottery } from '../betting/chosen-plays';
import { ComingIssue } from '../betting/coming-issue';
import { follow, perform } from '../follow';
import { GameEffects } from '../game/effects';
import { getActiveGame, getActiveGameConfig } from '../game/selectors';
import { IssueInfoActions } from '../issue-info/actions';
import { getIssueInfoLottery, getIssueOnSale } from '../issue-info/selectors';
import { ofTriggers, sessionEnds } from '../request';
import { getGameState, getOrderRequestsState } from '../slices';
import { OrderRequestActions } from './actions';
import { OrderAddType } from './order-add-type';
import { getTotalBetAmount } from './selectors';
import { StoredCart } from './stored-cart';

const INVALID = '无效投注，请确认！';

/** The way of official bets: from the selection into the cart, and from there to the server or into a chase. */
@Injectable()
export class OrderRequestEffects {
  private readonly actions = inject(Actions);
  private readonly comingIssue = inject(ComingIssue);
  private readonly gameEffect = inject(GameEffects);
  private readonly orderProvider = inject(OrderProvider);
  private readonly cart = inject(StoredCart);
  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);
  private readonly game = this.store.selectSignal(getGameState);
  private readonly activeGame = this.store.selectSignal(getActiveGame);
  private readonly activeGameConfig = this.store.selectSignal(getActiveGameConfig);
  private readonly issueLottery = this.store.selectSignal(getIssueInfoLottery);
  private readonly issueOnSale = this.store.selectSignal(getIssueOnSale);
  private readonly orders = this.store.selectSignal(getOrderRequestsState);

  /** When an issue has closed, the cart moves to the next one of its lottery. Many numbers may join it later than their issue closes. */
  readonly loadIssueInfo$ = createEffect(
    follow([IssueInfoActions.LoadSuccess, OrderRequestActions.AddOrderSuccess, OrderRequestActions.AddOrderSuccessAndAdds], () => {
      const lotteryID = this.issueLottery()?.lotteryID;
      const next = this.issueOnSale()(lotteryID);
      const isOwn = (order: OrderRequest) => sameCode(order.lotteryID, lotteryID);
      // An order that joined while no issue was on sale has null here and counts as outdated too,
      // so it gets its issue with the next load.
      const outdated = this.orders().filter((order) => isOwn(order) && !sameCode(order.issueNO, next?.issueNO));
      // With nothing on sale the orders keep the issue they have. With nothing outdated the cart
      // stays as it is, and no store update or device write is set off.
      if (!next || outdated.length === 0) return [];
      const moved = this.orders().map((order) => (isOwn(order) ? { ...order, issueNO: next.issueNO } : order));
      // Only an issue that was really there can have closed: orders going from 101 to 102 are
      // announced, those going from null to 102 move silently.
      const closed = outdated.find(({ issueNO }) => issueNO !== null);
      const notice = closed ? [showPrompt(`${closed.lotteryName}彩种[${closed.issueNO}]期已封单，请注意投注期号！`)] : [];
      return [OrderRequestActions.LoadSuccess(moved), ...notice];
    }),
  );

  readonly checkAddOrder$ = createEffect(
    follow(OrderRequestActions.CheckAddOrder, ({ payload: type }) => {
      const found = this.checkSelection();
      if (typeof found === 'string') return OrderRequestActions.CheckFail(found);
      // Whatever isn't placed at once can wait for the line and its issue. What can't go out holds up no other tap.
      const ready = type !== OrderAddType.FAST || this.comingIssue.toBetOn(this.game().lottery!.lotteryID);
      return ready ? OrderRequestActions.CheckSuccess({ type, ...found }) : [];
    }),
  );

  readonly checkFail$ = createEffect(follow(OrderRequestActions.CheckFail, ({ payload }) => showError(payload)));

  /**
   * While one selection is being packed, exhaustMap drops further CheckSuccess actions, so a
   * second tap doesn't make a second order of it.
   */
  readonly addOrder$ = createEffect(() =>
    this.actions.pipe(
      ofType(OrderRequestActions.CheckSuccess),
      exhaustMap(({ payload: { type, betNum } }) => {
        // The next ball may have been touched already: an overlay that comes and goes would take it.
        const release = isPackedAtOnce('hex', betNum) ? () => undefined : this.util.startLoading('change');
        // takeUntil sits on the inner stream: the end of the session throws away this one packing,
        // and the effect goes on listening. finalize lifts the overlay whether the packing
        // succeeds, fails or is cut off.
        return this.orderOf(betNum).pipe(
          map((orderRequest) => this.added(type, orderRequest)),
          takeUntil(this.actions.pipe(ofTriggers(sessionEnds))),
          finalize(release),
        );
      }),
    ),
  );

  /**
   * Effects run after the reducers, so orders() is already the cart as the action has changed it.
   * ResetOrders is not in the list: writing then would replace the stored cart with the emptied
   * one.
   */
  readonly saveOrderRequest$ = createEffect(
    perform(
      [
        OrderRequestActions.AddOrderSuccessAndAdds,
        OrderRequestActions.AddOrderSuccess,
        OrderRequestActions.RemoveOrder,
        OrderRequestActions.LoadSuccess,
      ],
      () => void this.cart.write(this.orders()),
    ),
  );

  readonly toAddsPage$ = createEffect(
    follow(OrderRequestActions.AddOrderSuccessAndAdds, ({ payload }) => chasePage({ ...payload, reset: true })),
  );

  readonly toAddsPage2$ = createEffect(
    follow(OrderRequestActions.ToAddsPageSuccess, ({ payload }) => chasePage({ ...payload, reset: false })),
  );

  /** Fast bets go alone: what lies in the cart stays there. */
  readonly createOrders$ = createEffect(
    bet({
      on: [OrderRequestActions.AddOrderSuccessAndCreate, OrderRequestActions.CheckCreateOrdersSuccess],
      // The first order answers for all, so orders placed together must share one lottery and one
      // issue.
      issue: (asked) => ordersOf(asked)[0],
      call: (asked) => this.orderProvider.createOrders(ordersOf(asked)),
      // Everything reported comes from what was asked. By the time of the answer the cart may have
      // moved to the next issue or been put away.
      done: (redPacketAmount, asked) => {
        const [{ lotteryName, issueNO }] = ordersOf(asked);
        // projector runs the selector's own sum on the given orders without going through the
        // store.
        const totalBetAmount = getTotalBetAmount.projector(ordersOf(asked));
        const { lotteryID, lotteryGroupID } = asked;
        const placed = { redPacketAmount, lotteryID, lotteryName, lotteryGroupID, issueNO, totalBetAmount };
        // An empty LoadSuccess also clears the stored cart; a fast bet leaves both carts alone and
        // merely gives up its selection.
        const settled = 'orders' in asked ? OrderRequestActions.LoadSuccess([]) : OrderRequestActions.FastOrderPlaced();
        return [settled, OrderRequestActions.CreateOrdersSuccess(placed)];
      },
      // A refused fast bet adds nothing before the failure, which is why its selection survives.
      refused: (message, asked) => [...refusedCart(asked), OrderRequestActions.CreateOrdersFail(message)],
      tooLate: refusedCart,
    }),
  );

  readonly createSuccess$ = createEffect(follow(OrderRequestActions.CreateOrdersSuccess, () => atTop(showSuccess('投注成功'))));
  readonly createFail$ = createEffect(follow(OrderRequestActions.CreateOrdersFail, ({ payload }) => atTop(showError(payload))));

  readonly toAddsPageByShoppingCar$ = createEffect(
    follow(OrderRequestActions.ToAddsPage, ({ payload }) =>
      this.orders().length ? OrderRequestActions.ToAddsPageSuccess(payload) : OrderRequestActions.ToAddsPageFail(),
    ),
  );

  readonly checkCreateOrders$ = createEffect(
    follow(OrderRequestActions.CheckCreateOrders, ({ payload }) => {
      const orders = this.orders();
      if (!orders.length) return OrderRequestActions.CheckCreateOrdersFail();
      return this.comingIssue.toBetOn(orders[0].lotteryID) ? OrderRequestActions.CheckCreateOrdersSuccess({ ...payload, orders }) : [];
    }),
  );

  readonly noOrderRequestsError$ = createEffect(
    follow([OrderRequestActions.ToAddsPageFail, OrderRequestActions.CheckCreateOrdersFail], () =>
      showError('当前购物车为空，请添加购物车再试！'),
    ),
  );

  /** The numbers to order, or why there can be no order. */
  private checkSelection(): { betNum: string } | string {
    const { success, multiCount, checkResult, betNum } = this.game();
    const { gameContext } = this.gameEffect;
    if (!success || !gameContext || !multiCount || checkResult.betCount === 0) return INVALID;
    const maxBet = this.activeGameConfig()?.maxBet;
    // The limit itself is still allowed: with a maxBet of 3, three bets pass and four are refused.
    // A missing or zero maxBet sets no limit.
    if (maxBet && checkResult.betCount > maxBet) return `已超过当前玩法最大注数 ${maxBet}!`;
    const saved = gameContext.onSaveCheck({ betNum });
    // Turns out false when saving worked and left some numbers, so a non-empty text means refusal.
    const refusal = saved.success ? !saved.betNum && '投注号码为空！' : saved.errorMessage;
    if (refusal) return refusal;
    // Saving leaves out some of what was typed: the order must hold all that is counted and paid for.
    const isWhole = this.gameEffect.check({ betNum: saved.betNum })?.betCount === checkResult.betCount;
    const typed = gameContext.keyboardType === KeyboardType.INPUT;
    // Tapped numbers skip the length test because they may contain bars: "7||1||" is not all
    // digits and would be turned away.
    return isWhole && (!typed || areNumbersOfOneLength(saved.betNum)) ? { betNum: saved.betNum } : INVALID;
  }

  private orderOf(originalBetNum: string): Observable<OrderRequest> {
    // Read in one go before the packing starts. A selection changed during the packing must not
    // lend its count or price to the old numbers.
    const { lottery, lotteryConfig, subID, multiCount, mode, unit, checkResult } = this.game();
    const { betCount, betAmount, bonusAmount } = checkResult;
    const { gameID, gameName } = this.activeGame()!;
    const { lotteryID } = lottery!;
    // The one that is shown now: long numbers are packed for seconds.
    const issueNO = this.issueOnSale()(lotteryID)?.issueNO ?? null;
    return packed('hex', lzmaHex, originalBetNum).pipe(
      map((betNum) => ({
        betCount,
        betAmount,
        bonusAmount,
        lotteryID,
        lotteryName: lotteryConfig!.lotteryName,
        gameID,
        gameName,
        originalBetNum,
        betNum,
        subID: subID.replaceAll(',', ''),
        issueNO,
        endTime: '',
        multiCount: multiCount!,
        mode: mode!,
        unit: unit!,
      })),
    );
  }

  private added(type: OrderAddType, orderRequest: OrderRequest): Action {
    if (type === OrderAddType.ADD) return OrderRequestActions.AddOrderSuccess(orderRequest);
    const placed = { orderRequest, ...this.game().lottery! };
    return type === OrderAddType.FAST
      ? OrderRequestActions.AddOrderSuccessAndCreate(placed)
      : OrderRequestActions.AddOrderSuccessAndAdds(placed);
  }
}

/** Plays that keep what was typed would sell "12ab" and a number too few or too many. */
function areNumbersOfOneLength(betNum: string): boolean {
  // Each entry is measured against the first: "123,678" passes, "123,12" fails by length and
  // "12ab" by its letters. An empty text yields one empty entry, which fails the digit test.
  const entries = betNum.split(',');
  return entries.every((entry) => entry.length === entries[0].length && /^\d+$/.test(entry));
}

/** The whole cart, or one fast bet. */
type Placing = OpenedLottery & ({ orders: OrderRequest[] } | { orderRequest: OrderRequest });

/** What was asked to be placed, and not what the cart holds when it is sent. */
const ordersOf = (asked: Placing) => ('orders' in asked ? asked.orders : [asked.orderRequest]);

/** A cart that was refused is as good as placed: it must not be sent again unseen. */
const refusedCart = (asked: Placing) => ('orders' in asked ? [OrderRequestActions.ResetOrders()] : []);

/**
 * The two ids go to the page as hex. Any other field passes unchanged, so a chase begun from a
 * selection also brings its orderRequest along.
 */
const chasePage = ({ lotteryID, lotteryGroupID, ...param }: OpenedLottery & { reset: boolean }) =>
  AppActions.NavModal({
    page: 'AddOrderPage',
    param: { ...param, lotteryID: strToHex(lotteryID), lotteryGroupID: strToHex(lotteryGroupID) },
  });
