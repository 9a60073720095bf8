/*
 * Tests the casino halls with the real effects and the reducers of lobby and wallets, against a
 * fake CasinoProvider. Every request gets a Subject of its own, so a test can answer it late, let
 * it fail or leave it open, and then look at the store. The actions seen and the calls that end
 * the refresher are recorded along the way. Each test starts with nothing asked and the network
 * there.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { showError, showPrompt, showSuccess } from '../../core/app-actions';
import { LOBBY_REFRESHER_EVENT } from '../../core/app-events';
import { UtilProvider } from '../../core/util.provider';
import { CasinoBalance, CasinoLobby, CasinoProvider } from '../../services/casino.provider';
import type { LoginAnswer } from '../../services/user.provider';
import { LoginActions } from '../login/actions';
import { getNewGameLobbyState, getTransferAccountsState } from '../slices';
import { TransferAccountsActions } from '../transfer-accounts/actions';
import { transferAccountsReducer } from '../transfer-accounts/reducer';
import { LobbySegment, NewGameLobbyActions } from './actions';
import { NewGameLobbyEffects } from './effects';
import { newGameLobbyReducer } from './reducer';

/**
 * Status 0 stands for an account not opened yet and 1 for an open one. The balance is 5
 * throughout, so a cleared or renewed amount is easy to tell.
 */
const hall = (casinoPfCode: string, casinoStatus = 0) => ({ casinoPfCode, casinoStatus, balanceAmount: 5 }) as CasinoLobby;

describe('the casino halls of the lobby', () => {
  let store: Store;
  let seen: Action[];
  let online: boolean;
  let asked: Subject<ApiResponse<CasinoLobby[]>>[];
  let opened: Subject<ApiResponse<unknown>>[];
  // Shared by all the tests, which is why beforeEach resets it.
  const ended = vi.fn();

  const lobby = () => store.selectSignal(getNewGameLobbyState)();
  const answer = (items: CasinoLobby[] | null, errorMessage = '') => {
    // Goes to the latest request. Null items make it a refusal that carries the message.
    asked.at(-1)!.next({ success: items !== null, items, errorMessage } as ApiResponse<CasinoLobby[]>);
    asked.at(-1)!.complete();
  };
  // push returns the new length, so for the first request it gives 1 and the Subject is read back
  // from index 0.
  const ask = <T>(requests: Subject<T>[]) => requests[requests.push(new Subject<T>()) - 1];

  beforeEach(() => {
    [seen, online, asked, opened] = [[], true, [], []];
    ended.mockReset();
    TestBed.configureTestingModule({
      providers: [
        provideStore({ newGameLobby: newGameLobbyReducer, transferAccounts: transferAccountsReducer }),
        provideEffects(NewGameLobbyEffects),
        {
          provide: UtilProvider,
          useValue: { doCheckNetwork: () => online, startLoading: () => () => undefined, refresherComplete: ended },
        },
        { provide: CasinoProvider, useValue: { getCasinoLobbyList: () => ask(asked), openCasino: () => ask(opened) } },
      ],
    });
    store = TestBed.inject(Store);
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
  });

  it('come anew each time their segment is chosen, and go with the member whose balances they show', () => {
    for (const segment of [LobbySegment.CASINOS, LobbySegment.LOTTERIES, LobbySegment.CASINOS]) {
      store.dispatch(NewGameLobbyActions.ChangeSegment(segment));
    }
    // Two of the three choices are the casinos, hence two requests.
    expect([asked.length, lobby().segment]).toEqual([2, LobbySegment.CASINOS]);
    answer([hall('AG', 1)]);
    // Still open when the login comes, so its answer belongs to the member before and must not
    // fill the list.
    store.dispatch(NewGameLobbyActions.LoadCasino());
    store.dispatch(LoginActions.LoginSuccess({} as LoginAnswer));
    answer([hall('AG', 1)]);
    expect(lobby().casinos).toEqual([]);
  });

  it('are no longer waited for by whoever has gone back to the lotteries', () => {
    store.dispatch(NewGameLobbyActions.ChangeSegment(LobbySegment.CASINOS));
    // observed stays true while somebody is subscribed, so it tells whether the request was
    // dropped.
    expect(asked[0].observed).toBe(true);
    store.dispatch(NewGameLobbyActions.ChangeSegment(LobbySegment.LOTTERIES));
    expect(asked[0].observed).toBe(false);
  });

  it('keep what they show when a refresh fails, and say when it has ended, also offline', () => {
    store.dispatch(NewGameLobbyActions.LoadCasinoSuccess([hall('AG')]));
    store.dispatch(NewGameLobbyActions.Refresher());
    // The refresher must stay open until the request has an outcome.
    expect(ended).not.toHaveBeenCalled();
    answer(null, '维护中');
    expect(seen).toContainEqual(showError('维护中'));
    store.dispatch(NewGameLobbyActions.Refresher());
    asked[1].error(new Error());
    // One refresh was refused and one broke off. The hall is still shown, and the refresher was
    // ended both times.
    expect([lobby().casinos.length, ended.mock.calls.length]).toEqual([1, 2]);
    online = false;
    store.dispatch(NewGameLobbyActions.Refresher());
    // Offline there is no third request, yet the refresher is ended a third time.
    expect([asked.length, ended.mock.calls]).toEqual([2, Array(3).fill([LOBBY_REFRESHER_EVENT])]);
  });

  it('show no amount that is older than a transfer, also when an earlier refresh answers late', () => {
    store.dispatch(NewGameLobbyActions.LoadCasinoSuccess([hall('AG')]));
    store.dispatch(NewGameLobbyActions.Refresher());
    // Leads to LoadCasino, which ends the running refresh and asks anew. So asked[0] is the
    // outdated refresh and asked[1] the reload.
    store.dispatch(TransferAccountsActions.TransferSuccess(''));
    asked[0].next({ success: true, items: [hall('AG')] } as ApiResponse<CasinoLobby[]>);
    // The late 5 must not come back; the amount stays unknown until the reload brings 7.
    expect(lobby().casinos[0].balanceAmount).toBeNull();
    answer([{ ...hall('AG'), balanceAmount: 7 }]);
    expect(lobby().casinos[0].balanceAmount).toBe(7);
  });

  it('show no balance from before a game when they are asked for again, also if that fails', () => {
    store.dispatch(NewGameLobbyActions.LoadCasinoSuccess([hall('AG')]));
    for (const ask of [NewGameLobbyActions.LoadCasino(), NewGameLobbyActions.Refresher()]) {
      store.dispatch(ask);
      answer(null, '维护中');
      // The hall stays listed without its amount, since a game may have changed the 5 and the
      // refusal brought no newer one.
      expect(lobby().casinos).toEqual([{ ...hall('AG'), balanceAmount: null }]);
    }
  });

  it('know the account that was opened in the wallets, where no other counts as open either', () => {
    const wallets = ['AG', 'PT'].map((casinoCode) => ({ casinoCode, casinoStatus: 0 }) as CasinoBalance);
    store.dispatch(TransferAccountsActions.LoadSuccess(wallets));
    store.dispatch(NewGameLobbyActions.LoadCasinoSuccess([hall('AG'), hall('PT')]));
    // This is the wallets' own action, not the lobby's. It must mark PT in both states and leave
    // AG at 0.
    store.dispatch(TransferAccountsActions.OpenGameSuccess('PT'));
    expect(lobby().casinos).toEqual([hall('AG'), hall('PT', 1)]);
    expect(store.selectSignal(getTransferAccountsState)().items).toMatchObject([{ casinoStatus: 0 }, { casinoStatus: 1 }]);
  });

  it('open an account once, however often it is asked for', () => {
    store.dispatch(NewGameLobbyActions.LoadCasinoSuccess([hall('AG'), hall('PT')]));
    store.dispatch(NewGameLobbyActions.OpenGame('PT'));
    // The first request is still unanswered, so this one must not send another.
    store.dispatch(NewGameLobbyActions.OpenGame('PT'));
    expect(opened.length).toBe(1);
    opened[0].next({ success: true, items: null, errorMessage: '' } as ApiResponse<unknown>);
    opened[0].complete();
    expect(lobby().casinos.map(({ casinoStatus }) => casinoStatus)).toEqual([0, 1]);
    // The one request in asked is the reload, still without an answer, so PT's status of 1 above
    // came from the success itself.
    expect([seen.filter(({ type }) => type === showSuccess('').type).at(-1), asked.length]).toEqual([showSuccess('开通成功!'), 1]);

    store.dispatch(NewGameLobbyActions.OpenGame('AG'));
    opened[1].next({ success: false, items: null, errorMessage: '暂停开户' } as ApiResponse<unknown>);
    // A refused opening shows the server's message as a prompt.
    expect(seen.at(-1)).toEqual(showPrompt('暂停开户'));
  });
});
