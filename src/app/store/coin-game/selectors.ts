import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { CoinGameState } from './reducer';

export const getCoinGameState = createFeatureSelector<CoinGameState>('coinGame');
export const getActiveCoinGame = createSelector(getCoinGameState, ({ data, activeID }) =>
  data.games.find(({ gameID }) => gameID === activeID),
);
export const getCoinGameOptions = createSelector(getCoinGameState, ({ data }) =>
  data.games.map(({ gameID, gameName }) => ({ name: gameName, value: gameID })),
);
/** The second of a game's pictures. */
export const getCoinGameBanner = createSelector(getActiveCoinGame, (game) => game?.imgURL.split(',')[1] ?? '');
