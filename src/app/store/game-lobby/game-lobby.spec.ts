import type { LobbyPlatform } from '../../services/casino.provider';
import type { LoginAnswer } from '../../services/user.provider';
import { LoginActions } from '../login/actions';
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
