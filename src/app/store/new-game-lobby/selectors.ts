/*
 * Selects the whole lobby state by its feature name, newGameLobby.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { NewGameLobbyState } from './reducer';

export const getNewGameLobbyState = createFeatureSelector<NewGameLobbyState>('newGameLobby');
