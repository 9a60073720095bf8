import { round6 } from '../round6';
import { getFdGameCatalog } from './catalog';
import type { FdPlayQuery, FdServerGame } from './fd-game';

export const oddsAtMode = (odds: number, mode: number, minMode: number): number => round6((odds * mode) / minMode);

/** The first of the server's plays that a chip play shows sets its modes; without that one it can't be offered. */
export function getFdModeBounds(query: FdPlayQuery): Pick<FdServerGame, 'minMode' | 'maxMode'> | undefined {
  const play = getFdGameCatalog(query.lotteryGroupID).find(({ value }) => value === query.gameID);
  return play && query.games.find(({ gameID }) => gameID === play.gamesIDs[0]);
}
