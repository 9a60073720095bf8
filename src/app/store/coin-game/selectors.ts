/*
 * Picks the chosen game, the choices and a banner out of the coin-game slice.
 */
import { createSelector } from '@ngrx/store';
import { getCoinGameState } from '../slices';

/**
 * Undefined while activeID is null or names no game in the list.
 */
export const getActiveCoinGame = createSelector(getCoinGameState, ({ data, activeID }) =>
  data.games.find(({ gameID }) => gameID === activeID),
);
export const getCoinGameOptions = createSelector(getCoinGameState, ({ data }) =>
  data.games.map(({ gameID, gameName }) => ({ name: gameName, value: gameID })),
);
/** The second of a game's pictures. */
export const getCoinGameBanner = createSelector(getActiveCoinGame, (game) => game?.imgURL.split(',')[1] ?? '');
