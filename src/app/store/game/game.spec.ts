import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { AppActions, showPrompt } from '../../core/app-actions';
import { AppEvents, GAME_INDEX_EVENT } from '../../core/app-events';
import { ToRead } from '../../core/to-read';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { AppStorage } from '../../device/app-storage';
import { GameContext, KeyboardType } from '../../rules/play-config';
import { LotteryConfig, LotteryProvider } from '../../services/lottery.provider';
import type { LoginAnswer } from '../../services/user.provider';
import { PlaysMemory, officialKeys } from '../betting/plays-memory';
import { LoginActions } from '../login/actions';
import { loginReducer } from '../login/reducer';
import { OrderRequestActions } from '../order-requests/actions';
import { SettingActions } from '../setting/actions';
import { settingReducer } from '../setting/reducer';
import { getGameState } from '../slices';
import { GameActions } from './actions';
import { GameEffects } from './effects';
import { gameReducer } from './reducer';
import { typedNumbers } from './typed-numbers';

/**
 * Each id becomes a play named after itself, with modes 1800 to 1900, so the highest mode that
 * tests expect is 1900. `isDragMode` 1 lets a remembered mode count; 0 does not.
 */
const config = (games: readonly string[], isDragMode = 1): LotteryConfig => ({
  lotteryName: '',
  isDragMode,
  games: Object.fromEntries(games.map((id) => [id, { gameName: id, minMode: 1800, maxMode: 1900, minBonus: 1.8 }])),
});
/**
 * A timer fires after the pending promise callbacks have run, so the chained reads of the
 * asynchronous storage are done when this resolves.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

describe('official play', () => {
  let store: Store;
  let seen: Action[];
  let stored: Map<string, unknown>;
  // The provider hands out whatever subject this holds at the moment of the call. Replacing it
  // therefore separates a later request from an earlier one.
  let server: Subject<ApiResponse<LotteryConfig>>;

  const game = () => store.selectSignal(getGameState)();
  // Emits without completing, so one request can receive several answers in a row.
  const answer = (items: LotteryConfig | null) => server.next({ success: true, items, errorMessage: '' } as ApiResponse<LotteryConfig>);
  const open = async (lotteryID: string, lotteryGroupID = 'ssc') => {
    store.dispatch(GameActions.Load({ lotteryID, lotteryGroupID }));
    await settled();
  };
  // Goes straight to `LoadSuccess`, past storage and server; the effects that follow it still load
  // the play's rules and rows.
  const show = (lotteryGroupID: string, gameID: string, isDragMode = 1) =>
    store.dispatch(
      GameActions.LoadSuccess({
        lottery: { lotteryID: 'x', lotteryGroupID },
        lotteryConfig: config([gameID], isDragMode),
        myGameIDs: [gameID],
        activeGameID: gameID,
      }),
    );
  // One string for each row, holding its selected codes: "0,1" when two are chosen, "" when none
  // are.
  const rows = () =>
    game().keyboardGroups.map(({ keyboards }) =>
      keyboards
        .filter(({ status }) => status)
        .map(({ code }) => code)
        .join(),
    );

  beforeEach(() => {
    [seen, stored, server] = [[], new Map(), new Subject()];
    TestBed.configureTestingModule({
      providers: [
        provideStore({ game: gameReducer, login: loginReducer, setting: settingReducer }),
        provideEffects(GameEffects),
        {
          provide: AppStorage,
          useValue: {
            // A key that was never set gives null, not undefined.
            get: async (key: string) => stored.get(key) ?? null,
            set: async (key: string, value: unknown) => stored.set(key, value),
          },
        },
        { provide: LotteryProvider, useValue: { getLotteryConfig: () => server } },
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true } },
        { provide: ViewProvider, useValue: {} },
      ],
    });
    store = TestBed.inject(Store);
    // Records actions from here on, before a test dispatches its first, so `seen.at(-1)` is the
    // latest action, including those that effects send.
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
  });

  // Columns: lottery, plays offered, plays chosen earlier, play shown last, play to be shown,
  // menu. Without a choice, "pk10dwd" wins although "pk10q2" stands first. Plays no longer offered
  // drop out, and if none is left the first offered one is taken. In the last case "ssc5" was
  // shown last but is not in the menu, so "ssc4" opens.
  it.each([
    ['bjpk10', ['pk10q2', 'pk10dwd1', 'pk10dwd'], null, '', 'pk10dwd', ['pk10dwd']],
    ['cqssc', ['dwd0', 'ssc5', 'ssc1xdwd'], null, '', 'ssc1xdwd', ['ssc1xdwd']],
    ['cqssc', ['ssc5', 'ssc4'], ['gone'], '', 'ssc5', ['ssc5']],
    ['cqssc', ['ssc5', 'ssc4'], ['ssc4', 'gone', 'ssc5'], 'ssc5', 'ssc5', ['ssc4', 'ssc5']],
    ['cqssc', ['ssc5', 'ssc4'], ['ssc4'], 'ssc5', 'ssc4', ['ssc4']],
  ])('opens %s, of %j with %j chosen and "%s" last, with %s', async (lotteryID, offered, chosen, last, active, menu) => {
    stored.set(officialKeys.chosen + lotteryID, chosen);
    localStorage.setItem(officialKeys.last + lotteryID, last);
    await open(lotteryID);
    answer(config(offered));
    expect(game()).toMatchObject({ activeGameID: active, myGameIDs: menu });
  });

  it('shows what the device remembers until the server has answered', async () => {
    // Not awaited: the wait inside `open` gives the write time to finish too.
    void TestBed.inject(PlaysMemory).keep(officialKeys, 'cqssc', config(['old']));
    await open('cqssc');
    expect(game().activeGameID).toBe('old');
    answer(config(['new']));
    expect(game().activeGameID).toBe('new');
    expect(stored.get(officialKeys.config + 'cqssc')).toMatchObject(game().lotteryConfig!);
    // Logging in puts the slice back to its initial state, so the plays of the previous session
    // are gone.
    store.dispatch(LoginActions.LoginSuccess({} as LoginAnswer));
    expect(game().lotteryConfig).toBeNull();
  });

  it('keeps the chosen numbers when the server says what is shown already', async () => {
    await open('cqssc');
    answer(config(['ssc1xdwd']));
    store.dispatch(GameActions.RestPage());
    await open('cqssc');
    // Selected while the remembered config is shown and the second answer is still due. If an
    // equal answer laid the rows out again, this selection would be lost.
    store.dispatch(GameActions.SelectAllKeyboard(0));
    answer(config(['ssc1xdwd']));
    expect(rows()[0]).toBe('0,1,2,3,4,5,6,7,8,9');
  });

  it('keeps the plays that were chosen before the server said what is offered now', async () => {
    void TestBed.inject(PlaysMemory).keep(officialKeys, 'cqssc', config(['ssc5', 'ssc4']));
    await open('cqssc');
    // The menu held "ssc5" alone and becomes "ssc5", "ssc4". The newly offered "ssc3" must not
    // enter it by itself, and "ssc4" leaves once a second answer no longer offers it.
    store.dispatch(GameActions.AddGame('ssc4'));
    answer(config(['ssc5', 'ssc4', 'ssc3']));
    expect(game().myGameIDs).toEqual(['ssc5', 'ssc4']);
    answer(config(['ssc5', 'ssc3']));
    expect(game().myGameIDs).toEqual(['ssc5']);
  });

  it('asks what is offered now when a bet was refused', async () => {
    await open('cqssc');
    answer(config(['old']));
    server.complete();
    // Must be in place before the refusal is dispatched, because that action makes the effects ask
    // again.
    server = new Subject();
    store.dispatch(OrderRequestActions.CreateOrdersFail('奖金模式错误！'));
    answer(config(['new']));
    expect(game().activeGameID).toBe('new');
  });

  it('a refused bet keeps its numbers and amounts, and is reckoned by the new odds', async () => {
    await open('cqssc');
    answer(config(['ssc1xdwd', 'ssc5']));
    store.dispatch(GameActions.SelectAllKeyboard(0));
    store.dispatch(GameActions.UpdateMultiCount(5));
    store.dispatch(GameActions.UpdateMode(1850));
    server.complete();
    server = new Subject();
    store.dispatch(OrderRequestActions.CreateOrdersFail('奖金已变更，请重新投注！'));
    // An emptied amount is a value to keep as well: the renewal must leave null and not fall back
    // to 1.
    store.dispatch(GameActions.UpdateMultiCount(null));
    // The config is taken out because it has to change; everything else except the check result
    // must come through the renewal as it was.
    const { lotteryConfig, keyboardGroups, ...chosen } = game();
    // The upper mode falls to 1850, exactly the mode chosen above, so that mode remains allowed.
    const worse = { gameName: '', minMode: 1800, maxMode: 1850, minBonus: 1.7 };
    answer({ ...lotteryConfig!, games: { ssc1xdwd: worse } });
    // The bonus grows with the mode from `minBonus` at `minMode`: 1.7 × 1850 / 1800 is about
    // 1.7472. The ten digits of row 0 make ten bets.
    const bonusAmount = (1.7 * 1850) / 1800;
    expect(game()).toMatchObject({ ...chosen, keyboardGroups, checkResult: { betCount: 10, bonusAmount: expect.closeTo(bonusAmount, 5) } });
    expect(TestBed.inject(ToRead).tooSoon('odds', performance.now())).toBe(true);
  });

  it('leaves the page of a lottery without plays, and looks again the next time', async () => {
    await open('cqssc');
    answer(config([]));
    // With no plays to show, the last action is the one that reports the failure and leaves the
    // page.
    expect(seen.at(-1)).toEqual(AppActions.LoadFailAndPop('该彩种维护中，请稍候再试！'));
    store.dispatch(GameActions.RestPage());
    await open('cqssc');
    answer(config(['ssc5']));
    expect(game().activeGameID).toBe('ssc5');
  });

  it('an answer for the lottery before reaches nobody', async () => {
    await open('cqssc');
    // Keeps hold of the first request's subject, so that it can answer after another lottery has
    // been asked for. The second request stays unanswered, hence the lottery is still null.
    const late = server;
    server = new Subject();
    store.dispatch(GameActions.Load({ lotteryID: 'tjssc', lotteryGroupID: 'ssc' }));
    late.next({ success: true, items: config(['ssc5']), errorMessage: '' });
    expect(game().lottery).toBeNull();
  });

  // Both limits count as allowed: 1800 and 1900 are kept, while 1799 and 1901 give way to the
  // highest mode. So does 0, which means nothing usable is remembered, and so does any memory when
  // `isDragMode` is 0.
  it.each([
    [0, 1850, 1900],
    [1, 1800, 1800],
    [1, 1900, 1900],
    [1, 1799, 1900],
    [1, 1901, 1900],
    [1, 0, 1900],
  ])('with a choice of modes of %s, and %s remembered, starts at %s', (isDragMode, remembered, mode) => {
    // Has to come before `show`, since the remembered mode is read while the play loads.
    store.dispatch(SettingActions.ChangeMode(remembered));
    show('ssc', 'ssc1xdwd', isDragMode);
    expect(game()).toMatchObject({ mode, unit: 1, multiCount: 1 });
  });

  it('lays out the rows of the play that it is told', () => {
    // Has no `subType`, so the positions fall back to those of `SubType.FIVE`.
    const play = { digits: [{ title: '胆码', codes: ['0', '1'] }], keyboardType: KeyboardType.NORMAL } as unknown as GameContext;
    for (const told of [
      GameActions.LoadContextSuccess({ gameContext: play, memoryMode: null, memoryUnit: null, memoryMultiCount: null }),
      GameActions.ResetKeyboardSuccess(play),
    ]) {
      // `ResetKeyboardSuccess` empties the rows in the reducer, so in the second round they cannot
      // be left over from the first.
      store.dispatch(told);
      expect(game().keyboardGroups).toMatchObject([{ title: '胆码', keyboards: [{ code: '0' }, { code: '1' }] }]);
    }
  });

  it('selects a row by place, and odd or even by number', () => {
    show('syxw', 'syxw1xdwd');
    const row = 1;
    const codes = game().keyboardGroups[row].keyboards.map(({ code }) => code);
    // The tools run one after another on the same row, so each result also shows that the earlier
    // selection was replaced.
    const after = (tool: (row: number) => Action) => {
      store.dispatch(tool(row));
      return rows()[row];
    };
    // With eleven codes the split is at index 6: "07" to "11" are big, and the middle code "06"
    // counts as small.
    expect(after(GameActions.SelectBigKeyboard)).toBe(codes.slice(Math.ceil(codes.length / 2)).join());
    expect(after(GameActions.SelectSmallKeyboard)).toBe(codes.slice(0, Math.ceil(codes.length / 2)).join());
    expect(after(GameActions.SelectOddKeyboard)).toBe('01,03,05,07,09,11');
    expect(after(GameActions.SelectEvenKeyboard)).toBe('02,04,06,08,10');
    expect(after(GameActions.SelectAllKeyboard)).toBe(codes.join());
    expect(after(GameActions.SelectClearKeyboard)).toBe('');
  });

  // For "ssc" a blank parts bets. For the others it belongs to a bet as long as a line break,
  // comma or semicolon parts them: "01 02 03;04 05 06" gives two entries, but "01 02 03" alone
  // gives three.
  it.each([
    ['ssc', '12345 54321\n11111', '12345,54321,11111'],
    ['syxw', '01 02 03;04 05 06', '010203,040506'],
    ['syxw', '01 02 03', '01,02,03'],
    ['pk10', '01 02<br>\n03 04', '0102,0304'],
    ['pk10', '0102|0304', '0102,0304'],
  ])('reads what was typed for %s as %j', (family, text, entries) => {
    expect(typedNumbers(family, text)).toBe(entries);
  });

  it('keeps one to ten plays in the menu, the shown one among them', () => {
    // Receives the index in the menu of the shown play: 8 while "8" is shown, 0 once that is
    // removed and the first play takes over.
    const place = vi.fn();
    TestBed.inject(AppEvents).subscribe(GAME_INDEX_EVENT, place);
    const ids = Array.from({ length: 9 }, (_, index) => `${index}`);
    const lottery = { lotteryID: 'x', lotteryGroupID: 'ssc' };
    store.dispatch(GameActions.LoadSuccess({ lottery, lotteryConfig: config(ids), myGameIDs: ids, activeGameID: '8' }));
    store.dispatch(GameActions.AddGame('ten'));
    expect(place).toHaveBeenLastCalledWith(8);
    store.dispatch(GameActions.AddGame('eleven'));
    expect([seen.at(-1), game().myGameIDs.length]).toEqual([showPrompt('最多只能添加10个玩法！'), 10]);
    store.dispatch(GameActions.RemoveGameSuccess('8'));
    expect(place).toHaveBeenLastCalledWith(0);
    expect(game().activeGameID).toBe('0');
    // Tries to remove all that are left; the last one stays and is the one shown.
    [...game().myGameIDs].forEach((id) => store.dispatch(GameActions.RemoveGameSuccess(id)));
    expect(game().myGameIDs).toEqual([game().activeGameID]);
  });

  it('starts anew when its page closes, but for the amounts', () => {
    show('ssc', 'ssc1xdwd');
    store.dispatch(GameActions.UpdateUnit(0.1));
    store.dispatch(GameActions.UpdateMultiCount(5));
    store.dispatch(GameActions.UpdateShowLoading(true));
    store.dispatch(GameActions.RestPage());
    expect(game()).toMatchObject({ lottery: null, myGameIDs: [], showLoading: false, unit: 0.1, multiCount: 5, mode: 1900 });
    // With no play on the page a change of unit is not taken over, so 0.1 remains.
    store.dispatch(GameActions.UpdateUnit(1));
    expect(game().unit).toBe(0.1);
  });
});
