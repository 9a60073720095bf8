/*
 * Runs the real lottery reducer, effects and selectors together in a store, with only the network
 * check and LotteryProvider faked. Each request for a catalogue or for favourites gets its own
 * Subject, so a test decides when, in which order and whether it is answered, and counts requests
 * by the length of the array. The choice stored on the device is the variable `stored`, where null
 * means that nothing has been stored. Most tests go through `load`, which asks, answers and then
 * waits for the stored choice to be read.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { AppActions, showError } from '../../core/app-actions';
import { AppEvents, LOBBY_REFRESHER_EVENT } from '../../core/app-events';
import { UtilProvider } from '../../core/util.provider';
import { Lottery, LotteryGroup, LotteryProvider } from '../../services/lottery.provider';
import type { LoginAnswer } from '../../services/user.provider';
import { GameLobbyActions } from '../game-lobby/actions';
import { LoginActions } from '../login/actions';
import { loginReducer } from '../login/reducer';
import { NewGameLobbyActions } from '../new-game-lobby/actions';
import { TeamOrderHistActions } from '../team-order-hist/actions';
import { TransferAccountsActions } from '../transfer-accounts/actions';
import { LotteryActions } from './actions';
import { LotteryEffects } from './effects';
import { lotteryReducer } from './reducer';
import {
  getEnabledLotteryGroups,
  getLotteryByID,
  getLotteryGroupsExceptVr,
  getLotteryMyLotteryIds,
  getLotteryOptions,
  getMyLotteries,
} from './selectors';

/**
 * The ID serves as the name too, and a lottery is open unless told otherwise.
 */
const lottery = (lotteryID: string, enableStatus = 1, more: Partial<Lottery> = {}) =>
  ({ lotteryID, lotteryName: lotteryID, enableStatus, ...more }) as Lottery;
/**
 * One group mixes open and closed lotteries, one has only a closed one and so drops out of the
 * enabled groups, and one belongs to an outside platform.
 */
const groups = [
  { lotteryGroupID: 'ssc', lotteries: [lottery('cq'), lottery('xj'), lottery('shut', 0)] },
  { lotteryGroupID: 'kl8', lotteries: [lottery('bj', 0)] },
  { lotteryGroupID: 'vr', pfCode: 'VR', lotteries: [lottery('race', 1, { casinoPfCode: 'VR', connectURL: 'https://vr/demo' })] },
] as LotteryGroup[];

describe('the lottery catalogue', () => {
  let store: Store;
  let seen: Action[];
  let online: boolean;
  let stored: string[] | null;
  let catalogues: Subject<ApiResponse<LotteryGroup[]>>[];
  let favourites: Subject<ApiResponse<string[]>>[];

  // `push` returns the new length, so length minus 1 is the index of the Subject just added: the
  // first request gets index 0.
  const ask = <T>(asked: Subject<T>[]) => asked[asked.push(new Subject<T>()) - 1];
  const ok = <T>(items: T) => ({ success: true, items, errorMessage: '' }) as ApiResponse<T>;
  // A timer fires after the promise callbacks that are already queued, so the answers of
  // getMyLotteryList have been handled by then.
  const settled = () => new Promise((resolve) => setTimeout(resolve));
  const chosen = () => store.selectSignal(getLotteryMyLotteryIds)();
  // Takes the lottery from the selector because the reducer trusts the payload's `isChecked`. It
  // works for open lotteries only, as closed ones aren't found.
  const toggle = (lotteryID: string) => store.dispatch(LotteryActions.ToggleLottery(store.selectSignal(getLotteryByID(lotteryID))()!));
  const login = (token: string) => store.dispatch(LoginActions.LoadSuccess({ username: '', password: '', token }));

  async function load(catalogue = groups): Promise<void> {
    store.dispatch(LotteryActions.Load());
    // Answers the newest request; earlier ones stay open unless a test answers them.
    catalogues.at(-1)!.next(ok(catalogue));
    await settled();
  }

  beforeEach(async () => {
    [seen, online, stored, catalogues, favourites] = [[], true, null, [], []];
    TestBed.configureTestingModule({
      providers: [
        provideStore({ login: loginReducer, lottery: lotteryReducer }),
        provideEffects(LotteryEffects),
        {
          provide: UtilProvider,
          useValue: { doCheckNetwork: () => online },
        },
        {
          provide: LotteryProvider,
          useValue: {
            getLotteryList: () => ask(catalogues),
            refLotteryList: () => ask(catalogues),
            getFavList: () => ask(favourites),
            // Reads `stored` at the time of the call, so a test can set it after the setup but
            // before `load`.
            getMyLotteryList: () => Promise.resolve(stored),
            // Assigns first and then resolves with undefined, so the new value can be checked
            // right after the dispatch.
            saveMyLotteryList: (ids: string[]) => Promise.resolve(void (stored = ids)),
          },
        },
      ],
    });
    store = TestBed.inject(Store);
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
    await settled();
  });

  it('loads for every new token, and for pages only while there is none', async () => {
    store.dispatch(LotteryActions.TryLoad());
    expect(catalogues.length).toBe(1);
    login('a');
    expect(catalogues.length).toBe(2);

    catalogues[0].next(ok([groups[0]]));
    // The first request was overtaken by the login, so its late answer must not count. The 1 is
    // the entry for all lotteries; had the group been taken, there would be 1 + 3 = 4.
    expect(store.selectSignal(getLotteryOptions)().length).toBe(1);
    catalogues[1].next(ok(groups));
    // The same token again, a logout, and a page's load while the catalogue is there ask for
    // nothing.
    login('a');
    store.dispatch(LoginActions.Logout());
    store.dispatch(TeamOrderHistActions.Load());
    expect(catalogues.length).toBe(2);
    // Each opened outside account asks anew, as the catalogue may now tell an address: 2 + 3 = 5
    // requests.
    store.dispatch(TransferAccountsActions.OpenGameSuccess(''));
    store.dispatch(NewGameLobbyActions.OpenGameSuccess(''));
    store.dispatch(GameLobbyActions.OpenGameSuccess({ lobbyType: 1, casinoCode: '', status: 1, connectURL: '' }));
    expect(catalogues.length).toBe(5);
  });

  it('is waited for by pages that come while it is on its way, unless its answer got lost', async () => {
    login('a');
    store.dispatch(LotteryActions.TryLoad());
    expect(catalogues.length).toBe(1);
    // A minute later the unanswered request no longer holds others back, so the next TryLoad sends
    // a second one.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 60000);
    store.dispatch(LotteryActions.TryLoad());
    vi.restoreAllMocks();
    expect(catalogues.length).toBe(2);
    // After a failure nothing is on its way any more, so the next page may ask at once.
    catalogues[1].error(new Error());
    store.dispatch(LotteryActions.TryLoad());
    expect(catalogues.length).toBe(3);
  });

  it('shows open lotteries; filters name the closed ones too', async () => {
    await load();
    const ids = (list: { lotteryGroupID: string }[]) => list.map(({ lotteryGroupID }) => lotteryGroupID);
    expect(ids(store.selectSignal(getEnabledLotteryGroups)())).toEqual(['ssc', 'vr']);
    expect(ids(store.selectSignal(getLotteryGroupsExceptVr)())).toEqual(['ssc']);
    expect(store.selectSignal(getLotteryByID('shut'))()).toBeUndefined();
    // "-1" is the entry for all lotteries; "shut" and "bj" are closed but still listed, in
    // catalogue order.
    expect(
      store
        .selectSignal(getLotteryOptions)()
        .map(({ value }) => value),
    ).toEqual(['-1', 'cq', 'xj', 'shut', 'bj', 'race']);
  });

  it('keeps the chosen lotteries in their order, on the device from the moment the page is left', async () => {
    // Holds a closed lottery and a double. The reducer drops only what isn't open, so the second
    // "xj" must be gone before the choice reaches it.
    stored = ['xj', 'shut', 'xj', 'cq'];
    await load();
    expect(chosen()).toEqual(['xj', 'cq']);
    // From xj, cq: adding race gives xj, cq, race; the first xj takes it out, the second puts it
    // back at the end.
    toggle('race');
    toggle('xj');
    toggle('xj');
    expect(
      store
        .selectSignal(getMyLotteries)()
        .map(({ lotteryID }) => lotteryID),
    ).toEqual(['cq', 'race', 'xj']);
    // Still the four old entries: toggling changes the state alone, and SaveMyLottery does the
    // writing.
    expect(stored.length).toBe(4);
    store.dispatch(LotteryActions.SaveMyLottery());
    expect(stored).toEqual(['cq', 'race', 'xj']);
  });

  it('never wipes the stored choice because no catalogue came', async () => {
    stored = ['cq'];
    // The chosen list is empty here merely because nothing was loaded, so saving must leave the
    // device as it is.
    store.dispatch(LotteryActions.SaveMyLottery());
    expect(stored).toEqual(['cq']);
    await load();
    toggle('cq');
    store.dispatch(LotteryActions.SaveMyLottery());
    // An empty list is written once the member has emptied it, and differs from null, which would
    // let the server's favourites in.
    expect(stored).toEqual([]);
  });

  it("takes the server's favourites while none are stored, also after it failed to tell them", async () => {
    await load();
    // A failed answer must not count as "no favourites": the next load has to ask again.
    favourites[0].error(new Error());
    await load();
    favourites[1].next(ok(['shut', 'cq']));
    expect(chosen()).toEqual(['cq']);
    // The favourites, less the closed "shut", are shown but not written to the device.
    expect(stored).toBeNull();
  });

  it("waits for the server's favourites also when the page is left on which nothing was chosen", async () => {
    await load();
    // Leaving without a choice must not count as choosing nothing, or the answer below would be
    // ignored.
    store.dispatch(LotteryActions.SaveMyLottery());
    favourites[0].next(ok(['cq']));
    expect(chosen()).toEqual(['cq']);
  });

  it("keeps what was chosen before the server's favourites came", async () => {
    await load();
    // A choice made in the meantime wins over the favourites that arrive later.
    toggle('xj');
    favourites[0].next(ok(['cq']));
    expect(chosen()).toEqual(['xj']);
  });

  it('never shows a member the way into the outside account of another', async () => {
    await load();
    expect(store.selectSignal(getLotteryByID('race'))()?.connectURL).toBe('https://vr/demo');
    // This request goes out before the login and is answered after it, so its answer may carry the
    // former member's address.
    store.dispatch(LotteryActions.Refresher());
    store.dispatch(LoginActions.LoginSuccess({ token: 'next' } as LoginAnswer));
    catalogues[1].next(ok(groups));
    // The lottery itself stays in the list; just its address is gone.
    expect(store.selectSignal(getLotteryByID('race'))()).toMatchObject({ casinoPfCode: 'VR', connectURL: undefined });
  });

  it('says when a refresh has ended, however it ended', () => {
    const ended = vi.fn();
    TestBed.inject(AppEvents).subscribe(LOBBY_REFRESHER_EVENT, ended);
    store.dispatch(LotteryActions.Refresher());
    // A refusal arrives as an ordinary answer with `success` false and no items, unlike the error
    // of the second refresh.
    catalogues[0].next({ success: false, items: null, errorMessage: '维护中' } as unknown as ApiResponse<LotteryGroup[]>);
    catalogues[0].complete();
    expect(seen).toContainEqual(showError('维护中'));
    const error = new Error();
    store.dispatch(LotteryActions.Refresher());
    catalogues[1].error(error);
    expect(seen.at(-1)).toEqual(AppActions.HandleError(error));
    expect(ended).toHaveBeenCalledTimes(2);

    online = false;
    store.dispatch(LotteryActions.Refresher());
    // Without a network no request is sent, and the event isn't raised either: both counts stay at
    // 2.
    expect(catalogues.length).toBe(2);
    expect(ended).toHaveBeenCalledTimes(2);
  });
});
