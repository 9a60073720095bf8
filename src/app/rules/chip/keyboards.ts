import { twoDigitNumbers } from '../lottery-util';
import { familyOf } from '../families';
import { getFdGameCatalog, hasFdCatalog } from './catalog';
import type { FdKeyboardGroup, FdOdds, FdPlayQuery } from './fd-game';
import { LIAN_MA } from './menus';
import { oddsAtMode } from './prize-mode';

/** The boards of a chip play, one for each of its server plays that the server offers. */
export function buildFdKeyboards(query: FdPlayQuery & { mode: number }): FdKeyboardGroup[] {
  const { games, lotteryGroupID, mode } = query;
  const play = getFdGameCatalog(lotteryGroupID).find(({ value }) => value === query.gameID);
  if (!play || !hasFdCatalog(lotteryGroupID)) return [];

  const offered = play.gamesIDs.flatMap((id) => games.find((game) => game.gameID === id) ?? []);
  return offered.map(({ gameID, gameName, minMode, oddsList }) => {
    const shownOdds = LIAN_MA.games.includes(play) ? allNumbersAtLowestOdds(oddsList) : oddsList;
    return {
      title: gameName,
      type: play.type,
      keyboards: shownOdds.map(({ oddsCode, oddsName, odds }) => ({
        oddsCode,
        oddsName,
        odds,
        cOdds: oddsAtMode(odds, mode, minMode),
        status: false,
        gameID,
        color: familyOf(lotteryGroupID).chipColor?.(gameID, oddsCode),
      })),
    };
  });
}

/** Members pick from all numbers, whatever the server lists its odds by; the lowest promise nobody too much. */
function allNumbersAtLowestOdds(oddsList: readonly FdOdds[]): FdOdds[] {
  if (oddsList.length === 0) return [];
  const odds = Math.min(...oddsList.map((item) => item.odds));
  return twoDigitNumbers(1, 49).map((number) => ({ oddsCode: number, oddsName: number, odds }));
}
