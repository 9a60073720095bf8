/*
 * Lays the rows of a chase from its settings and places the ticked ones as a bet. New issues and
 * changed settings both reach `checkProfit$`, which watches the state and answers with an action
 * whose effect writes the rows back. That write doesn't set it off again, because the comparison
 * leaves the rows out. Placing goes from CheckCreate through CheckCreateSuccess and Send to
 * CreateSuccess; Send carries the chosen rows and the cart with it, while the steps before it read
 * them from the store.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { distinctUntilChanged, filter, map } from 'rxjs';
import { AppActions, showError, showSuccess } from '../../core/app-actions';
import { sameCode } from '../../core/helpers/numbers';
import { Loads } from '../../core/loads';
import { LotteryProvider } from '../../services/lottery.provider';
import { OrderProvider } from '../../services/order.provider';
import { bet } from '../betting/bet';
import { ComingIssue } from '../betting/coming-issue';
import { follow } from '../follow';
import { GameActions } from '../game/actions';
import { getIssueOnSale } from '../issue-info/selectors';
import { OrderRequestActions } from '../order-requests/actions';
import { getSingleMultipleAmount } from '../order-requests/selectors';
import { read } from '../request';
import { getAddOrdersState, getOrderRequestsState } from '../slices';
import { AddOrderPlanType, AddOrdersActions, chaseBegins } from './actions';
import { isSamePlan, planRows, profitMultiples, withMultiple } from './plans';

/**
 * Strictly later, in numeric order: "10" comes after "9" here, where a plain text comparison would
 * put it before.
 */
const isLater = (issueNO: string, other: string) => issueNO.localeCompare(other, undefined, { numeric: true }) > 0;

const NOTHING = '追号单不能为空！';

/** Plans a chase, and places it. */
@Injectable()
export class AddOrdersEffects {
  private readonly comingIssue = inject(ComingIssue);
  /**
   * Must name the same load that `load$` fills, since `checkCreate$` asks it whether the issues
   * are already on their way.
   */
  private readonly issues = inject(Loads).of('addOrders');
  private readonly lotteryProvider = inject(LotteryProvider);
  private readonly orderProvider = inject(OrderProvider);
  private readonly store = inject(Store);
  private readonly chase = this.store.selectSignal(getAddOrdersState);
  private readonly issueOnSale = this.store.selectSignal(getIssueOnSale);
  private readonly orders = this.store.selectSignal(getOrderRequestsState);
  private readonly amount = this.store.selectSignal(getSingleMultipleAmount);

  /**
   * The reducer empties the issues on the actions listed in `ends`; an answer stored after one of
   * them would fill a chase that is over.
   */
  readonly load$ = createEffect(
    read({
      on: AddOrdersActions.Load,
      call: ({ payload }) => this.lotteryProvider.getIssueInfos(payload),
      expects: [{ issueNO: '', endTime: '' }, 'issueNO'],
      done: (issues) => AddOrdersActions.LoadSuccess(issues),
      fills: 'addOrders',
      ends: [AddOrdersActions.CreateSuccess, ...chaseBegins],
      network: 'skip',
      overlay: false,
      timeout: false,
    }),
  );

  /** The cart has moved to the next issue: until the server's list comes, which may be long, those that have closed leave ours. */
  readonly leaveClosed$ = createEffect(
    follow(AddOrdersActions.Load, ({ payload: lotteryID }) => {
      const { restIssueInfos } = this.chase();
      const onSale = this.issueOnSale()(lotteryID);
      if (!onSale) return [];
      // With 101, 102 and 103 listed and 102 on sale, 102 and 103 stay. With just 101 and 103
      // listed, 102 isn't found and 103 stays as the later one.
      const first = restIssueInfos.findIndex(({ issueNO }) => sameCode(issueNO, onSale.issueNO));
      // The server's list may lack the one on sale.
      const left = first < 0 ? restIssueInfos.filter(({ issueNO }) => isLater(issueNO, onSale.issueNO)) : restIssueInfos.slice(first);
      // An equally long list is still a new array, which `isSamePlan` would take for a change, and
      // the rows would be laid again for nothing.
      return left.length < restIssueInfos.length ? AddOrdersActions.LoadSuccess(left) : [];
    }),
  );

  /** Whatever the plan goes by has changed. */
  readonly checkProfit$ = createEffect(() =>
    this.store.select(getAddOrdersState).pipe(
      distinctUntilChanged(isSamePlan),
      filter(({ restIssueInfos, issueInfos }) => restIssueInfos.length + issueInfos.length > 0),
      map((chase) => {
        if (chase.type !== AddOrderPlanType.PROFIT) return AddOrdersActions.CreateCurrentIssueInfos();
        const [order] = this.orders();
        if (!order) return AddOrdersActions.CreateCurrentIssueInfosSuccess([]);
        // For an amount of 2, a prize of 10, a start of 1 and a rate of 30 percent, the multiples
        // begin 1, 1, 1, 2, 2, 3.
        const multiples = profitMultiples(chase, { amount: this.amount(), prize: order.bonusAmount });
        // -1 tells that no multiple reaches the rate: at an amount of 2 and 30 percent, the prize
        // has to be above 2.6.
        return multiples.includes(-1)
          ? AddOrdersActions.CreateProfitIssueInfosError()
          : AddOrdersActions.CreateCurrentIssueInfos(multiples);
      }),
    ),
  );

  readonly loadIssueInfos$ = createEffect(
    follow(AddOrdersActions.CreateCurrentIssueInfos, ({ payload }) =>
      AddOrdersActions.CreateCurrentIssueInfosSuccess(planRows(this.chase(), payload, this.amount())),
    ),
  );

  readonly createProfitIssueInfosError$ = createEffect(
    follow(AddOrdersActions.CreateProfitIssueInfosError, () => showError('已超过利润率最大值!')),
  );

  /**
   * The reducer has run before this and kept the rows as `planned`, so the ones read here are
   * still unchanged. A row is found by its position, and an emptied multiple makes its amount 0.
   */
  readonly changeIssueMultiCount$ = createEffect(
    follow(AddOrdersActions.ChangeIssueMultiCount, ({ payload }) =>
      AddOrdersActions.CreateCurrentIssueInfosSuccess(
        this.chase().issueInfos.map((row, index) => (index === payload.index ? withMultiple(row, payload.multiCount, this.amount()) : row)),
      ),
    ),
  );

  readonly checkCreate$ = createEffect(
    follow(AddOrdersActions.CheckCreate, ({ payload: lotteryID }) => {
      const { restIssueInfos, issueInfos } = this.chase();
      const orders = this.orders();
      // `every` holds for an empty cart, too, hence the check of its length.
      const isOwn = orders.length > 0 && orders.every((order) => sameCode(order.lotteryID, lotteryID));
      // Unticked rows count as well: null or 0 in one of them stops the chase.
      if (issueInfos.some(({ multiCount }) => !multiCount)) return showError('追号倍数不能为空！');
      if (isOwn && issueInfos.some(({ isChecked }) => isChecked)) {
        return this.comingIssue.toBetOn(lotteryID) ? AddOrdersActions.CheckCreateSuccess(lotteryID) : [];
      }
      // They couldn't be had.
      const issuesAnew = restIssueInfos.length || !lotteryID || this.issues.running() ? [] : [AddOrdersActions.Load(lotteryID)];
      // The message comes in either case; the issues are asked for again only when there are none,
      // the lottery is known and no load is running.
      return [...issuesAnew, showError(NOTHING)];
    }),
  );

  readonly create$ = createEffect(
    follow(AddOrdersActions.CheckCreateSuccess, ({ payload: lotteryID }) =>
      AddOrdersActions.Send({ addInfos: this.chosen(), lotteryID, overType: this.chase().overType, orders: this.orders() }),
    ),
  );

  readonly send$ = createEffect(
    bet({
      on: AddOrdersActions.Send,
      issue: ({ orders }) => orders[0],
      call: (chase) => this.orderProvider.createOrderAdd(chase),
      shows: ({ lotteryID }) => [AddOrdersActions.Load(lotteryID), GameActions.Renew()],
      // The rows have moved, too, and perhaps none is left that was chosen.
      anew: (chase) => {
        // Read again, since the rows in `chase` date from the time of Send and may name issues
        // that have closed.
        const addInfos = this.chosen();
        if (addInfos.length) return { ...chase, addInfos };
        this.store.dispatch(showError(NOTHING));
        return null;
      },
      done: () => [AddOrdersActions.CreateSuccess(), OrderRequestActions.LoadSuccess([])],
      tooLate: () => [OrderRequestActions.ResetOrders()],
    }),
  );

  readonly createSuccess$ = createEffect(
    follow(AddOrdersActions.CreateSuccess, () => [showSuccess('追号成功!'), AppActions.ModalDismiss()]),
  );

  private readonly chosen = () => this.chase().issueInfos.filter(({ isChecked }) => isChecked);
}
