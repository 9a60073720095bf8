/*
 * Drives chip play through a store with its own reducer, effects and selectors, while the server,
 * the storage and the dialogs are stubs. A request for odds or a bet gets a Subject in `configs`
 * or `bets`, so a test decides when the answer comes and whether it is a refusal. Tests open a
 * lottery, select numbers, dispatch an action and then read the state, the actions recorded in
 * `seen` or the values written to `stored`. Opening runs over promises and has to be awaited; what
 * follows a later dispatch or answer is mostly checked at once.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { showError, showPrompt } from '../../core/app-actions';
import { AppEvents, FD_GAME_INDEX_EVENT } from '../../core/app-events';
import { CHIPS_KEY, CREDIT_CONFIG_KEY, FD_BET_AMOUNT_KEY, LAST_FD_GAME_KEY, MY_FD_GAMES_KEY } from '../../core/constants';
import { lzmaHex } from '../../core/helpers/lzma';
import type { IssueInfo } from '../../core/issue-info';
import { ToRead } from '../../core/to-read';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { AppStorage } from '../../device/app-storage';
import { CreditLotteryConfig, LotteryProvider } from '../../services/lottery.provider';
import { CreditOrderItem, OrderProvider, PlacedBet } from '../../services/order.provider';
import { PlaysMemory, chipKeys } from '../betting/plays-memory';
import { GameActions } from '../game/actions';
import { IssueInfoActions } from '../issue-info/actions';
import { issueInfoReducer } from '../issue-info/reducer';
import { masterReducer } from '../master/reducer';
import { getFdGameState } from '../slices';
import { FdGameActions } from './actions';
import { FdGameEffects } from './effects';
import { fdGameReducer } from './reducer';
import { getFdBetCount, getFdTotalBetAmount, getMyFdGames, getNumberGroups } from './selectors';

const numbers = (...codes: string[]) => codes.map((code) => ({ oddsCode: code, oddsName: `${code}号`, odds: 2 }));
/**
 * The highest mode is fixed at 1980 and the lowest is 1800 unless given, so basic odds of 2 become
 * 2 × 1980 / 1800 = 2.2 at the highest mode.
 */
const game = (gameName: string, oddsList: CreditLotteryConfig['games'][string]['oddsList'], minMode = 1800) => ({
  gameName,
  minMode,
  maxMode: 1980,
  oddsList,
});
/**
 * The seven numbers of bz5 make 21 combinations of five, which the multi-pick test counts.
 */
const hk6: CreditLotteryConfig = {
  lotteryName: '六合彩',
  isDragMode: 1,
  games: {
    zhengma1: game('正码1', numbers('01', '02', '03')),
    bz5: game('五不中', numbers('01', '02', '03', '04', '05', '06', '07')),
    tema: game('特码', numbers('01')),
  },
};
/**
 * The second play has a lowest mode of its own, 990, so that equal basic odds must lead to
 * different odds on the screen.
 */
const ssc: CreditLotteryConfig = {
  lotteryName: '时时彩',
  isDragMode: 1,
  games: { ssc1stdwd: game('第一球', numbers('1', '2')), ssc2nddwd: game('第二球', numbers('1'), 990) },
};

describe('chip play', () => {
  let store: Store;
  let seen: Action[];
  let stored: Record<string, unknown>;
  let configs: { lotteryID: string; answer: Subject<ApiResponse<CreditLotteryConfig>> }[];
  let bets: { items: readonly CreditOrderItem[]; answer: Subject<ApiResponse<PlacedBet>> }[];

  const state = () => store.selectSignal(getFdGameState)();
  // Items of null make a refusal, because `success` is derived from them. `refusal` is spread last
  // and can therefore replace the empty message or add an error code.
  const answerOf = <T>(items: T | null, refusal = {}) =>
    ({ success: items !== null, items, errorMessage: '', ...refusal }) as ApiResponse<T>;
  // A timer fires after the promise callbacks that are already pending, so awaiting it lets the
  // storage reads of an opening finish.
  const settled = () => new Promise((resolve) => setTimeout(resolve));
  const onSale = (lotteryID: string, issueNO = '7') =>
    store.dispatch(
      IssueInfoActions.LoadSuccess({
        lottery: { lotteryID, lotteryGroupID: '', lotteryName: '' },
        nextIssue: { issueNO, countDownSeconds: 60, totalSeconds: 60 },
        openCodes: [],
      } as IssueInfo),
    );
  // Leaves the request for odds unanswered: without remembered odds the lottery stays unloaded
  // until the test answers through `configs`.
  const open = async (lotteryID: string, lotteryGroupID: string) => {
    store.dispatch(FdGameActions.Load({ lotteryID, lotteryGroupID }));
    await settled();
  };
  // Remembers the odds before opening, so that the opening needs no answer from the server; the
  // request for newer odds still lands in `configs`. The issue is put on sale as well, because a
  // bet is refused without one of the same lottery.
  const opened = async (lotteryID = 'hk6', lotteryGroupID = 'mark6', config = hk6) => {
    void TestBed.inject(PlaysMemory).keep(chipKeys, lotteryID, config);
    await open(lotteryID, lotteryGroupID);
    onSale(lotteryID);
  };
  // Uses the action that can be refused for want of a chip amount, not the toggle itself. A second
  // tap on the same code takes the selection back.
  const tap = (gameID: string, ...codes: string[]) =>
    codes.forEach((oddsCode) => store.dispatch(FdGameActions.ClickClickKeyboard({ oddsCode, gameID })));

  beforeEach(() => {
    // The stubs look these variables up when they are called, so new collections here keep one
    // test's requests and stored values out of the next.
    [seen, stored, configs, bets] = [[], {}, [], []];
    TestBed.configureTestingModule({
      providers: [
        provideStore({ master: masterReducer, fdGame: fdGameReducer, issueInfo: issueInfoReducer }),
        provideEffects(FdGameEffects),
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined } },
        { provide: ViewProvider, useValue: {} },
        {
          provide: AppStorage,
          useValue: {
            // A key that was never written reads as null, as on a first visit.
            get: async (key: string) => stored[key] ?? null,
            set: async (key: string, value: unknown) => void (stored[key] = value),
          },
        },
        {
          provide: LotteryProvider,
          useValue: {
            // `push` returns the new length, so the first request is found at index 0. The effects
            // receive the very Subject that the test later answers.
            getDfLotteryConfig: (lotteryID: string) =>
              configs[configs.push({ lotteryID, answer: new Subject<ApiResponse<CreditLotteryConfig>>() }) - 1].answer,
          },
        },
        {
          provide: OrderProvider,
          useValue: {
            // The items are recorded as they were sent, so tests can compare their order as well
            // as their content.
            getCredit: (items: readonly CreditOrderItem[]) =>
              bets[bets.push({ items, answer: new Subject<ApiResponse<PlacedBet>>() }) - 1].answer,
          },
        },
      ],
    });
    store = TestBed.inject(Store);
    // Records the actions that effects send back along with those dispatched by the test, so the
    // last entry shows the outcome of a refused tap or bet.
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
  });

  // One test fakes the date; restoring it here works even when that test fails halfway.
  afterEach(() => vi.useRealTimers());

  it('opens for the first time with the first play, and remembers what the server sent', async () => {
    await open('hk6', 'mark6');
    // With nothing remembered, chip play is not active before the server has answered.
    expect([configs.length, state().activate]).toEqual([1, false]);
    configs[0].answer.next(answerOf(hk6));
    // The mode starts at the highest one the odds allow, 1980, and the first play of the lottery
    // is the only one chosen.
    expect(state()).toMatchObject({ activeGameID: 'zhengma1', myGameIDs: ['zhengma1'], mode: 1980, keyboardsOK: true, betAmount: 0 });
    expect(state().chips.map(({ code }) => code)).toEqual([50, 100, 500, 1000, 5000, 10000]);
    expect(stored[CREDIT_CONFIG_KEY + 'hk6']).toMatchObject(hk6);
  });

  it('opens at once with what is remembered, and keeps these odds while newer ones are stored', async () => {
    // The odds know no play called `gone`, so it has to drop out of the chosen ones while the
    // order of the others stays.
    stored[MY_FD_GAMES_KEY + 'hk6'] = ['gone', 'tema', 'bz5'];
    // The chip is stored as marked and must come back unmarked, although the amount of 20 is kept.
    stored[CHIPS_KEY] = [{ code: 10, check: true }];
    stored[FD_BET_AMOUNT_KEY] = 20;
    // The play shown last is read from `localStorage`, not from the storage stub, and wins over
    // `tema`, which stands first.
    localStorage.setItem(LAST_FD_GAME_KEY + 'hk6', 'bz5');
    await opened();
    expect(state()).toMatchObject({ activeGameID: 'bz5', myGameIDs: ['tema', 'bz5'], chips: [{ code: 10, check: false }], betAmount: 20 });
    const newer = { ...hk6, lotteryName: '新' };
    configs[0].answer.next(answerOf(newer));
    // The newer odds go to the storage for the next opening; replacing them on the screen would
    // change what the member is looking at.
    expect([state().config, stored[CREDIT_CONFIG_KEY + 'hk6']]).toMatchObject([hk6, newer]);
  });

  it('has the numbers of each animal from the server anew when their year is over, and picks no others', async () => {
    // The code of an item is the animal and its name lists the numbers, which is how the odds tell
    // to which year they belong.
    const animals = (horse: string, sheep: string) => {
      const oddsList = Object.entries({ 马: horse, 羊: sheep }).map(([oddsCode, oddsName]) => ({ oddsCode, oddsName, odds: 11 }));
      return { ...hk6, games: { ...hk6.games, texiao: game('特肖', oddsList) } };
    };
    const ofHorse = animals('01,13,25,37,49', '12,24,36,48');
    const ofSheep = animals('02,14,26,38', '01,13,25,37,49');
    // Takes the first number of the horse as a sign of the year in use: 01 in its own year, 02 in
    // the year after.
    const picked = () => getNumberGroups(store.selectSignal((all) => all)()).find(({ name }) => name === '马')!.codes[0];
    // The lunar new year in China's time zone, when the year of the horse gives way to that of the
    // sheep.
    const midnight = new Date('2027-02-06T00:00:00+08:00').getTime();
    // Stands for the moment at which the page looks at the clock again, then waits for the opening
    // that may follow from it.
    const second = () => {
      document.dispatchEvent(new Event('visibilitychange'));
      return settled();
    };
    // Only `Date` is faked. With faked timers as well, the `setTimeout` in `settled` would never
    // fire and the test would hang.
    vi.useFakeTimers({ toFake: ['Date'], now: midnight - 1 });
    await opened('hk6', 'mark6', ofHorse);
    expect([state().config, picked()]).toEqual([ofHorse, '01']);
    await second();

    vi.setSystemTime(midnight);
    // Whoever has chosen before midnight may tap on nothing but the button that bets.
    await second();
    // The old odds are gone before new ones arrive, so nothing can be bet by last year's numbers
    // in between.
    expect(state().config).toBeNull();
    // A clock that is fast has asked too early.
    configs.at(-1)!.answer.next(answerOf(ofHorse));
    // The server still names the horse's numbers as 01 and so on, and these count although the
    // clock says otherwise.
    expect([state().config, picked()]).toEqual([ofHorse, '01']);
    store.dispatch(FdGameActions.SelectKeyboardByNums({ index: 0, nums: ['01'] }));
    // A minute later the clock is looked at again, and the odds of the old year are asked for once
    // more.
    vi.setSystemTime(midnight + 60000);
    await second();
    configs.at(-1)!.answer.next(answerOf(ofSheep));
    // With the new odds the horse begins at 02, and the 01 selected under the old ones is no
    // longer counted.
    expect([state().config, picked(), store.selectSignal(getFdBetCount)()]).toEqual([ofSheep, '02', 0]);

    // Odds that name no animals don't keep last year's numbers either.
    vi.setSystemTime(midnight - 1);
    await second();
    // These odds have no `texiao`, so they tell nothing about the animals and only the clock can
    // show that the year has changed.
    await opened('hk6', 'mark6', hk6);
    store.dispatch(FdGameActions.SelectKeyboardByNums({ index: 0, nums: ['01'] }));
    expect(getFdBetCount(store.selectSignal((all) => all)())).toBe(1);
    vi.setSystemTime(midnight);
    await second();
    expect(getFdBetCount(store.selectSignal((all) => all)())).toBe(0);

    // A phone with a wrong clock takes the server's word.
    vi.setSystemTime(0);
    // At time 0 the clock is decades behind, yet the horse's first number is 02, as the server's
    // odds have it.
    await opened('hk6', 'mark6', ofSheep);
    configs.at(-1)!.answer.next(answerOf(ofSheep));
    expect([state().config, picked()]).toEqual([ofSheep, '02']);
  });

  it('stays with the lottery opened last when an earlier one is answered late', async () => {
    // Nothing is remembered for this lottery, so its request is still open when the next one is
    // opened.
    await open('cqssc', 'ssc');
    await opened();
    configs[0].answer.next(answerOf(ssc));
    expect(state().lottery?.lotteryID).toBe('hk6');
  });

  it('offers nothing while another lottery is loaded, nor a play without its first game', async () => {
    await opened();
    await open('cqssc', 'ssc');
    expect([state().keyboardsOK, state().keyboards, state().config]).toEqual([false, [], null]);
    // Index 1 is the request for cqssc; index 0 asked for newer hk6 odds. The answer lacks
    // `ssc1stdwd`, so the lottery is loaded but its play is not offered.
    configs[1].answer.next(answerOf({ ...ssc, games: { ssc2nddwd: ssc.games['ssc2nddwd'] } }));
    expect([state().lottery?.lotteryID, state().keyboardsOK]).toEqual(['cqssc', false]);
  });

  it('fixes a stake when its item is selected; without a chip amount nothing can be tapped', async () => {
    await opened();
    tap('zhengma1', '01');
    // The amount is still 0 here, so the tap ends in a message and selects nothing.
    expect([seen.at(-1), store.selectSignal(getFdBetCount)()]).toEqual([showError('请先设置当前筹码！'), 0]);
    // An amount of null counts as 0 when a chip is added, which makes 50 and not an error.
    store.dispatch(FdGameActions.ChangeBetAmount(null));
    store.dispatch(FdGameActions.AddBetAmount({ betAmount: 50, index: 0 }));
    tap('zhengma1', '01', '02');
    store.dispatch(FdGameActions.AddBetAmount({ betAmount: 50, index: 0 }));
    tap('zhengma1', '03', '02');
    // 01 was selected at 50 and keeps that stake when the amount rises to 100; 03 gets 100, and
    // the second tap on 02 removes it: 50 + 100 = 150.
    expect(store.selectSignal(getFdTotalBetAmount)()).toBe(150);
    expect(state().chips.filter(({ check }) => check)).toEqual([{ code: 50, check: true }]);
  });

  it("follows the prize mode with each game's own odds", async () => {
    await opened('cqssc', 'ssc', ssc);
    const odds = () => state().keyboards.map(({ keyboards }) => keyboards[0].cOdds);
    // Both have basic odds of 2: 2 × 1980 / 1800 = 2.2 and 2 × 1980 / 990 = 4.
    expect(odds()).toEqual([2.2, 4]);
    store.dispatch(FdGameActions.UpdateMode(1850));
    // Counted from the basic odds again, not from the odds shown before: 2 × 1850 / 1800 and 2 ×
    // 1850 / 990, to six decimals.
    expect(odds()).toEqual([2.055556, 3.737374]);
  });

  it('replaces the selection of one keyboard by a quick pick, however its numbers are written', async () => {
    await opened();
    store.dispatch(FdGameActions.ChangeBetAmount(10));
    tap('zhengma1', '03');
    // The number 1 has to find the code 01, and a name that this keyboard doesn't have is passed
    // over. 03 was tapped before and loses its stake too.
    store.dispatch(FdGameActions.SelectKeyboardByNums({ index: 0, nums: [1, '02', '红大'] }));
    expect(state().keyboards[0].keyboards.map(({ status, betAmount }) => [status, betAmount])).toEqual([
      [true, 10],
      [true, 10],
      [false, null],
    ]);
  });

  describe('a bet', () => {
    const bet = () => store.dispatch(FdGameActions.CreateOrder());
    // Selects three items on two keyboards, 30 in all at the usual stake of 10.
    const select = async (stake = 10) => {
      await opened('cqssc', 'ssc', ssc);
      store.dispatch(FdGameActions.ChangeBetAmount(stake));
      tap('ssc1stdwd', '1', '2');
      tap('ssc2nddwd', '1');
    };

    it('is sent once, the last keyboard first, and empties the selection', async () => {
      await select();
      bet();
      // The first bet has no answer yet, so this one must not become a second order.
      bet();
      expect(bets.length).toBe(1);
      expect(bets[0].items.map(({ gameID, orgNum }) => gameID + orgNum)).toEqual(['ssc2nddwd1', 'ssc1stdwd1', 'ssc1stdwd2']);
      // The bonus is the stake times the odds in the chosen mode, 10 × 4 = 40, and `multiCount` is
      // the stake in units of 1.
      expect(bets[0].items[0]).toEqual({
        betAmount: 10,
        betCount: 1,
        orgNum: '1',
        betNum: lzmaHex('1'),
        bonusAmount: 40,
        gameID: 'ssc2nddwd',
        issueNO: '7',
        lotteryID: 'cqssc',
        mode: 1980,
        multiCount: 10,
        subID: '',
        unit: 1,
      });
      bets[0].answer.next(answerOf({ redPacketAmount: 3 }));
      bets[0].answer.complete();
      expect(seen).toContainEqual(
        FdGameActions.CreateOrderSuccess({
          redPacketAmount: 3,
          lotteryID: 'cqssc',
          lotteryGroupID: 'ssc',
          lotteryName: '时时彩',
          issueNO: '7',
          totalBetAmount: 30,
        }),
      );
      // The selection was emptied by the success, so there is nothing left to send, while the chip
      // amount of 10 stays for the next round.
      bet();
      expect([bets.length, store.selectSignal(getFdBetCount)(), state().betAmount]).toEqual([1, 0, 10]);
    });

    it('goes to the issue that is shown when the question after a lost answer is answered, and so does its receipt', async () => {
      await select();
      bet();
      // An error leaves open whether the order arrived, which is why the next bet asks before it
      // sends.
      bets[0].answer.error(new Error('lost'));
      const answered = new Subject<boolean>();
      TestBed.inject(ViewProvider).confirms = () => answered as never;
      bet();
      // The issue changes while the question is open; an order with the number from before the
      // question would go to issue 7.
      onSale('cqssc', '8');
      answered.next(true);
      expect(bets[1].items).toEqual(bets[0].items.map((item) => ({ ...item, issueNO: '8' })));
      bets[1].answer.next(answerOf({ redPacketAmount: 0 }));
      expect(seen.find(({ type }) => type === FdGameActions.CreateOrderSuccess.type)).toMatchObject({ payload: { issueNO: '8' } });
    });

    it('of a multi-pick play is one order for all its combinations, in the chosen prize mode', async () => {
      // Chosen in advance so that bz5 is the play whose keyboard opens.
      stored[MY_FD_GAMES_KEY + 'hk6'] = ['bz5'];
      await opened();
      store.dispatch(FdGameActions.ChangeBetAmount(10));
      tap('bz5', '01', '02', '03', '04', '05', '06', '07');
      store.dispatch(FdGameActions.UpdateMode(1800));
      bet();
      // Seven numbers make 21 combinations of five, sent as one item. At mode 1800 the odds are
      // the basic 2, so the bonus is 10 × 2 = 20.
      expect(bets[0].items).toMatchObject([
        { betCount: 21, betAmount: 10, multiCount: 10, orgNum: '01,02,03,04,05,06,07', mode: 1800, bonusAmount: 20 },
      ]);
    });

    // Both cases spoil a selection that could otherwise be sent, and nothing at all may go out,
    // not even the items that still have a stake.
    it.each([
      ["another lottery's issue", () => onSale('hk6'), showPrompt('当前期号加载中，请稍候再试！')],
      [
        'an item without a stake',
        () => {
          store.dispatch(FdGameActions.ChangeBetAmount(0));
          // A quick pick, unlike a tap, is possible with an amount of 0 and so leaves an item
          // without a stake.
          store.dispatch(FdGameActions.SelectKeyboardByNums({ index: 1, nums: [1] }));
        },
        showError('请先设置当前筹码！'),
      ],
    ])('is not sent with %s', async (_, spoil, message) => {
      await select();
      spoil();
      bet();
      expect([bets.length, seen.at(-1)]).toEqual([0, message]);
    });

    it('shows what quick picks cost that were made before there was an amount, and then sends them', async () => {
      await opened();
      store.dispatch(FdGameActions.SelectKeyboardByNums({ index: 0, nums: [1, 2] }));
      store.dispatch(FdGameActions.ChangeBetAmount(10));
      bet();
      // The first bet only gives both picks their stake of 10, so that the member sees the total
      // of 20 before anything is sent.
      expect([bets.length, store.selectSignal(getFdTotalBetAmount)()]).toEqual([0, 20]);
      bet();
      expect(bets[0].items).toMatchObject([{ betAmount: 10 }, { betAmount: 10 }]);
    });

    it.each([
      [{ errorMessage: '余额不足' }, showPrompt('余额不足')],
      [{ errorCode: '22003', errorMessage: '已封盘' }, GameActions.UpdateShowLoading(true)],
    ])('that is refused with %j stays selected', async (refusal, outcome) => {
      await select();
      bet();
      bets[0].answer.next(answerOf<PlacedBet>(null, refusal));
      expect([seen.at(-1), store.selectSignal(getFdBetCount)()]).toEqual([outcome, 3]);
    });

    it('that the server prices otherwise has the odds renewed, and stays selected as far as they offer it', async () => {
      // Three rounds follow: odds that are the same, odds that have lost a play, and odds that
      // have lost a number.
      await select();
      const refuse = () => {
        bet();
        bets.at(-1)!.answer.next(answerOf<PlacedBet>(null, { errorMessage: '奖金模式错误！' }));
        bets.at(-1)!.answer.complete();
      };
      refuse();
      configs.at(-1)!.answer.next(answerOf(ssc));
      expect(store.selectSignal(getFdBetCount)()).toBe(3);
      refuse();
      // On a slow line the member has changed the chip by then.
      store.dispatch(FdGameActions.ChangeBetAmount(5));
      // Only the first play is left, and its highest mode is below the chosen 1980, so the mode
      // has to come down to 1900.
      const games = { ssc1stdwd: { ...ssc.games['ssc1stdwd'], maxMode: 1900 } };
      configs.at(-1)!.answer.next(answerOf({ ...ssc, games }));
      expect(state()).toMatchObject({ maxMode: 1900, mode: 1900, betAmount: 5 });
      // The two items left keep the stake of 10 they were selected with, although the chip amount
      // is now 5.
      expect(store.selectSignal(getFdTotalBetAmount)()).toBe(20);

      store.dispatch(FdGameActions.UpdateMode(1850));
      refuse();
      const [one, two] = games.ssc1stdwd.oddsList;
      configs.at(-1)!.answer.next(
        answerOf({
          ...ssc,
          games: {
            ssc1stdwd: game('第一球', [
              { ...one, oddsCode: '7' },
              { ...two, odds: 1.8 },
            ]),
          },
        }),
      );
      expect(TestBed.inject(ToRead).tooSoon('stake', performance.now())).toBe(true);
      bet();
      // Code 1 is no longer offered, so 2 is sent alone, with the new odds: 1.8 × 1850 / 1800 =
      // 1.85, times 10 gives 18.5.
      expect(bets.at(-1)!.items).toMatchObject([{ orgNum: '2', betAmount: 10, mode: 1850, bonusAmount: 18.5 }]);
    });
  });

  it('keeps the shown play among at most ten chosen ones, and stores these', async () => {
    const places: number[] = [];
    TestBed.inject(AppEvents).subscribe(FD_GAME_INDEX_EVENT, (place) => places.push(place));
    await opened();
    // Together with `zhengma1` these would be eleven, so the last one is refused with the message.
    for (const play of ['zhengma2', 'zhengma3', 'zhengma4', 'zhengma5', 'zhengma6', 'tema', 'duping', 'banbo', 'texiao', 'yixiao']) {
      store.dispatch(FdGameActions.AddFdGame(play));
    }
    expect([state().myGameIDs.length, seen.at(-1)]).toEqual([10, showPrompt('最多只能添加10个玩法！')]);
    store.dispatch(FdGameActions.RemoveFdGameSuccess('zhengma1'));
    // The removed play was the one shown; its neighbour takes over at place 0, and that place is
    // announced as an event.
    expect([state().activeGameID, store.selectSignal(getMyFdGames)()[0].gameName, places.at(-1)]).toEqual(['zhengma2', '正码2', 0]);
    store.dispatch(FdGameActions.SaveMyFdGameIDs('hk6'));
    expect(stored[MY_FD_GAMES_KEY + 'hk6']).toEqual(state().myGameIDs);
    store.dispatch(FdGameActions.RestPage());
    // The state has no chosen plays after the reset, and saving now must not replace the nine
    // stored ones by an empty list.
    store.dispatch(FdGameActions.SaveMyFdGameIDs('hk6'));
    expect((stored[MY_FD_GAMES_KEY + 'hk6'] as string[]).length).toBe(9);
  });
});
