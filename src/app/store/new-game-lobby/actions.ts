import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { CasinoLobby } from '../../services/casino.provider';

/** The lobby's two views by their codes. */
export enum LobbySegment {
  LOTTERIES = 1,
  CASINOS,
}

export const NewGameLobbyActions = {
  Load: createAction('[new-game-lobby] Load', payload<number>()),
  ChangeSegment: createAction('[new-game-lobby] Change Segment', payload<number>()),
  LoadCasino: createAction('[new-game-lobby] Load Casino', payload()),
  LoadCasinoSuccess: createAction('[new-game-lobby] Load Casino Success', payload<CasinoLobby[]>()),
  Refresher: createAction('[new-game-lobby] Refresher', payload()),
  /** Opens the member's account on a platform; the payload is its code. */
  OpenGame: createAction('[new-game-lobby] Open Game', payload<string>()),
  OpenGameSuccess: createAction('[new-game-lobby] Open Game Success', payload<string>()),
};
