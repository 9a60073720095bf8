/*
 * Runs the WsClient against a fake WebSocket, fake time and a real store, from the choice of a
 * line to the actions that pushed messages cause. Before each test the client follows the store
 * and a member is logged in, but no line is known yet, so the tests decide when the first socket
 * appears. They then play the server through the newest fake socket and read the outcome from the
 * list of sockets, the dispatched actions or the state.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { ActionsSubject, Store, provideStore } from '@ngrx/store';
import { NEVER } from 'rxjs';
import { AppActions, showPrompt, showWin } from '../../core/app-actions';
import { AppEvents, WIN_NOTIFY_EVENT } from '../../core/app-events';
import { AnnouncedActions, beforeChange } from '../../core/before-change';
import type { IssueInfo } from '../../core/issue-info';
import { NetworkWatcher } from '../../core/network-watcher';
import { UtilProvider } from '../../core/util.provider';
import { PHONE } from '../../device/phone';
import { AccountProvider } from '../../services/account.provider';
import { DomainActions, DomainHealthStatus } from '../../store/domain-health/actions';
import { domainHealthReducer } from '../../store/domain-health/reducer';
import { HomeActions } from '../../store/home/actions';
import { IssueInfoActions } from '../../store/issue-info/actions';
import { issueInfoReducer } from '../../store/issue-info/reducer';
import { LoginActions } from '../../store/login/actions';
import { loginReducer } from '../../store/login/reducer';
import { OpenCodeDetailActions } from '../../store/open-code-detail/actions';
import { openCodeDetailReducer } from '../../store/open-code-detail/reducer';
import { OpenCodeTrendActions } from '../../store/open-code-trend/actions';
import { openCodeTrendReducer } from '../../store/open-code-trend/reducer';
import { UserInfoActions } from '../../store/user-info/actions';
import { UserInfoEffects } from '../../store/user-info/effects';
import { userInfoReducer } from '../../store/user-info/reducer';
import { getIssueInfoState, getUserInfoState } from '../../store/slices';
import { WsClientEffects } from './effects';
import { WsClient } from './ws-client';

/**
 * Keeps the game slice as initialState sets it, with lottery 7 open, whatever is dispatched.
 */
const asItIs = (state = null) => state;

class Socket {
  /**
   * The client sees this class as the global WebSocket, where OPEN would be undefined without this
   * line.
   */
  static readonly OPEN = 1;
  static all: Socket[] = [];
  /**
   * Counts as open from the start, while onopen runs only when a test calls it.
   */
  readyState = 1;
  sent: string[] = [];
  closed = false;
  onopen?: (() => void) | null;
  onclose?: ((event: { code: number }) => void) | null;
  onmessage?: ((event: { data: string }) => void) | null;
  constructor(readonly url: string) {
    Socket.all.push(this);
  }
  send = (text: string) => this.sent.push(text);
  close(): void {
    this.closed = true;
    // A browser reports the close later; here the handler runs within the call, with the code of a
    // normal closure.
    this.lose(1000);
  }
  /**
   * A loss from outside: the handler hears the code, but closed stays false because the client did
   * not close the socket itself.
   */
  lose(code: number): void {
    this.onclose?.({ code });
  }
  /**
   * Without a message JSON.stringify leaves the key out, so say('CHECK') delivers just the type.
   */
  say = (type: string, message?: unknown) => this.onmessage?.({ data: JSON.stringify({ type, message }) });
}

describe('the push channel', () => {
  let store: Store;
  let client: WsClient;
  // Counts what the client has not closed itself; a socket that only went through lose is still
  // included.
  const open = () => Socket.all.filter((socket) => !socket.closed);
  const logIn = (token: string) => store.dispatch(LoginActions.LoadSuccess({ username: 'demo', password: null, token }));
  const last = () => Socket.all[Socket.all.length - 1];
  // The request never answers, so no loaded account overwrites the balance that the tests read.
  const getUserInfo = vi.fn(() => NEVER);
  // The two mocks keep the listeners that NetworkWatcher registers, so that a test can call them
  // later. The type stays wifi even after a disconnect.
  const network = { type: () => 'wifi', onConnect: vi.fn(), onDisconnect: vi.fn() };

  beforeEach(() => {
    // Comes before the client is made, so that its timers and the clock it reads are both under
    // the tests' control.
    vi.useFakeTimers();
    vi.spyOn(console, 'info').mockReturnValue();
    vi.stubGlobal('WebSocket', Socket);
    // The list is static and would otherwise carry sockets over from the test before.
    Socket.all = [];
    TestBed.configureTestingModule({
      providers: [
        provideStore(
          {
            ...{ login: loginReducer, domainHealth: domainHealthReducer, userInfo: userInfoReducer },
            ...{ game: asItIs, issueInfo: issueInfoReducer },
            ...{ openCodeTrend: openCodeTrendReducer, openCodeDetail: openCodeDetailReducer },
          },
          { initialState: { game: { lottery: { lotteryID: 7 } } } as never },
        ),
        { provide: ActionsSubject, useClass: AnnouncedActions },
        provideEffects(WsClientEffects, UserInfoEffects),
        { provide: AccountProvider, useValue: { getUserInfo } },
        { provide: UtilProvider, useValue: { isNative: () => true, doCheckNetwork: () => true } },
        { provide: PHONE, useValue: { network } },
      ],
    });
    store = TestBed.inject(Store);
    client = TestBed.inject(WsClient);
    // Following starts before the login, so the client first sees no token and must react to the
    // one that comes next.
    client.openSocket();
    logIn('t');
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });

  const line = (domainUrl: string) => {
    store.dispatch(DomainActions.LoadRealDomainsSuccess([{ domainUrl, healthStatus: DomainHealthStatus.CHECKING }]));
    // The dispatch has run through the store by now, so with a session the socket for this line
    // already exists and can be reported as open.
    last()?.onopen?.();
  };

  it('waits for a line, then follows it without a second socket', () => {
    expect(Socket.all).toHaveLength(0);
    line('https://a');
    store.dispatch(DomainActions.SelectDomain({ domain: 'https://b', index: 1 }));
    // Longer than the retry delay of 2000, so a retry for the abandoned line would have shown up
    // as a second open socket.
    vi.advanceTimersByTime(5000);
    expect(open().map(({ url }) => url)).toEqual(['wss://b/app/ws?token=t']);
  });

  it('pings, and opens anew when no answer comes', () => {
    line('https://a');
    vi.advanceTimersByTime(10000);
    expect(last().sent).toEqual(['ping']);
    // The answer starts the round anew: the next ping is due ten seconds from here.
    last().say('CHECK');
    vi.advanceTimersByTime(10000);
    expect(last().sent).toEqual(['ping', 'ping']);
    // This ping stays unanswered for its full ten seconds, so the client closes the socket and
    // makes a second one.
    vi.advanceTimersByTime(10000);
    expect([Socket.all.length, open().length]).toEqual([2, 1]);
  });

  it('asks at once when the phone wakes, and has what was missed after three seconds', () => {
    const dispatch = vi.spyOn(store, 'dispatch');
    const asked = () => dispatch.mock.calls.map(([action]) => action);
    const wake = () => document.dispatchEvent(new Event('visibilitychange'));
    const draws = { openCodes: [], openCodeDetail: [], totalPage: 1 };
    // The two slices show different lotteries, 7 and 8. After a wake both are refreshed, since
    // refreshDraws then asks only whether a slice has a lottery at all.
    store.dispatch(OpenCodeTrendActions.LoadSuccess({ ...draws, lotteryID: '7', lotteryGroupID: 'ssc', pageSize: 50 }));
    store.dispatch(OpenCodeDetailActions.LoadSuccess({ ...draws, lotteryID: '8', lotteryName: '八' }));
    line('https://a');
    dispatch.mockClear();
    wake();
    expect(last().sent).toEqual(['ping']);
    last().say('CHECK');
    // The first answer clears the woken flag, so the second must not refresh the draws again.
    last().say('CHECK');
    const refreshed = [
      OpenCodeTrendActions.Refresh({ lotteryID: '7', lotteryGroupID: 'ssc', pageSize: 50 }),
      OpenCodeDetailActions.Refresh({ lotteryID: '8', lotteryName: '八' }),
    ];
    expect(asked()).toEqual(refreshed);
    dispatch.mockClear();
    // One second short of the next ping.
    vi.advanceTimersByTime(9000);
    expect(Socket.all).toHaveLength(1);
    // Asleep without having left the screen: only the clock tells.
    vi.setSystemTime(Date.now() + 3600_000);
    vi.advanceTimersByTime(1000);
    expect(last().sent.length).toBeGreaterThan(1);
    // After a sleep the client waits three seconds for an answer instead of ten.
    vi.advanceTimersByTime(3000);
    expect(Socket.all).toHaveLength(2);
    expect(dispatch).not.toHaveBeenCalled();
    last().onopen?.();
    // The old connection was lost, so catchUp runs. It includes the refresh of the draws, which
    // therefore appears once although the phone also woke.
    expect(asked()).toEqual([IssueInfoActions.Resume(), UserInfoActions.Load(), ...refreshed]);
  });

  // On a living connection healthReset only refreshes draws, so the account request must come from
  // elsewhere; after a loss catchUp loads the account too, and still one request is allowed.
  it.each<[what: string, goesOn: () => void]>([
    ['lives on', () => last().say('CHECK')],
    ['was closed', () => [last().lose(1006), last().onopen?.()]],
    ['died without a word', () => [vi.advanceTimersByTime(3000), last().onopen?.()]],
  ])('asks for the account once after a sleep, when the connection %s', (_, goesOn) => {
    line('https://a');
    // Only requests made after the sleep are to be counted.
    getUserInfo.mockClear();
    vi.setSystemTime(Date.now() + 3600_000);
    document.dispatchEvent(new Event('visibilitychange'));
    goesOn();
    vi.advanceTimersByTime(5000);
    expect(getUserInfo).toHaveBeenCalledOnce();
  });

  it('tries again when a line lets it wait', () => {
    store.dispatch(DomainActions.LoadRealDomainsSuccess([{ domainUrl: 'https://a', healthStatus: DomainHealthStatus.CHECKING }]));
    // onopen is never called here, so the client gives this socket up after ten seconds and closes
    // it before it makes the next.
    vi.advanceTimersByTime(10000);
    expect([Socket.all.length, open().length]).toEqual([2, 1]);
  });

  it('comes back after a loss, but not with a token that the server refuses', () => {
    const dispatch = vi.spyOn(store, 'dispatch');
    line('https://a');
    // A first connection has missed nothing, so there is nothing to resume.
    expect(dispatch).not.toHaveBeenCalledWith(IssueInfoActions.Resume());
    last().lose(1006);
    vi.advanceTimersByTime(2000);
    expect(Socket.all).toHaveLength(2);
    // A draw may have been missed.
    last().onopen?.();
    expect(dispatch).toHaveBeenCalledWith(IssueInfoActions.Resume());
    last().lose(4999);
    // Thirty times the retry delay: after code 4999 onClose returns false, and no retry follows
    // until reConnect is called.
    vi.advanceTimersByTime(60000);
    expect(Socket.all).toHaveLength(2);
    client.reConnect();
    expect(Socket.all).toHaveLength(3);
  });

  it('lets what has been tapped go out before a win changes the balance', () => {
    line('https://a');
    const balance = () => store.selectSignal(getUserInfoState)().balanceAmount;
    const told: unknown[] = [];
    const asked = beforeChange.subscribe(() => told.push(balance()));
    last().say('CHECK');
    // With nothing lost and no wake before it, a CHECK dispatches no action, so no change is
    // announced.
    expect(told).toEqual([]);
    last().say('WIN_NOTIFY', { text: '中奖', orderStatus: 3, balanceAmount: 99 });
    asked.unsubscribe();
    // The listener still read the old balance, null, when it was told; the 99 arrived after that.
    expect([told[0], balance()]).toEqual([null, 99]);
  });

  it('stays closed while the network is down, and opens when it is back', () => {
    TestBed.inject(NetworkWatcher).init();
    line('https://a');
    // Calls the listener that init registered, as the phone does when its network goes.
    network.onDisconnect.mock.lastCall![0]();
    last().lose(1006);
    vi.advanceTimersByTime(60000);
    expect(Socket.all).toHaveLength(1);
    network.onConnect.mock.lastCall![0]();
    // The return of the network opens a socket at once, without the retry delay; the loss after it
    // is retried as usual.
    expect(Socket.all).toHaveLength(2);
    last().lose(1006);
    vi.advanceTimersByTime(2000);
    expect(Socket.all).toHaveLength(3);
  });

  it('carries no old token to the line of another server mode', () => {
    line('https://real');
    store.dispatch(DomainActions.ToTestMode());
    store.dispatch(AppActions.SessionEnded());
    // The new line arrives while there is no token, so the client ignores it until the login below
    // brings both together.
    store.dispatch(DomainActions.LoadTestDomainsSuccess([{ domainUrl: 'https://test', healthStatus: DomainHealthStatus.CHECKING }]));
    expect(open()).toHaveLength(0);
    logIn('new');
    expect(open().map(({ url }) => url)).toEqual(['wss://test/app/ws?token=new']);
  });

  it('gives the open game its draw, with eight recent ones at most, and a winner the balance', () => {
    const dispatch = vi.spyOn(store, 'dispatch');
    line('https://a');
    const record = (lotteryID: string): IssueInfo => {
      const lottery = { lotteryID, lotteryGroupID: 'ssc', lotteryName: '' };
      const draw = (index: number) => ({ ...lottery, issueNO: `${index}`, openCode: '1,2', imgURL: '' });
      // Twelve draws, so that the cut to eight shows.
      return { lottery, openCodes: Array.from({ length: 12 }, (_, index) => draw(index)) };
    };
    // Lottery 8 is not the open game's, so its draw must not reach the issue info.
    last().say('ISSUE_UPDATE', record('8'));
    expect(dispatch).not.toHaveBeenCalledWith(expect.objectContaining({ type: IssueInfoActions.LoadSuccess.type }));
    last().say('ISSUE_UPDATE', record('7'));
    expect(dispatch).toHaveBeenCalledWith(IssueInfoActions.LoadSuccess({ ...record('7'), openCodes: record('7').openCodes.slice(0, 8) }));

    const heard = vi.fn();
    TestBed.inject(AppEvents).subscribe(WIN_NOTIFY_EVENT, heard);
    const balance = () => store.selectSignal(getUserInfoState)().balanceAmount;
    const again = { ...record('9'), openCodes: [] };
    // The slice now holds lottery 9. A draw for 7 must leave it alone, although the open game is
    // 7.
    store.dispatch(IssueInfoActions.LoadSuccess(again));
    last().say('ISSUE_UPDATE', record('7'));
    expect(store.selectSignal(getIssueInfoState)(), 'an earlier order is bet again over the game').toEqual(again);

    last().say('WIN_NOTIFY', { text: '未中奖', orderStatus: 2, balanceAmount: 5 });
    // Status 2 is no win: its text is shown, but the 5 that came along is not taken over.
    expect(balance()).toBeNull();
    last().say('WIN_NOTIFY', { text: '中奖', orderStatus: 3, balanceAmount: 99 });
    // A win without an amount must not wipe out the 99.
    last().say('WIN_NOTIFY', { text: '中奖', orderStatus: 3, balanceAmount: null });
    expect(balance()).toBe(99);
    expect(dispatch).toHaveBeenCalledWith(showPrompt('未中奖'));
    expect(dispatch).toHaveBeenCalledWith(showWin('中奖'));
    expect(heard).toHaveBeenCalledWith('中奖');

    last().say('REWARD_COUNT', { items: 2 });
    expect(dispatch).toHaveBeenCalledWith(HomeActions.UpdateModalRedPacketNumber(2));
  });
});
