import { createReducer, on } from '@ngrx/store';
import type { CoinGame, CoinGameConfig } from '../../services/lottery.provider';
import { CoinGameActions } from './actions';

export interface CoinGameState {
  data: CoinGameConfig;
  activeID: string | null;
  /** Where prizes come from. */
  walletAddress: string | null;
}

const initial: CoinGameState = {
  data: { coinID: '', coinName: '', minMode: 0, maxMode: 0, maxBonus: 0, games: [] },
  activeID: null,
  walletAddress: null,
};

/** The game that was chosen meanwhile, else the first: its addresses must not become another one's under the finger. */
const shownOf = (games: readonly CoinGame[], chosen: string | null) =>
  (games.find(({ gameID }) => gameID === chosen) ?? games[0])?.gameID ?? null;

export const coinGameReducer = createReducer(
  initial,
  // The last games stay on the screen for a moment, but nothing to transfer to: a transfer can't be taken back.
  on(CoinGameActions.Load, (state, { payload: { coinID } }) => {
    const { games } = state.data;
    // Asked for once more, because it got lost: what was chosen meanwhile stays.
    const again = state.data.coinID === coinID && games.every(({ odds }) => !odds.length);
    return {
      ...state,
      data: { ...state.data, coinID, games: games.map((game) => ({ ...game, odds: [] })) },
      activeID: again ? state.activeID : shownOf(games, null),
    };
  }),
  on(CoinGameActions.LoadSuccess, (state, { payload }) => ({
    ...state,
    data: payload,
    activeID: shownOf(payload.games, state.activeID === shownOf(state.data.games, null) ? null : state.activeID),
  })),
  on(CoinGameActions.LoadWallet, (state) => ({ ...state, walletAddress: null })),
  on(CoinGameActions.LoadWalletSuccess, (state, { payload }) => ({ ...state, walletAddress: payload.walletAddress })),
  on(CoinGameActions.SelectGame, (state, { payload }) => ({ ...state, activeID: payload })),
);
