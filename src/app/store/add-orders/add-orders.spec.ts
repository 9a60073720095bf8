/*
 * Follows a chase from the cart through its plan to the body that is sent, using the real reducers
 * and effects over stubbed providers. A test puts orders into the cart, loads the upcoming issues
 * and lets them arrive through a Subject, then changes the plan or single rows. What counts is the
 * rows in the state, the last action in seen and the bodies in sent. Time passes by hand: sells
 * puts another issue on sale, and close also brings the list that belongs to it.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import type { IssueInfo } from '../../core/issue-info';
import { showError } from '../../core/app-actions';
import { issueIsComing } from '../../core/to-read';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { LotteryProvider, UpcomingIssue } from '../../services/lottery.provider';
import { AddOrdersBody, OrderProvider, OrderRequest } from '../../services/order.provider';
import { IssueInfoActions } from '../issue-info/actions';
import { issueInfoReducer } from '../issue-info/reducer';
import { OrderRequestActions } from '../order-requests/actions';
import { orderRequestsReducer } from '../order-requests/reducer';
import { getAddOrdersState } from '../slices';
import { AddOrderPlanType, AddOrdersActions } from './actions';
import { AddOrdersEffects } from './effects';
import { addOrdersReducer } from './reducer';
import { getAddOrdersSegments, getAddOrdersTotalAmount, getAllIssuesChecked } from './selectors';

/**
 * The betAmount is that of all its multiples together, so an order of 0.4 with a multiple of 2
 * costs 0.2 for each.
 */
const order = (betAmount: number, bonusAmount: number, multiCount = 1, lotteryID = 'cqssc') =>
  ({ betAmount, bonusAmount, multiCount, lotteryID, issueNO: '0' }) as OrderRequest;

describe('a chase', () => {
  let store: Store;
  let seen: Action[];
  let issues: Subject<ApiResponse<UpcomingIssue[]>>;
  let sent: AddOrdersBody[];
  let answer: Subject<ApiResponse>;
  let confirmed: Subject<boolean>;

  const chase = () => store.selectSignal(getAddOrdersState)();
  const multiples = () => chase().issueInfos.map(({ multiCount }) => multiCount);
  // Issues are numbered from first on: arrive(4, 2) brings 2, 3, 4 and 5.
  const arrive = (count: number, first = 0) =>
    issues.next({
      success: true,
      items: Array.from({ length: count }, (_, i) => ({ issueNO: `${first + i}`, endTime: '' })),
      errorMessage: '',
    });
  // The order of the steps matters. The plan needs the cart, and a Subject keeps nothing for later
  // subscribers, so the issues may arrive only after Load has asked for them.
  const open = (orders: OrderRequest[], count = 10) => {
    store.dispatch(OrderRequestActions.LoadSuccess(orders));
    store.dispatch(AddOrdersActions.Load('cqssc'));
    arrive(count);
  };
  const sells = (issueNO: string) =>
    store.dispatch(
      IssueInfoActions.LoadSuccess({ lottery: { lotteryID: 'cqssc' }, nextIssue: { issueNO, countDownSeconds: 60 } } as IssueInfo),
    );
  const create = () => store.dispatch(AddOrdersActions.CheckCreate('cqssc'));

  beforeEach(() => {
    [seen, sent, issues, answer, confirmed] = [[], [], new Subject(), new Subject(), new Subject()];
    TestBed.configureTestingModule({
      providers: [
        provideStore({ addOrders: addOrdersReducer, issueInfo: issueInfoReducer, orderRequests: orderRequestsReducer }),
        provideEffects(AddOrdersEffects),
        { provide: LotteryProvider, useValue: { getIssueInfos: () => issues } },
        { provide: OrderProvider, useValue: { createOrderAdd: (body: AddOrdersBody) => (sent.push(body), answer) } },
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined } },
        { provide: ViewProvider, useValue: { confirms: () => confirmed } },
      ],
    });
    store = TestBed.inject(Store);
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
    // Issue 0 is on sale at the start and is also the first one that arrive brings by default.
    sells('0');
  });

  const { SINGLE, DOUBLE, PROFIT } = AddOrderPlanType;
  // The order costs 2 and pays 5 for one multiple. For a rate of 25, the third row follows 4
  // already spent: a multiple of 1 would pay 5 for 6, while 2 pays 10 for 8, which is just 25%
  // more. The fourth then follows 8 spent and needs 4. With a largest multiple of 6 the fifth row
  // gets 6 where it would need 8. In the doubling plan an interval of 3 gives three rows to each
  // step, and a missing factor counts as 0, so the rows after the first get 0.
  it.each([
    [
      'repeats one multiple',
      SINGLE,
      [AddOrdersActions.ChangeSingleStartMultiCount(3), AddOrdersActions.ChangeSingleAddIssueCount(2)],
      [3, 3],
    ],
    ['has no rows without a count', SINGLE, [AddOrdersActions.ChangeSingleAddIssueCount(null)], []],
    ['doubles after every group', DOUBLE, [AddOrdersActions.ChangeDoubleIntervalNum(3)], [1, 1, 1, 2, 2, 2, 4, 4, 4, 8]],
    ['doubles each time', DOUBLE, [], [1, 2, 4, 8, 16, 32, 64, 128, 256, 512]],
    ['stops growing without a factor', DOUBLE, [AddOrdersActions.ChangeDoubleTimesNum(null)], [1, 0, 0, 0, 0, 0, 0, 0, 0, 0]],
    [
      'keeps a return rate',
      PROFIT,
      [AddOrdersActions.ChangeMinProfit(25), AddOrdersActions.ChangeProfitAddIssueCount(6)],
      [1, 1, 2, 4, 8, 16],
    ],
    [
      'keeps it up to the largest multiple',
      PROFIT,
      [AddOrdersActions.ChangeMinProfit(25), AddOrdersActions.ChangeProfitMaxMultiCount(6), AddOrdersActions.ChangeProfitAddIssueCount(6)],
      [1, 1, 2, 4, 6, 6],
    ],
    [
      'keeps it from the first multiple on',
      PROFIT,
      [
        AddOrdersActions.ChangeMinProfit(25),
        AddOrdersActions.ChangeProfitStartMultiCount(3),
        AddOrdersActions.ChangeProfitAddIssueCount(4),
      ],
      [3, 3, 6, 12],
    ],
  ])('%s', (_, type, changes, expected) => {
    open([order(2, 5)]);
    for (const change of [AddOrdersActions.ChangeType(type), ...changes]) store.dispatch(change);
    expect(multiples()).toEqual(expected);
    expect(chase().issueInfos.map(({ betAmount }) => betAmount)).toEqual(expected.map((multiple) => 2 * multiple));
  });

  // On paper a multiple of 2 would pay 7.8 for the 6 spent by then, a return of 30%. The row gets
  // 3, which pays 11.7 for 8. The test pins this, so that another way of calculating doesn't shift
  // the row unnoticed.
  it('needs the next multiple where doubles come out slightly above', () => {
    store.dispatch(AddOrdersActions.ChangeType(PROFIT));
    open([order(2, 3.9)]);
    expect(multiples()[1]).toBe(3);
  });

  // The order pays 2 for a bet of 2, so no multiple can win back an earlier row as well. An empty
  // cart has nothing to calculate and ends in an empty plan without a message.
  it('says when a return rate is out of reach, not for one issue or an empty cart', () => {
    store.dispatch(AddOrdersActions.ChangeType(PROFIT));
    open([]);
    expect([seen.at(-1)!.type, chase().issueInfos]).toEqual([AddOrdersActions.CreateCurrentIssueInfosSuccess.type, []]);
    open([order(2, 2)]);
    expect([seen.at(-1), chase().issueInfos]).toEqual([showError('已超过利润率最大值!'), []]);
    // The toggle must not plan anew, or the message would come up again; that it stays the last
    // action shows this.
    store.dispatch(AddOrdersActions.ToggleOverType());
    expect(seen.at(-1)).toEqual(AddOrdersActions.ToggleOverType());
    // A single row follows no earlier cost and simply gets the first multiple.
    store.dispatch(AddOrdersActions.ChangeProfitAddIssueCount(1));
    expect(multiples()).toEqual([1]);
  });

  // With two orders in the cart the profit plan isn't among the segments.
  it('is sent with the checked rows, for its own cart and only once', () => {
    open([order(0.4, 5, 2), order(0.1, 5)], 3);
    expect(
      store
        .selectSignal(getAddOrdersSegments)()
        .map(({ code }) => code),
    ).toEqual([SINGLE, DOUBLE]);
    store.dispatch(AddOrdersActions.ToggleSelectIssue(1));
    store.dispatch(AddOrdersActions.ChangeIssueMultiCount({ index: 2, multiCount: 3 }));
    // One multiple of both orders costs 0.2 + 0.1. It is written as a sum because doubles make
    // slightly more than 0.3 of it, and toBe compares exactly. The rows left are those with 1 and
    // 3 multiples, about 1.2 together.
    const amount = 0.4 / 2 + 0.1;
    expect(store.selectSignal(getAddOrdersTotalAmount)()).toBe(amount + 3 * amount);
    // The second call comes while the first is unanswered and must not send the chase twice.
    create();
    create();
    expect(sent.length).toBe(1);
    expect(sent[0]).toMatchObject({ lotteryID: 'cqssc', overType: 1, orders: [{ betAmount: 0.4 }, { betAmount: 0.1 }] });
    expect(sent[0].addInfos).toEqual([
      { issueNO: '0', multiCount: 1, betAmount: amount, endTime: '', isChecked: true },
      { issueNO: '2', multiCount: 3, betAmount: 3 * amount, endTime: '', isChecked: true },
    ]);
    // Success empties the cart and the rows, so the same chase can't be sent again from what is
    // left.
    answer.next({ success: true, items: null, errorMessage: '' });
    expect(seen.at(-1)).toEqual(OrderRequestActions.LoadSuccess([]));
    expect(chase().issueInfos).toEqual([]);
  });

  const chosen = () => chase().issueInfos.map(({ issueNO, multiCount, isChecked }) => [issueNO, multiCount, isChecked]);
  // The new issue goes on sale before the list is asked for, and the list begins with that issue.
  const close = (first: number, count = 10) => {
    sells(`${first}`);
    store.dispatch(AddOrdersActions.Load('cqssc'));
    arrive(count, first);
  };

  const all = AddOrdersActions.ToggleSelectAll();
  const tick = AddOrdersActions.ToggleSelectIssue(0);
  const type = (multiCount: number | null) => AddOrdersActions.ChangeIssueMultiCount({ index: 0, multiCount });
  // As long as the rows are as planned, the plan belongs to positions and not to issues: when
  // issue 0 closes, the first multiple moves to issue 1. A row that was changed back counts as
  // unchanged, and planning anew drops the changes made before it. Here the factor of 3 replaces
  // the 7 and the unticked row.
  it.each([
    ['as it was opened', SINGLE, []],
    ['with growing multiples', DOUBLE, []],
    ['that keeps a return rate', PROFIT, []],
    ['with a row that was changed and changed back', DOUBLE, [tick, tick, type(null), type(1), all, all]],
    ['that was planned anew after a row was changed', DOUBLE, [type(7), tick, AddOrdersActions.ChangeDoubleTimesNum(3)]],
  ])('a plan %s lies over the next issues when one closes', (_, plan, changes) => {
    store.dispatch(AddOrdersActions.ChangeType(plan));
    open([order(2, 5)]);
    for (const change of changes) store.dispatch(change);
    const planned = chosen();
    // All ten multiples have to be remembered even while just four issues are on sale, since the
    // last step expects ten rows again.
    expect(planned.length).toBe(10);
    // Fewer are on sale for a while.
    for (const [first, count] of [
      [1, 10],
      [2, 4],
      [3, 10],
    ]) {
      close(first, count);
      expect(chosen()).toEqual(planned.slice(0, count).map(([, multiple], index) => [`${first + index}`, multiple, true]));
    }
  });

  // Once a row was changed, rows stay with their issues. Issue 1 keeps its 5 when 0 closes, and
  // issue 3 fills the third place unticked, because the member had unticked everything but one.
  it('keeps the rows when an issue closes once one was changed, and adds none that nobody chose', () => {
    store.dispatch(AddOrdersActions.ChangeSingleAddIssueCount(3));
    open([order(2, 5)]);
    store.dispatch(AddOrdersActions.ToggleSelectAll());
    store.dispatch(AddOrdersActions.ToggleSelectIssue(1));
    store.dispatch(AddOrdersActions.ChangeIssueMultiCount({ index: 1, multiCount: 5 }));
    close(1);
    expect(chosen()).toEqual([
      ['1', 5, true],
      ['2', 1, false],
      ['3', 1, false],
    ]);
    // The list is empty for a moment and then begins with 3. The one row that was chosen has
    // closed, and the rows that come back mustn't be ticked, or create would send them.
    close(2, 0);
    close(3);
    create();
    expect([seen.at(-1), sent]).toEqual([showError('追号单不能为空！'), []]);
  });

  // Issue 9 is on sale but the list begins with 10, so the issue on sale has no row. Neither
  // asking again nor receiving the same list may throw the 5 away.
  it('keeps what was changed when the issue on sale is none that can be chased', () => {
    sells('9');
    store.dispatch(OrderRequestActions.LoadSuccess([order(2, 5)]));
    store.dispatch(AddOrdersActions.Load('cqssc'));
    arrive(3, 10);
    store.dispatch(type(5));
    store.dispatch(AddOrdersActions.Load('cqssc'));
    expect(multiples()).toEqual([5, 1, 1]);
    arrive(3, 10);
    expect(multiples()).toEqual([5, 1, 1]);
  });

  it('is never sent with an issue that has closed, however long the next ones take', () => {
    store.dispatch(AddOrdersActions.ChangeSingleAddIssueCount(3));
    open([order(2, 5)]);
    store.dispatch(AddOrdersActions.ToggleSelectIssue(1));
    // From here until sells the issue on sale isn't known, and without it nobody can tell which
    // rows have closed, so nothing is sent.
    store.dispatch(IssueInfoActions.Load('cqssc'));
    create();
    expect([seen.at(-1), sent]).toEqual([issueIsComing(), []]);
    sells('1');
    // No new list arrives after this Load, so the rows are still 0, 1 and 2. Issue 0 has closed
    // and 1 was unticked, which leaves 2.
    store.dispatch(AddOrdersActions.Load('cqssc'));
    create();
    expect(sent[0].addInfos.map(({ issueNO }) => issueNO)).toEqual(['2']);
    answer.next({ success: false, items: null, errorMessage: '' });
    answer.complete();
    // A phone that has slept knows none of those on sale.
    sells('500');
    store.dispatch(AddOrdersActions.Load('cqssc'));
    create();
    expect([seen.at(-1), sent.length]).toEqual([showError('追号单不能为空！'), 1]);
  });

  // The error leaves it open whether the bet got through, so the next tap asks first. Until the
  // reply, the rows, the overType and the cart all change, yet the second body equals the first.
  it('is sent as it was asked for, whatever changes before the question is answered', () => {
    open([order(2, 5)], 2);
    store.dispatch(AddOrdersActions.ToggleOverType());
    create();
    answer.error(new Error('lost'));
    // A Subject that has failed can't emit any more, so the next request needs a new one.
    answer = new Subject();
    create();
    store.dispatch(AddOrdersActions.ToggleSelectIssue(0));
    store.dispatch(AddOrdersActions.ToggleOverType());
    store.dispatch(OrderRequestActions.LoadSuccess([order(9, 5)]));
    confirmed.next(true);
    expect(sent[1]).toEqual(sent[0]);
    expect(sent[0]).toMatchObject({ overType: 0, addInfos: [{ issueNO: '0' }, { issueNO: '1' }] });
  });

  // The counterpart to the test above: the member's changes stay out, but time does count. While
  // the question is open issue 0 closes, so the two rows move on to 1 and 2 and the order itself
  // gets issueNO 1.
  it('is sent as it lies over the issues when the question is answered, unless none is left that was chosen', () => {
    store.dispatch(AddOrdersActions.ChangeSingleAddIssueCount(2));
    open([order(2, 5)]);
    create();
    answer.error(new Error('lost'));
    answer = new Subject();
    create();
    close(1);
    confirmed.next(true);
    expect(sent[1]).toMatchObject({ orders: [{ issueNO: '1' }], addInfos: [{ issueNO: '1' }, { issueNO: '2' }] });
    answer.error(new Error('lost'));
    // Unticking issue 2 leaves 1 as the only chosen row and fixes the rows to their issues. When 1
    // closes before the reply, nothing is left to send, although the member says yes.
    store.dispatch(AddOrdersActions.ToggleSelectIssue(1));
    create();
    close(2);
    confirmed.next(true);
    expect([seen.at(-1), sent.length]).toEqual([showError('追号单不能为空！'), 2]);
  });

  // The first create finds no issues and sends nothing, but it does ask for them again: arrive
  // reaches the new Subject only because of that. The second create then sends the three rows.
  it('asks again for issues that could not be had', () => {
    store.dispatch(OrderRequestActions.LoadSuccess([order(2, 5)]));
    store.dispatch(AddOrdersActions.Load('cqssc'));
    issues.next({ success: false, items: [], errorMessage: '' });
    issues.complete();
    issues = new Subject();
    create();
    arrive(3);
    create();
    expect(sent[0].addInfos.length).toBe(3);
  });

  it('is not sent with rows that belong to another one, with none, or with an empty multiple', () => {
    // Each case is prepared on top of what the one before left in the store, then the last action
    // after create tells why it was refused.
    const refusals = (prepare: () => void) => {
      prepare();
      create();
      return seen.at(-1);
    };
    const none = showError('追号单不能为空！');
    open([order(2, 5)]);
    // The page is about to open for another chase, so the rows of the last one no longer count,
    // even for the same lottery.
    expect(refusals(() => store.dispatch(OrderRequestActions.ToAddsPageSuccess({ lotteryID: 'cqssc', lotteryGroupID: 'ssc' })))).toEqual(
      none,
    );
    // The cart holds an order of tjssc while the chase is one of cqssc.
    expect(refusals(() => open([order(2, 5, 1, 'tjssc')]))).toEqual(none);
    expect(refusals(() => open([]))).toEqual(none);
    expect(
      refusals(() => {
        open([order(2, 5)]);
        store.dispatch(AddOrdersActions.ToggleSelectAll());
      }),
    ).toEqual(none);
    expect(store.selectSignal(getAllIssuesChecked)()).toBe(false);
    // The rows are all unticked by the step before, and still it is the empty multiple that is
    // reported.
    expect(refusals(() => store.dispatch(AddOrdersActions.ChangeIssueMultiCount({ index: 0, multiCount: null })))).toEqual(
      showError('追号倍数不能为空！'),
    );
    expect(sent).toEqual([]);
  });
});
