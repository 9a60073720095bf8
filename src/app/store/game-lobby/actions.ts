import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { CasinoAccess, LobbyPlatform } from '../../services/casino.provider';

interface Platforms {
  lobbyType: number;
  list: LobbyPlatform[];
}

/** A platform in the list of one kind of game. */
export interface PlatformPlace {
  lobbyType: number;
  casinoCode: string;
}

/** Most payloads are lobby types: 1 live casino, 2 electronic games, 3 sports. */
export const GameLobbyActions = {
  TryLoad: createAction('[game-lobby] Try Load', payload<number>()),
  Load: createAction('[game-lobby] Load', payload<number>()),
  LoadSuccess: createAction('[game-lobby] Load Success', payload<Platforms>()),
  Refresher: createAction('[game-lobby] Refresher', payload<number>()),
  RefresherSuccess: createAction('[game-lobby] Refresher Success', payload<Platforms>()),
  /** Opens the member's account on a platform. */
  OpenGame: createAction('[game-lobby] Open Game', payload<PlatformPlace>()),
  OpenGameSuccess: createAction('[game-lobby] Open Game Success', payload<PlatformPlace & CasinoAccess>()),
  /** The stored address has been used: a new one is asked for. */
  EnterGame: createAction('[game-lobby] Enter Game', payload<PlatformPlace>()),
  EnterGameSuccess: createAction('[game-lobby] Enter Game Success', payload<PlatformPlace & CasinoAccess>()),
};
