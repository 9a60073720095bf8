import type { LobbyPlatform } from '../../services/casino.provider';
import type { LoginAnswer } from '../../services/user.provider';
import { LoginActions } from '../login/actions';
import { NewGameLobbyActions } from '../new-game-lobby/actions';
import { TransferAccountsActions } from '../transfer-accounts/actions';
import { GameLobbyActions } from './actions';
import { gameLobbyReducer } from './reducer';

const platform = (casinoCode: string) => ({ casinoCode, casinoStatus: 0, casinoURL: '' }) as LobbyPlatform;

it('an opened platform gets its address, the others don’t, and the next member finds none', () => {
  const list = [platform('AG'), platform('PT')];
  const shown = gameLobbyReducer(undefined, GameLobbyActions.LoadSuccess({ lobbyType: 1, list }));
  const address = { status: 1, connectURL: 'https://pt' };
  const opened = gameLobbyReducer(shown, GameLobbyActions.OpenGameSuccess({ lobbyType: 1, casinoCode: 'PT', ...address }));
  expect(opened.lobbyList[1]).toEqual([platform('AG'), { ...platform('PT'), casinoStatus: 1, casinoURL: 'https://pt' }]);
  expect(gameLobbyReducer(opened, LoginActions.LoginSuccess({} as LoginAnswer)).lobbyList).toEqual({});
});

it('an account counts as open in each lobby of its platform, wherever it was opened', () => {
  const lobbies = [1, 2].map((lobbyType) => GameLobbyActions.LoadSuccess({ lobbyType, list: [platform('AG'), platform('PT')] }));
  const shown = lobbies.reduce(gameLobbyReducer, undefined as never);
  const here = GameLobbyActions.OpenGameSuccess({ lobbyType: 1, casinoCode: 'PT', status: 1, connectURL: 'https://pt' });
  for (const opened of [here, TransferAccountsActions.OpenGameSuccess('PT'), NewGameLobbyActions.OpenGameSuccess('PT')]) {
    expect(gameLobbyReducer(shown, opened).lobbyList[2]).toEqual([platform('AG'), { ...platform('PT'), casinoStatus: 1 }]);
  }
});
