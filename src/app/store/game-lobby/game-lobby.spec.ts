/*
 * Checks the stored lobbies, first with the reducer alone and then with the effects. The reducer
 * tests follow an account from its opening through other lobbies to the next login. The last test
 * has two lobbies under way at once and watches the shared load state named gameLobby, which
 * belongs to Load and not to a refresh.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import { Loads } from '../../core/loads';
import { UtilProvider } from '../../core/util.provider';
import { CasinoProvider, LobbyPlatform } from '../../services/casino.provider';
import type { LoginAnswer } from '../../services/user.provider';
import { LoginActions } from '../login/actions';
import { NewGameLobbyActions } from '../new-game-lobby/actions';
import { TransferAccountsActions } from '../transfer-accounts/actions';
import { GameLobbyActions } from './actions';
import { GameLobbyEffects } from './effects';
import { gameLobbyReducer } from './reducer';

/**
 * A platform on which the member has no account yet: status 0 and no address.
 */
const platform = (casinoCode: string) => ({ casinoCode, casinoStatus: 0, casinoURL: '' }) as LobbyPlatform;

it('an opened platform gets its address, the others don’t, and the next member finds none', () => {
  const list = [platform('AG'), platform('PT')];
  const shown = gameLobbyReducer(undefined, GameLobbyActions.LoadSuccess({ lobbyType: 1, list }));
  const address = { status: 1, connectURL: 'https://pt' };
  const opened = gameLobbyReducer(shown, GameLobbyActions.OpenGameSuccess({ lobbyType: 1, casinoCode: 'PT', ...address }));
  // Only PT changes; AG beside it keeps its status 0 and its place in the list.
  expect(opened.lobbyList[1]).toEqual([platform('AG'), { ...platform('PT'), casinoStatus: 1, casinoURL: 'https://pt' }]);
  // A login starts from no lobbies at all, since the addresses were made for the member before.
  expect(gameLobbyReducer(opened, LoginActions.LoginSuccess({} as LoginAnswer)).lobbyList).toEqual({});
});

it('an account counts as open in each lobby of its platform, wherever it was opened', () => {
  const lobbies = [1, 2].map((lobbyType) => GameLobbyActions.LoadSuccess({ lobbyType, list: [platform('AG'), platform('PT')] }));
  // The start value is given, though undefined, so the reducer begins with its own initial state
  // instead of taking the first action for a state.
  const shown = lobbies.reduce(gameLobbyReducer, undefined as never);
  const here = GameLobbyActions.OpenGameSuccess({ lobbyType: 1, casinoCode: 'PT', status: 1, connectURL: 'https://pt' });
  // The same account opened in lobby 1, on the transfer page and in the new lobby. The last two
  // name only the platform, without a lobby type or an address.
  for (const opened of [here, TransferAccountsActions.OpenGameSuccess('PT'), NewGameLobbyActions.OpenGameSuccess('PT')]) {
    // Lobby 2 learns the status but gets no address, even in the first case: the address stays in
    // lobby 1, where it was asked for.
    expect(gameLobbyReducer(shown, opened).lobbyList[2]).toEqual([platform('AG'), { ...platform('PT'), casinoStatus: 1 }]);
  }
});

it('a lobby that is still on its way doesn’t count as empty because another one was refreshed', () => {
  // One answer for each lobby type, with type 1 at index 0, so either can be held back.
  const answers = [1, 2].map(() => new Subject());
  // The least that the effects use of the provider: a network that is there, a loading sign that
  // does nothing and a refresher to complete.
  const util = { doCheckNetwork: () => true, startLoading: () => () => undefined, refresherComplete: () => undefined };
  TestBed.configureTestingModule({
    providers: [
      provideStore({ gameLobby: gameLobbyReducer }),
      provideEffects(GameLobbyEffects),
      { provide: UtilProvider, useValue: util },
      { provide: CasinoProvider, useValue: { getCasinoList: (lobbyType: number) => answers[lobbyType - 1] } },
    ],
  });
  const store = TestBed.inject(Store);
  store.dispatch(GameLobbyActions.Refresher(1));
  store.dispatch(GameLobbyActions.Load(2));
  answers[0].next({ success: true, items: [platform('AG')] });
  const { state } = TestBed.inject(Loads).of('gameLobby');
  // Lobby 1 has its list, but lobby 2 is still open. Had the refresh filled gameLobby too, its
  // answer would have ended the wait here.
  expect(state()).toBe('waiting');
  answers[1].error(new Error());
  // The failure of the load itself does count.
  expect(state()).toBe('failed');
});
