import { createReducer, on } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import type { LobbyPlatform } from '../../services/casino.provider';
import { LoginActions } from '../login/actions';
import { NewGameLobbyActions } from '../new-game-lobby/actions';
import { TransferAccountsActions } from '../transfer-accounts/actions';
import { GameLobbyActions } from './actions';

export interface GameLobbyState {
  /** By lobby type; one whose list hasn't arrived is absent. */
  lobbyList: Record<number, LobbyPlatform[]>;
}

const initial: GameLobbyState = { lobbyList: {} };

/** A platform may stand in several lobbies. The member has one account there: a second one would be refused. */
const withAccount = (
  { lobbyList }: GameLobbyState,
  casinoCode: string,
  account: (lobbyType: number) => Partial<LobbyPlatform>,
): GameLobbyState => ({
  lobbyList: Object.fromEntries(
    Object.entries(lobbyList).map(([type, list]) => [
      type,
      list.map((platform) => (sameCode(platform.casinoCode, casinoCode) ? { ...platform, ...account(Number(type)) } : platform)),
    ]),
  ),
});

export const gameLobbyReducer = createReducer(
  initial,
  on(GameLobbyActions.LoadSuccess, GameLobbyActions.RefresherSuccess, ({ lobbyList }, { payload: { lobbyType, list } }) => ({
    lobbyList: { ...lobbyList, [lobbyType]: list },
  })),
  on(GameLobbyActions.OpenGameSuccess, GameLobbyActions.EnterGameSuccess, (state, { payload }) => {
    const { lobbyType, casinoCode, status, connectURL: casinoURL } = payload;
    const casinoStatus = status ?? 1;
    return withAccount(state, casinoCode, (type) => (type === lobbyType ? { casinoStatus, casinoURL } : { casinoStatus }));
  }),
  on(TransferAccountsActions.OpenGameSuccess, NewGameLobbyActions.OpenGameSuccess, (state, { payload }) =>
    withAccount(state, payload, () => ({ casinoStatus: 1 })),
  ),
  // The addresses open the games of the member for whom they were made.
  on(LoginActions.LoginSuccess, () => initial),
);
