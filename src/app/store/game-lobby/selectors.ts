import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { GameLobbyState } from './reducer';

export const getGameLobbyState = createFeatureSelector<GameLobbyState>('gameLobby');
export const getGameLobbyListByType = (lobbyType: number) => createSelector(getGameLobbyState, ({ lobbyList }) => lobbyList[lobbyType]);
