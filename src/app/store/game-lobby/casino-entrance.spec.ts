/*
 * Checks how a tap on a casino game reaches its address: through a window of its own, through the
 * present one, or not at all. Requests are subjects answered by hand and the clock is faked, so
 * the tests decide the order of answers and the passing of the 8 seconds. The actions that the
 * entrance dispatches are gathered from the store's stream.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { AppActions } from '../../core/app-actions';
import { UtilProvider } from '../../core/util.provider';
import { CasinoAccess, CasinoProvider, LobbyPlatform } from '../../services/casino.provider';
import { GameLobbyActions } from './actions';
import { CasinoEntrance } from './casino-entrance';

describe('the way into a casino game', () => {
  // Requests in the order of the taps; the index picks the one to answer.
  let asked: Subject<ApiResponse<CasinoAccess>>[];
  let seen: Action[];
  let entrance: CasinoEntrance;
  const [send, openWindow, toBrowserBlank, release] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
  // A refusal carries an address too, which shows that success is looked at and not the address
  // alone.
  const answer = (index: number, connectURL: string, success = true) =>
    asked[index].next({ success, items: { connectURL, status: 1 } } as ApiResponse<CasinoAccess>);

  beforeEach(() => {
    vi.useFakeTimers();
    vi.resetAllMocks();
    [asked, seen] = [[], []];
    // Not native, so enterGame tries to open a window first; release stands for the end of the
    // loading sign.
    const util = { isNative: () => false, openWindow, toBrowserBlank, startLoading: () => release };
    const connectCasino = () => asked[asked.push(new Subject()) - 1];
    TestBed.configureTestingModule({
      providers: [
        provideStore(),
        provideEffects(),
        { provide: UtilProvider, useValue: util },
        { provide: CasinoProvider, useValue: { connectCasino } },
      ],
    });
    entrance = TestBed.inject(CasinoEntrance);
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
  });
  afterEach(() => vi.useRealTimers());

  it('sends each tap its own window, opened before anything is asked', () => {
    // The sender is picked by what has been asked when the window opens: none yet gives 1, one
    // request gives 2. Were the request made before the window, the first tap would get 2 as well.
    openWindow.mockImplementation(() => (asked.length ? (address: string) => send(2, address) : (address: string) => send(1, address)));
    entrance.enterGame('AG_1');
    entrance.enterGame('AG');
    // Answered in reverse, so an address sent to the latest window instead of its own would show.
    answer(1, 'https://b');
    answer(0, 'https://a');
    expect(send.mock.calls).toEqual([
      [2, 'https://b'],
      [1, 'https://a'],
    ]);
  });

  it('leads through the own window where there is no other, and nowhere after a refusal', () => {
    openWindow.mockReturnValue(null);
    entrance.enterGame('AG');
    answer(0, 'https://a', false);
    // The loading sign goes when the request ends, not when its answer arrives, so the subject has
    // to complete.
    asked[0].complete();
    expect([toBrowserBlank.mock.calls.length, release.mock.calls.length]).toEqual([0, 1]);
    entrance.enterGame('AG');
    answer(1, 'https://a');
    expect(toBrowserBlank).toHaveBeenCalledExactlyOnceWith('https://a');
  });

  it('tells of a failure in the window of the game alone, if it has one', () => {
    // The record isn't emptied between the rounds: the window's round leaves 0 failures, and the
    // round without a window brings the count to 1.
    const told = [send, null].map((opened, index) => {
      openWindow.mockReturnValue(opened);
      entrance.enterGame('AG');
      asked[index].error(new Error('lost'));
      return seen.filter(({ type }) => type === AppActions.HandleError(null).type).length;
    });
    expect(told).toEqual([0, 1]);
  });

  it('asks for a new address 8 seconds after a stored one was used, unless the session has ended', () => {
    const platform = { casinoCode: 'AG', casinoURL: 'https://once' } as LobbyPlatform;
    entrance.enterPlatform(platform, 2);
    // One millisecond short of the wait, nothing may have been asked; the next one completes the
    // 8000.
    vi.advanceTimersByTime(7999);
    expect(seen).not.toContainEqual(GameLobbyActions.EnterGame({ casinoCode: 'AG', lobbyType: 2 }));
    vi.advanceTimersByTime(1);
    expect(seen).toContainEqual(GameLobbyActions.EnterGame({ casinoCode: 'AG', lobbyType: 2 }));
    entrance.enterPlatform(platform, 2);
    TestBed.inject(Store).dispatch(AppActions.SessionEnded());
    vi.advanceTimersByTime(8000);
    // The one found is from the first visit; the end of the session stopped the second timer
    // before it ran out.
    expect(seen.filter(({ type }) => type === GameLobbyActions.EnterGame.type)).toHaveLength(1);
  });
});
