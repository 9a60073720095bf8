/*
 * Runs the real reducers and effects of games, bets and chases against a faked server, storage,
 * network check, question and loading call. Each server call hands out a Subject, so a test
 * decides when and how it ends: answered, refused, failed or left open. Actions are collected in
 * seen and placed orders in sent, to be compared with the cart in the store and the one on the
 * device. start() builds the app and may be called again within a test as a restart; what the
 * device holds outlives it, what was seen and sent does not. The titles continue the words
 * "official bets".
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { md5 } from 'js-md5';
import { Observable, Subject, of } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { AppActions, showError, showPrompt } from '../../core/app-actions';
import { AppEvents, ISSUE_UPDATE_GAME_EVENT } from '../../core/app-events';
import type { IssueInfo } from '../../core/issue-info';
import { LoadingOverlay } from '../../core/loading-overlay';
import { pageRemoved } from '../../core/nav/page-life';
import { CREDENTIALS, TokenProvider } from '../../core/token.provider';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { AppStorage } from '../../device/app-storage';
import { memory } from '../../device/memory';
import { LotteryConfig, LotteryProvider } from '../../services/lottery.provider';
import { OrderProvider, OrderRequest } from '../../services/order.provider';
import type { LoginAnswer } from '../../services/user.provider';
import { AddOrdersActions } from '../add-orders/actions';
import { AddOrdersEffects } from '../add-orders/effects';
import { addOrdersReducer } from '../add-orders/reducer';
import { GameActions } from '../game/actions';
import { GameEffects } from '../game/effects';
import { gameReducer } from '../game/reducer';
import { IssueInfoActions } from '../issue-info/actions';
import { issueInfoReducer } from '../issue-info/reducer';
import { LoginActions } from '../login/actions';
import { loginReducer } from '../login/reducer';
import { settingReducer } from '../setting/reducer';
import { getGameState, getOrderRequestsState } from '../slices';
import { OrderRequestActions } from './actions';
import { OrderRequestEffects } from './effects';
import { OrderAddType } from './order-add-type';
import { orderRequestsReducer } from './reducer';
import { getSingleMultipleAmount } from './selectors';

const play = (gameName: string, maxBet = 1000) => ({ gameName, minMode: 1800, maxMode: 1900, minBonus: 1.8, maxBet });
/**
 * The limit of 3 on ssc1xdwd can be reached and passed with a few taps. The game id "unknown" used
 * further down has no entry here.
 */
const config: LotteryConfig = {
  lotteryName: '重庆时时彩',
  isDragMode: 1,
  games: {
    ...{ ssc1xdwd: play('定位胆', 3), ssc3x11100ixds: play('前三直选') },
    ...{ ssc3x11100uxhh: play('前三混合组选'), ssc3rixds: play('任三单式') },
  },
};
const cqssc = { lotteryID: 'cqssc', lotteryGroupID: 'ssc' };
/**
 * The number is the issue still open for bets: issue('102') gives 101 as the current one and 102
 * as the next, with 40 of 60 seconds left.
 */
const issue = (issueNO: string, lotteryID = 'cqssc', countDownSeconds = 40) =>
  ({
    lottery: { lotteryID },
    issue: { issueNO: String(Number(issueNO) - 1) },
    nextIssue: { issueNO, countDownSeconds, totalSeconds: 60 },
    openCodes: [],
  }) as unknown as IssueInfo;
const types = (actions: Action[]) => actions.map(({ type }) => type);

/** What the device holds for the member. */
const storedCart = {
  read: () =>
    memory.names('cart').flatMap((name) => {
      // A stored cart is marked with a hash of its member, so one left by somebody else reads as
      // empty.
      const cart = memory.get<{ member: string; orders: OrderRequest[] }>(name)!;
      return cart.member === md5(TestBed.inject(TokenProvider).getMember()) ? cart.orders : [];
    }),
};

describe('official bets', () => {
  let store: Store;
  let seen: Action[];
  let sent: (readonly OrderRequest[])[];
  // Placing and chasing share this list, so an index follows the order of all server calls since
  // the last start.
  let answers: Subject<ApiResponse>[];
  let online: boolean;
  // The member's reply to a question. With false, a bet that still goes out proves that nothing
  // was asked.
  let sure: boolean;
  let overlay: LoadingOverlay;
  // Kept over a restart and replaced before each test.
  let database: Map<string, unknown>;
  const credentials = { store: { write: async () => undefined }, entries: {} as Record<string, string> };

  const cart = () => store.selectSignal(getOrderRequestsState)();
  // Emits without completing, so the Subject stays open until a test completes it.
  const answer = (more: Partial<ApiResponse> = {}) =>
    answers.at(-1)!.next({ success: true, items: { redPacketAmount: 0 }, errorMessage: '', ...more });
  const tap = (gIndex: number, index: number) => store.dispatch(GameActions.ToggleSingleKeyboard({ gIndex, index }));
  const add = (type: OrderAddType) => store.dispatch(OrderRequestActions.CheckAddOrder(type));
  const place = () => store.dispatch(OrderRequestActions.CheckCreateOrders(cqssc));
  const logInAs = (name: string) => {
    TestBed.inject(TokenProvider).setUsername(name);
    store.dispatch(LoginActions.ChangeUsername(name));
    store.dispatch(LoginActions.LoginSuccess({} as LoginAnswer));
  };
  const numbers = (orders: readonly OrderRequest[]) => orders.map(({ originalBetNum }) => originalBetNum);
  const show = (gameID: string) => store.dispatch(GameActions.UpdateGameIDSuccess(gameID));

  beforeEach(() => {
    vi.useFakeTimers();
    [online, sure] = [true, true];
    credentials.entries = {};
    database = new Map();
    start();
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });

  /** The app, opened anew on the same device. */
  function start(): void {
    [seen, sent, answers] = [[], [], []];
    TestBed.resetTestingModule();
    TestBed.configureTestingModule({
      providers: [
        provideStore({
          addOrders: addOrdersReducer,
          game: gameReducer,
          issueInfo: issueInfoReducer,
          login: loginReducer,
          orderRequests: orderRequestsReducer,
          setting: settingReducer,
        }),
        provideEffects(GameEffects, OrderRequestEffects, AddOrdersEffects),
        {
          provide: AppStorage,
          useValue: {
            get: async (key: string) => database.get(key) ?? null,
            set: async (key: string, value: unknown) => void database.set(key, value),
          },
        },
        { provide: LotteryProvider, useValue: { getLotteryConfig: () => new Observable() } },
        {
          provide: OrderProvider,
          useValue: {
            // push returns the new length, and one less is the index of the Subject just added.
            createOrders: (orders: OrderRequest[]) => (sent.push(orders), answers[answers.push(new Subject()) - 1]),
            createOrderAdd: () => answers[answers.push(new Subject()) - 1],
          },
        },
        { provide: UtilProvider, useValue: { doCheckNetwork: () => online, startLoading: () => overlay.hold('change') } },
        { provide: ViewProvider, useValue: { confirms: () => of(sure) } },
        { provide: CREDENTIALS, useValue: credentials },
      ],
    });
    overlay = TestBed.inject(LoadingOverlay);
    store = TestBed.inject(Store);
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
    // The faked lottery provider never answers, so the loaded game is put in by hand, followed by
    // issue 101.
    store.dispatch(
      GameActions.LoadSuccess({ lottery: cqssc, lotteryConfig: config, myGameIDs: Object.keys(config.games), activeGameID: 'ssc1xdwd' }),
    );
    store.dispatch(IssueInfoActions.LoadSuccess(issue('101')));
  }

  it('are placed together from the cart, for the issue and at the price shown', () => {
    tap(0, 7);
    tap(2, 1);
    store.dispatch(GameActions.UpdateUnit(0.1));
    store.dispatch(GameActions.UpdateMultiCount(3));
    // Read before adding, which empties the selection. Two bets at 1 each, times the unit 0.1 and
    // the multiple 3, make 0.6.
    const shown = store.selectSignal(getGameState)().checkResult.betAmount;
    add(OrderAddType.ADD);
    expect(store.selectSignal(getGameState)()).toMatchObject({ betNum: '', checkResult: { betCount: 0 } });
    tap(0, 0);
    add(OrderAddType.ADD);
    place();

    expect(sent.length).toBe(1);
    expect(sent[0]).toEqual(storedCart.read());
    expect(sent[0][0]).toMatchObject({
      ...{ betCount: 2, betAmount: 0.6, lotteryID: 'cqssc', lotteryName: '重庆时时彩', gameID: 'ssc1xdwd', gameName: '定位胆' },
      ...{ originalBetNum: '7||1||', subID: '', issueNO: '101', endTime: '', multiCount: 3, mode: 1900, unit: 0.1 },
    });
    expect(sent[0][0].betNum).toMatch(/^5d00/);
    expect(shown).toBe(0.6);
    expect(sent[0][1]).toMatchObject({ originalBetNum: '0||||' });

    // The issue closes before the answer is there.
    store.dispatch(IssueInfoActions.LoadSuccess(issue('102')));
    // Issue 102 has arrived meanwhile, yet the success below must name 101, for which the orders
    // went out.
    answer({ items: { redPacketAmount: 8 } });
    expect([cart(), storedCart.read()]).toEqual([[], []]);
    const placed = {
      redPacketAmount: 8,
      ...cqssc,
      lotteryName: '重庆时时彩',
      issueNO: '101',
      totalBetAmount: sent[0][0].betAmount + sent[0][1].betAmount,
    };
    expect(seen).toContainEqual(OrderRequestActions.CreateOrdersSuccess(placed));
    expect(seen.at(-1)).toMatchObject({ payload: { content: '投注成功', position: 'top' } });
  });

  it.each([
    ['placed', '', () => answer()],
    ['refused', '2||||', () => answer({ success: false, errorMessage: '余额不足' })],
    ['too late', '2||||', () => (answer({ success: false, errorCode: '22003' }), pageRemoved.next())],
    ['lost', '2||||', () => answers[0].error(new Error('lost'))],
    ['never answered', '2||||', () => vi.advanceTimersByTime(15000)],
  ])('that are fast go alone, and when they are %s their selection is "%s"; what lies in the cart stays there', (_, selection, end) => {
    // An order waits in the cart before the fast one is sent. Every ending must leave it there and
    // on the device, and only a placed bet may clear its selection.
    tap(0, 1);
    add(OrderAddType.ADD);
    tap(0, 2);
    add(OrderAddType.FAST);
    // The late refusal is followed by pageRemoved because it keeps the overlay up by itself; the
    // unanswered bet is given up within 15 seconds.
    end();
    expect(numbers(sent.flat())).toEqual(['2||||']);
    expect([numbers(cart()), numbers(storedCart.read()), overlay.shown]).toEqual([['1||||'], ['1||||'], false]);
    expect(store.selectSignal(getGameState)().betNum).toBe(selection);
  });

  it.each([
    ['as an issue closes go to the one shown at the tap', OrderAddType.FAST, IssueInfoActions.LoadSuccess(issue('102')), ['101']],
    ['as an issue closes go to the next when they join the cart', OrderAddType.ADD, IssueInfoActions.LoadSuccess(issue('102')), ['102']],
    ['as their member leaves go nowhere', OrderAddType.FAST, AppActions.SessionEnded(), []],
  ])('whose many numbers are still packed %s', (_, type, meanwhile, issueNOs) => {
    // Replaced when the worker gets its message, so the test can let something happen before the
    // packed text comes back.
    let pack = () => undefined as void;
    class Packing {
      onmessage?: (message: { data: string }) => void;
      postMessage(): void {
        pack = () => this.onmessage?.({ data: '5d00' });
      }
      terminate(): void {}
    }
    vi.stubGlobal('Worker', Packing);
    show('ssc3x11100ixds');
    // The numbers 100 to 299 are long enough together to go through the worker instead of being
    // packed at once.
    store.dispatch(GameActions.ChangeBetNum(Array.from({ length: 200 }, (_, index) => 100 + index).join()));
    add(type);
    store.dispatch(meanwhile);
    pack();
    // The issue is read at the tap, so the fast order and the one for the cart are both made for
    // 101. The fast one goes out with it, the other is moved to 102 on joining the cart. After the
    // session has ended, the late reply makes no order.
    expect([...sent.flat(), ...cart()].map((order) => order.issueNO)).toEqual(issueNOs);
  });

  it('that were removed never return, and the next member finds none', () => {
    const logIn = (username: string) => {
      logInAs(username);
      return [cart().length, storedCart.read().length];
    };
    logIn('anna');
    start();
    for (const number of [1, 2, 3]) {
      tap(0, number);
      add(OrderAddType.ADD);
    }
    store.dispatch(OrderRequestActions.RemoveOrder(1));
    expect(numbers(storedCart.read())).toEqual(['1||||', '3||||']);
    // Logging in leaves the cart in the store empty, the first count, while the two remaining
    // orders stay on the device for anna. Bert has a different hash and sees none of them.
    expect(logIn('anna')).toEqual([0, 2]);
    expect(logIn('bert')).toEqual([0, 0]);
  });

  it('that the device has kept wait for the issue on sale, and go to it', () => {
    tap(0, 1);
    add(OrderAddType.ADD);
    start();
    store.dispatch(IssueInfoActions.ResetIssue());
    // The kept order comes back with issue 101 while no issue is known, so placing must wait.
    store.dispatch(OrderRequestActions.LoadSuccess(storedCart.read()));
    place();
    expect([sent.length, seen.at(-1)]).toEqual([0, showPrompt('当前期号加载中，请稍候再试！')]);
    store.dispatch(IssueInfoActions.LoadSuccess(issue('102')));
    place();
    expect(sent.flat()).toMatchObject([{ originalBetNum: '1||||', issueNO: '102' }]);
  });

  it('that are fast keep their selection while there is no line', () => {
    tap(0, 1);
    online = false;
    add(OrderAddType.FAST);
    expect([sent.length, store.selectSignal(getGameState)().betNum]).toEqual([0, '1||||']);
    online = true;
    add(OrderAddType.FAST);
    expect(numbers(sent.flat())).toEqual(['1||||']);
  });

  it('may hold as many as their play allows', () => {
    // Three bets meet the limit of 3 exactly, and the check refuses only more than that.
    for (const number of [1, 2, 3]) tap(0, number);
    add(OrderAddType.ADD);
    expect(cart()).toMatchObject([{ betCount: 3 }]);
  });

  it('that may have been placed are back after a restart, and so is the question, for the same member', () => {
    const logIn = (name: string) => {
      logInAs(name);
      start();
    };
    const placeOne = () => {
      tap(0, 1);
      add(OrderAddType.ADD);
      place();
    };
    logIn('bert');
    placeOne();
    answers[0].error(new Error('lost'));
    logIn('bert');
    store.dispatch(OrderRequestActions.LoadSuccess(storedCart.read()));
    // The lost bet is remembered over the restart: a no keeps the cart, a yes sends it and the
    // answer settles it.
    sure = false;
    place();
    expect([sent.length, numbers(cart())]).toEqual([0, ['1||||']]);
    sure = true;
    place();
    answer();
    // Now all is known.
    start();
    // The member would still say no, so this bet must go out unasked. Otherwise there would be no
    // answers[0] to fail.
    sure = false;
    placeOne();
    answers[0].error(new Error('lost'));
    logIn('carl');
    placeOne();
    // Carl isn't asked about the bet that was lost before his login, so his one request since the
    // restart goes out.
    expect(sent.length).toBe(1);
  });

  it.each([
    ['ssc1xdwd', '', '无效投注，请确认！'],
    ['ssc1xdwd', '1,2,3,4', '已超过当前玩法最大注数 3!'],
    ['ssc3rixds', '123 12ab', '无效投注，请确认！'],
    ['ssc3rixds', '123 12', '无效投注，请确认！'],
    ['ssc3x11100uxhh', '123 45a', '无效投注，请确认！'],
    ['unknown', '1', '无效投注，请确认！'],
  ])('of %s with "%s" are refused: %s', (gameID, numbers, message) => {
    show(gameID);
    // This play is tapped, the others are typed. An empty text splits into one empty entry, which
    // is skipped, so nothing is selected at all.
    if (gameID === 'ssc1xdwd') numbers.split(',').forEach((number) => number && tap(0, Number(number)));
    else {
      [0, 1, 2].forEach((i) => store.dispatch(GameActions.ChangeSubIDs({ i, result: 1 })));
      store.dispatch(GameActions.ChangeBetNum(numbers));
    }
    add(OrderAddType.ADD);
    expect(seen.at(-1)).toEqual(showError(message));
    expect(cart()).toEqual([]);
  });

  it('cost what the order holds, not what was typed', () => {
    show('ssc3x11100ixds');
    // The repeated 123 counts once and 45 is too short, which leaves 123 and 678: two bets for 2
    // in all.
    store.dispatch(GameActions.ChangeBetNum('123 123 45 678'));
    add(OrderAddType.ADD);
    expect(cart()[0]).toMatchObject({ originalBetNum: '123,678', betCount: 2, betAmount: 2 });
    store.dispatch(GameActions.UpdateMultiCount(null));
    store.dispatch(GameActions.ChangeBetNum('123'));
    add(OrderAddType.ADD);
    expect(seen.at(-1)).toEqual(showError('无效投注，请确认！'));
  });

  it('move to the next issue of their own lottery', () => {
    tap(0, 1);
    add(OrderAddType.ADD);
    store.dispatch(IssueInfoActions.LoadSuccess(issue('7', 'hk6')));
    expect(cart()[0].issueNO).toBe('101');
    store.dispatch(IssueInfoActions.LoadSuccess({ ...issue(''), nextIssue: undefined }));
    expect(cart()[0].issueNO).toBe('101');
    store.dispatch(IssueInfoActions.LoadSuccess(issue('102')));
    expect([cart()[0].issueNO, storedCart.read()[0].issueNO]).toEqual(['102', '102']);
    expect(seen.at(-1)).toEqual(showPrompt('重庆时时彩彩种[101]期已封单，请注意投注期号！'));

    // With no issue loaded the order joins with null. It gets 102 later without a notice, so
    // LoadSuccess is the last action and not a prompt.
    store.dispatch(IssueInfoActions.LoadSuccess(null));
    tap(0, 1);
    add(OrderAddType.ADD);
    expect(cart()[1].issueNO).toBeNull();
    store.dispatch(IssueInfoActions.LoadSuccess(issue('102')));
    expect(cart()[1].issueNO).toBe('102');
    expect(seen.at(-1)!.type).toBe(OrderRequestActions.LoadSuccess.type);
  });

  it('are placed for the issue they were sent for, though their page has gone before the answer', () => {
    tap(0, 1);
    add(OrderAddType.FAST);
    store.dispatch(IssueInfoActions.LoadSuccess(issue('102')));
    store.dispatch(OrderRequestActions.ResetOrders());
    answer();
    const placed = { redPacketAmount: 0, ...cqssc, lotteryName: '重庆时时彩', issueNO: '101', totalBetAmount: 1 };
    expect(seen).toContainEqual(OrderRequestActions.CreateOrdersSuccess(placed));
  });

  it('are asked about after a lost answer, and the balance tells whether they were placed', () => {
    tap(0, 1);
    add(OrderAddType.FAST);
    // After a failure it is open whether the bet was placed. The selection stays, and the same bet
    // now needs a yes before it is sent again.
    answers[0].error(new Error('lost'));
    expect(types(seen)).toEqual(expect.arrayContaining([AppActions.HandleError.type, AppActions.MoneyMoved.type]));
    sure = false;
    add(OrderAddType.FAST);
    expect(sent.length).toBe(1);
    sure = true;
    add(OrderAddType.FAST);
    expect(numbers(sent[1])).toEqual(['1||||']);
  });

  it.each([
    ['fast', () => add(OrderAddType.FAST)],
    ['from the cart', () => (add(OrderAddType.ADD), place())],
  ])('that are %s go to the issue that is shown when the question is answered, and stay while there is none', (_, bet) => {
    const again = (shown: IssueInfo | null) => {
      // Holds the question open, so the issue can change between asking and replying.
      const answered = new Subject<boolean>();
      vi.spyOn(TestBed.inject(ViewProvider), 'confirms').mockReturnValue(answered as never);
      // The lost cart still holds its order, and running bet() again would add a second one.
      if (cart().length) place();
      else bet();
      store.dispatch(IssueInfoActions.LoadSuccess(shown));
      answered.next(true);
      answered.complete();
    };
    tap(0, 1);
    bet();
    answers[0].error(new Error('lost'));
    // The yes comes when no issue is on sale, so the count of requests stays at one.
    again(null);
    expect([sent.length, seen.at(-1)]).toEqual([1, showPrompt('当前期号加载中，请稍候再试！')]);
    store.dispatch(IssueInfoActions.LoadSuccess(issue('101')));
    // Asked during 101 and answered during 102: the same order goes out with nothing but its issue
    // changed.
    again(issue('102'));
    expect(sent[1]).toEqual([{ ...sent[0][0], issueNO: '102' }]);
    answer();
    expect(seen.find(({ type }) => type === OrderRequestActions.CreateOrdersSuccess.type)).toMatchObject({ payload: { issueNO: '102' } });
    expect([cart(), storedCart.read()]).toEqual([[], []]);
  });

  it('are asked about for as long as the same may have been placed, and others go out meanwhile', () => {
    // Tries one fast bet on a number and returns how many requests there have been so far, so an
    // unchanged count means it was held back.
    const fast = (number: number, agrees: boolean) => {
      sure = agrees;
      tap(0, number);
      add(OrderAddType.FAST);
      const { length } = sent;
      // The selection of what wasn't sent stays.
      if (!agrees && store.selectSignal(getGameState)().betNum) tap(0, number);
      return length;
    };
    const placed = () => {
      answer();
      answers.at(-1)!.complete();
    };
    fast(1, true);
    answers[0].error(new Error('lost'));
    // The lost bet kept its selection; a second tap on 1 takes it back.
    tap(0, 1);
    expect(fast(2, false)).toBe(2);
    placed();
    store.dispatch(IssueInfoActions.LoadSuccess(issue('102')));
    // Neither the new issue nor the placed 2 settles the lost 1: a no holds it back, and the count
    // stays 2. Once the repeat is answered, 1 goes out unasked as the fourth request.
    expect(fast(1, false)).toBe(2);
    expect(fast(1, true)).toBe(3);
    placed();
    expect(fast(1, false)).toBe(4);
  });

  it('are asked about though their odds have changed since', () => {
    const order = { lotteryID: 'cqssc', issueNO: '101', betNum: '5d' } as OrderRequest;
    for (const odds of [
      { bonusAmount: 1.9, mode: 1900 },
      { bonusAmount: 1.94, mode: 1940 },
    ]) {
      store.dispatch(OrderRequestActions.CheckCreateOrdersSuccess({ ...cqssc, orders: [{ ...order, ...odds }] }));
      // In the second round this has no effect, as the Subject has already ended: the order with
      // new odds was held back by the question.
      answers[0].error(new Error('lost'));
      sure = false;
    }
    expect(sent.length).toBe(1);
  });

  it('that may have been placed by a chase are asked about as well', () => {
    tap(0, 1);
    add(OrderAddType.ADD);
    // A chase gets its Subject from answers but isn't recorded in sent, which therefore stays
    // empty when the cart is held back.
    store.dispatch(AddOrdersActions.Send({ addInfos: [], lotteryID: 'cqssc', overType: 1, orders: cart() }));
    answers[0].error(new Error('lost'));
    sure = false;
    place();
    expect(sent).toEqual([]);
  });

  it('that may have been placed are asked about though others have joined them in the cart, or one of them goes alone', () => {
    for (const number of [1, 2]) {
      tap(0, number);
      add(OrderAddType.ADD);
    }
    place();
    answers[0].error(new Error('lost'));
    tap(0, 3);
    add(OrderAddType.ADD);
    sure = false;
    // The cart of three isn't the cart of two that was lost, but shares two orders with it. The
    // fast 2 shares one. Both are held back.
    place();
    tap(0, 2);
    add(OrderAddType.FAST);
    expect(sent.length).toBe(1);
    sure = true;
    place();
    answer();
    answers[1].complete();
    // The answered cart has settled 1 and 2, and the selection of 2 is still there, so it goes out
    // unasked as a single order.
    sure = false;
    add(OrderAddType.FAST);
    expect(sent.map((orders) => numbers(orders).length)).toEqual([2, 3, 1]);
  });

  it('take the place of those on another lottery, which has other issues', () => {
    // The first order on cqssc drops this one; the second has the same lottery and joins the
    // first.
    store.dispatch(OrderRequestActions.LoadSuccess([{ lotteryID: 'tjssc', originalBetNum: '7' } as OrderRequest]));
    for (const number of [1, 2]) {
      tap(0, number);
      add(OrderAddType.ADD);
    }
    expect(numbers(cart())).toEqual(['1||||', '2||||']);
    // A chase that begins with a selection is for that alone.
    tap(0, 3);
    add(OrderAddType.ADDS);
    expect(numbers(cart())).toEqual(['3||||']);
  });

  it('that are refused empty the cart and say why at the top; a second tap sends nothing', () => {
    tap(0, 1);
    add(OrderAddType.ADD);
    place();
    place();
    expect(sent.length).toBe(1);
    answer({ success: false, errorMessage: '余额不足' });
    // The cart in the store is empty, but ResetOrders isn't written to the device, which keeps its
    // one order.
    expect([cart(), storedCart.read().length]).toEqual([[], 1]);
    expect(seen.at(-1)).toMatchObject({ payload: { content: '余额不足', position: 'top' } });
  });

  describe('that come too late', () => {
    const push = (lotteryID: string) => TestBed.inject(AppEvents).publish(ISSUE_UPDATE_GAME_EVENT, issue('102', lotteryID));
    const refuse = () => answer({ success: false, errorMessage: '已封单', errorCode: '22003' });

    beforeEach(() => {
      tap(0, 1);
      add(OrderAddType.FAST);
    });

    it('show no message, and the buttons return some seconds after the next issue of their lottery', () => {
      refuse();
      // The refusal brings a text, but no action may carry any content to show.
      expect(seen.map((action) => (action as { payload?: { content?: string } }).payload?.content).filter(Boolean)).toEqual([]);
      expect([cart(), store.selectSignal(getGameState)().showLoading]).toEqual([[], true]);
      push('hk6');
      vi.advanceTimersByTime(20000);
      expect(overlay.shown).toBe(true);
      push('cqssc');
      // Still covered 4999 ms after the push and free at 10000 ms: the wait ends between the two.
      // The 20 seconds after the push for hk6 count for nothing.
      vi.advanceTimersByTime(4999);
      expect(overlay.shown).toBe(true);
      vi.advanceTimersByTime(5001);
      expect(overlay.shown).toBe(false);
    });

    it.each([
      ['pushed before their refusal came', () => push('cqssc')],
      ['loaded while they were still prepared', () => store.dispatch(IssueInfoActions.LoadSuccess(issue('102', 'cqssc', 600)))],
    ])('wait no longer than the issue that was %s', (_, announce) => {
      // Issue 102 is known before the refusal arrives, so no further push is needed, even with 600
      // seconds left on its clock.
      announce();
      refuse();
      vi.advanceTimersByTime(10000);
      expect(overlay.shown).toBe(false);
    });

    it.each([
      ['the push channel is silent', () => vi.advanceTimersByTime(55000)],
      ['the member leaves', () => pageRemoved.next()],
    ])('free the buttons when %s', (_, end) => {
      refuse();
      vi.advanceTimersByTime(0);
      expect(overlay.shown).toBe(true);
      end();
      expect(overlay.shown).toBe(false);
    });
  });

  it('add up to what one multiple of the cart costs, in plain doubles', () => {
    const order = (betAmount: number, multiCount: number) => ({ betAmount, multiCount }) as OrderRequest;
    // Worked out in the same way instead of written as a decimal, since 0.3 / 3 isn't exactly 0.1
    // in doubles.
    expect(getSingleMultipleAmount({ orderRequests: [order(4, 2), order(0.3, 3)] })).toBe(4 / 2 + 0.3 / 3);
  });
});
