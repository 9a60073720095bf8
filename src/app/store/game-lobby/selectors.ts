/*
 * Selects one lobby's platforms, undefined until its list has arrived.
 */
import { createSelector } from '@ngrx/store';
import { getGameLobbyState } from '../slices';

export const getGameLobbyListByType = (lobbyType: number) => createSelector(getGameLobbyState, ({ lobbyList }) => lobbyList[lobbyType]);
