/*
 * Runs an earlier order through the real reducers and effects, with the providers for requests,
 * loading and questions replaced by stubs. Before each test a Load is dispatched, so the order is
 * in the store and issue 7 of its own lottery is held. The tests then dispatch actions and look at
 * the state, at the actions recorded in seen and at the bodies recorded in sent. What the server
 * replies is set through answer, and confirmed plays the member's reply to a question.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Observable, NEVER, Subject, of, throwError } from 'rxjs';
import { AppActions } from '../../core/app-actions';
import type { IssueInfo } from '../../core/issue-info';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { LotteryProvider } from '../../services/lottery.provider';
import { OneMoreBody, OrderProvider, OrderRecord } from '../../services/order.provider';
import { FdGameActions } from '../fd-game/actions';
import { fdGameReducer } from '../fd-game/reducer';
import { GameActions } from '../game/actions';
import { gameReducer } from '../game/reducer';
import { IssueInfoActions } from '../issue-info/actions';
import { issueInfoReducer } from '../issue-info/reducer';
import { getAddOrderAgainState } from '../slices';
import { AddOrderAgainActions } from './actions';
import { AddOrderAgainEffects } from './effects';
import { addOrderAgainReducer } from './reducer';
import { getIsFdOrder } from './selectors';

/**
 * Its base amount comes out as 0.04 / 2 / 0.01 = 2, and the amounts expected below are built on
 * that 2.
 */
const order = { orderID: 'A1', lotteryID: 'cqssc', betAmount: 0.04, multiCount: 2, unit: 0.01 } as OrderRecord;
const issue = (lotteryID: string, issueNO: string) =>
  ({ lottery: { lotteryID }, nextIssue: { issueNO }, openCodes: [] }) as unknown as IssueInfo;

describe('an earlier order', () => {
  let store: Store;
  let seen: Action[];
  let sent: OneMoreBody[];
  let answer: Observable<unknown>;
  let confirmed: Subject<boolean>;
  const again = () => store.selectSignal(getAddOrderAgainState)();

  beforeEach(() => {
    // NEVER neither emits nor completes, so a bet stays under way until a test sets another
    // answer. The stub reads answer when it is called, which lets a test replace it between two
    // bets.
    [seen, sent, answer, confirmed] = [[], [], NEVER, new Subject()];
    TestBed.configureTestingModule({
      providers: [
        provideStore({ addOrderAgain: addOrderAgainReducer, fdGame: fdGameReducer, game: gameReducer, issueInfo: issueInfoReducer }),
        provideEffects(AddOrderAgainEffects),
        {
          provide: LotteryProvider,
          useValue: { getIssueInfo: (id: string) => of({ success: true, items: issue(id, '7'), errorMessage: '' }) },
        },
        { provide: OrderProvider, useValue: { oneMore: (body: OneMoreBody) => (sent.push(body), answer) } },
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined } },
        { provide: ViewProvider, useValue: { confirms: () => confirmed } },
      ],
    });
    store = TestBed.inject(Store);
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
    store.dispatch(AddOrderAgainActions.Load(order));
  });

  // That the Subject loses its subscriber shows that the request is dropped. A late reply would
  // otherwise open the sheet over the page that was pushed meanwhile. The load from beforeEach has
  // been answered already, so the spy serves the second one.
  it('opens over the list on which it was chosen, not over another order that is looked at meanwhile', () => {
    const late = new Subject<never>();
    vi.spyOn(TestBed.inject(LotteryProvider), 'getIssueInfo').mockReturnValue(late);
    store.dispatch(AddOrderAgainActions.Load(order));
    expect(late.observed).toBe(true);
    store.dispatch(AppActions.NavPush({ page: 'OrderDetailPage' }));
    expect(late.observed).toBe(false);
  });

  // The steps build on each other: 2 * 0.1 * 2 = 0.4, then 2 * 0.1 * 3 = 0.6. An empty multiple
  // costs 0, also after the unit has changed to 1, and 2 * 1 * 5 = 10 shows that this new unit was
  // kept meanwhile.
  it('costs what its unit and multiple make of it', () => {
    const amount = (change: Action) => (store.dispatch(change), again().order!.betAmount);
    expect(again().baseBetAmount).toBe(2);
    expect(amount(AddOrderAgainActions.UpdateUnit(0.1))).toBe(0.4);
    expect(amount(AddOrderAgainActions.UpdateMultiCount(3))).toBe(0.6);
    expect(amount(AddOrderAgainActions.UpdateMultiCount(null))).toBe(0);
    expect(amount(AddOrderAgainActions.UpdateUnit(1))).toBe(0);
    expect(amount(AddOrderAgainActions.UpdateMultiCount(5))).toBe(10);
    expect(store.selectSignal(getIsFdOrder)()).toBe(false);
    // The same order under an id that begins with c counts as one with chips, as the id alone
    // decides.
    store.dispatch(AddOrderAgainActions.Load({ ...order, orderID: 'c9' }));
    expect(store.selectSignal(getIsFdOrder)()).toBe(true);
  });

  // An issue of another lottery must not be sent along, so with hk6 held the body has null for its
  // issueNO. The second CreateOrder comes while the first bet is still unanswered and must not
  // lead to a second body.
  it.each([
    ['cqssc', '7'],
    ['hk6', null],
  ])('is bet with what was chosen, on its own lottery while the issue of %s is held: %s', (held, issueNO) => {
    store.dispatch(AddOrderAgainActions.UpdateUnit(0.1));
    store.dispatch(AddOrderAgainActions.UpdateMultiCount(3));
    store.dispatch(IssueInfoActions.LoadSuccess(issue(held, '7')));
    store.dispatch(AddOrderAgainActions.CreateOrder());
    store.dispatch(AddOrderAgainActions.CreateOrder());
    expect(sent).toEqual([{ issueNO, lotteryID: 'cqssc', multiCount: 3, orderID: 'A1', unit: 0.1 }]);
  });

  // The first bet is lost, so the second tap leads to a question. What the member asked for is
  // fixed by that tap: the later multiple of 5 stays out and 2 is sent. The issue does follow,
  // from 7 to 8, because 7 may have closed while the question was open.
  it('is bet as it was asked for, on the issue that is shown when the question is answered, and then its sheet closes', () => {
    store.dispatch(IssueInfoActions.LoadSuccess(issue('cqssc', '7')));
    answer = throwError(() => new Error('lost'));
    store.dispatch(AddOrderAgainActions.CreateOrder());
    store.dispatch(AddOrderAgainActions.CreateOrder());
    store.dispatch(AddOrderAgainActions.UpdateMultiCount(5));
    store.dispatch(IssueInfoActions.LoadSuccess(issue('cqssc', '8')));
    answer = of({ success: true });
    confirmed.next(true);
    expect(sent[1]).toEqual({ ...sent[0], issueNO: '8' });
    // The next tap on it would bet again.
    expect(seen).toContainEqual(AppActions.ModalDismiss());
  });

  // Covers the three cases in turn: no game open, just the game with chips open, and both open. In
  // the last one the lottery of the other game counts, so tjssc is loaded and not hk6.
  it('gives the issue back to the game page beneath', () => {
    store.dispatch(AddOrderAgainActions.Reset());
    expect(seen.at(-1)).toEqual(IssueInfoActions.ResetIssue());
    const config = { lotteryName: '', isDragMode: 0, games: {} };
    const plays = { myGameIDs: [], activeGameID: '' };
    const chips = { lotteryID: 'hk6', lotteryGroupID: 'mark6' };
    store.dispatch(FdGameActions.LoadSuccess({ ...plays, activate: true, lottery: chips, config, betAmount: 0, chips: [] }));
    store.dispatch(AddOrderAgainActions.Reset());
    expect(seen.at(-1)).toEqual(IssueInfoActions.Load('hk6'));
    const lottery = { lotteryID: 'tjssc', lotteryGroupID: 'ssc' };
    store.dispatch(GameActions.LoadSuccess({ ...plays, lottery, lotteryConfig: config }));
    store.dispatch(AddOrderAgainActions.Reset());
    expect(seen.at(-1)).toEqual(IssueInfoActions.Load('tjssc'));
  });
});
