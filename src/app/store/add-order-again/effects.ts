/*
 * Loads the issue for an order that is to be bet again, keeps its amount in step with the choices
 * and sends the bet. A Load leads to LoadSuccess, which opens the sheet and hands the issue to the
 * issue slice. Each change of multiple or unit comes back as a Success action with the new amount,
 * which the reducer merges into the order. CreateOrder takes a copy of the order and passes it on
 * as SendOrder, and a bet that succeeds closes the sheet.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppActions, showSuccess } from '../../core/app-actions';
import { issueInfoShape } from '../../core/issue-info';
import { round6 } from '../../rules/round6';
import { LotteryProvider } from '../../services/lottery.provider';
import { OrderProvider } from '../../services/order.provider';
import { bet } from '../betting/bet';
import { getFdGameLottery } from '../fd-game/selectors';
import { follow } from '../follow';
import { getGameLottery } from '../game/selectors';
import { IssueInfoActions } from '../issue-info/actions';
import { getIssueOnSale } from '../issue-info/selectors';
import { read } from '../request';
import { getAddOrderAgainState } from '../slices';
import { AddOrderAgainActions } from './actions';

@Injectable()
export class AddOrderAgainEffects {
  private readonly lotteryProvider = inject(LotteryProvider);
  private readonly orderProvider = inject(OrderProvider);
  private readonly store = inject(Store);
  private readonly again = this.store.selectSignal(getAddOrderAgainState);
  private readonly fdGameLottery = this.store.selectSignal(getFdGameLottery);
  private readonly gameLottery = this.store.selectSignal(getGameLottery);
  private readonly issueOnSale = this.store.selectSignal(getIssueOnSale);

  readonly loadIssueInfo$ = createEffect(
    read({
      on: AddOrderAgainActions.Load,
      call: ({ payload }) => this.lotteryProvider.getIssueInfo(payload.lotteryID),
      expects: issueInfoShape,
      done: (info) => AddOrderAgainActions.LoadSuccess(info),
      // The member has gone on to another order, or left the list.
      ends: [AppActions.NavPush],
      ownPage: true,
      network: 'skip',
      overlay: false,
      timeout: false,
    }),
  );

  readonly toPage$ = createEffect(
    follow(AddOrderAgainActions.LoadSuccess, () => AppActions.NavModal({ page: 'AddOrderAgainPage', opts: { cssClass: 'inset-modal' } })),
  );

  /**
   * createOrders$ takes the issueNO from the issue slice and not from this one, so the issue has
   * to be put there before a bet.
   */
  readonly loadIssue$ = createEffect(follow(AddOrderAgainActions.LoadSuccess, ({ payload }) => IssueInfoActions.LoadSuccess(payload)));

  readonly updateMultiCount$ = createEffect(
    follow(AddOrderAgainActions.UpdateMultiCount, ({ payload }) => {
      // An empty field stays null and costs 0, while 0 or less becomes 1.
      const multiCount = payload === null ? null : Math.max(payload, 1);
      return AddOrderAgainActions.UpdateMultiCountSuccess({ multiCount, betAmount: this.amountOf({ multiCount }) });
    }),
  );

  readonly updateUnit$ = createEffect(
    follow(AddOrderAgainActions.UpdateUnit, ({ payload: unit }) =>
      AddOrderAgainActions.UpdateUnitSuccess({ unit, betAmount: this.amountOf({ unit }) }),
    ),
  );

  readonly createOrders$ = createEffect(
    follow(AddOrderAgainActions.CreateOrder, () => {
      // Load has put the order into the state before the sheet opens, so it isn't null here. The
      // values are copied into SendOrder, so later changes in the sheet don't reach a bet that is
      // waiting for an answer.
      const { lotteryID, multiCount, orderID, unit } = this.again().order!;
      // Null when no issue of this lottery is held, for example while that of hk6 is held and the
      // order is one of cqssc.
      const issueNO = this.issueOnSale()(lotteryID)?.issueNO ?? null;
      return AddOrderAgainActions.SendOrder({ issueNO, lotteryID, multiCount, orderID, unit });
    }),
  );

  readonly sendOrder$ = createEffect(
    bet({
      on: AddOrderAgainActions.SendOrder,
      // The body has both the lotteryID and the issueNO in it, so it serves as the issue itself.
      issue: (order) => order,
      call: (order) => this.orderProvider.oneMore(order),
      shows: ({ lotteryID }) => IssueInfoActions.LoadAgain(lotteryID),
      done: () => AddOrderAgainActions.CreateOrderSuccess('恭喜您,投注成功!'),
    }),
  );

  readonly createOrderSuccess$ = createEffect(
    follow(AddOrderAgainActions.CreateOrderSuccess, ({ payload }) => [showSuccess(payload), AppActions.ModalDismiss()]),
  );

  /** Beneath the sheet a game page may wait, of another lottery. */
  readonly giveBack$ = createEffect(
    follow(AddOrderAgainActions.Reset, () => {
      // When both games are held, the lottery of the first one wins.
      const open = this.gameLottery() ?? this.fdGameLottery();
      return open ? IssueInfoActions.Load(open.lotteryID) : IssueInfoActions.ResetIssue();
    }),
  );

  /**
   * The change has to be laid over the order, as the state still has the old values until the
   * Success action is reduced. With a base of 2, a unit of 0.1 and a multiple of 3 the plain
   * product is 0.6000000000000001, which round6 makes 0.6.
   */
  private amountOf(change: { multiCount?: number | null; unit?: number }): number {
    const { multiCount, unit } = { ...this.again().order!, ...change };
    return round6(this.again().baseBetAmount! * unit * (multiCount ?? 0));
  }
}
