import { createReducer, on } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import type { LobbyPlatform } from '../../services/casino.provider';
import { LoginActions } from '../login/actions';
import { GameLobbyActions } from './actions';

export interface GameLobbyState {
  /** By lobby type; one whose list hasn't arrived is absent. */
  lobbyList: Record<number, LobbyPlatform[]>;
}

const initial: GameLobbyState = { lobbyList: {} };

export const gameLobbyReducer = createReducer(
  initial,
  on(GameLobbyActions.LoadSuccess, GameLobbyActions.RefresherSuccess, ({ lobbyList }, { payload: { lobbyType, list } }) => ({
    lobbyList: { ...lobbyList, [lobbyType]: list },
  })),
  on(GameLobbyActions.OpenGameSuccess, GameLobbyActions.EnterGameSuccess, (state, { payload }) => {
    const { lobbyType, casinoCode, status: casinoStatus, connectURL: casinoURL } = payload;
    const list = state.lobbyList[lobbyType];
    if (!list) return state;
    const renewed = list.map((platform) =>
      sameCode(platform.casinoCode, casinoCode) ? { ...platform, casinoStatus, casinoURL } : platform,
    );
    return { lobbyList: { ...state.lobbyList, [lobbyType]: renewed } };
  }),
  // The addresses open the games of the member for whom they were made.
  on(LoginActions.LoginSuccess, () => initial),
);
