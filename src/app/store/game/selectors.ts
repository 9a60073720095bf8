/*
 * Derives what the page shows from the game slice, joining it with the game groups and the issue
 * info for the recent draws. The menu is built from the chosen ids and the config, and the option
 * list and the active entry build on that menu. Results are memoized, so a selector recomputes
 * when one of its inputs changes by reference.
 */
import { createSelector } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import { getGameGroupsWithIDs } from '../game-group/selectors';
import { getIssueInfoLottery, getRecentOpenCodes } from '../issue-info/selectors';
import { plainOpenCodes, shapeOpenCodes } from '../open-code-trend/shaped-open-codes';
import { getGameState } from '../slices';
import { activeConfig } from './reducer';

export const getGameLottery = createSelector(getGameState, (game) => game.lottery);
export const getGameLotteryConfig = createSelector(getGameState, (game) => game.lotteryConfig);
export const getGameMyGameIDs = createSelector(getGameState, (game) => game.myGameIDs);
export const getGameActiveGameID = createSelector(getGameState, (game) => game.activeGameID);
export const getGameKeyboardGroups = createSelector(getGameState, (game) => game.keyboardGroups);
export const getGameSubIDs = createSelector(getGameState, (game) => game.subIDs);
export const getGameCheckResult = createSelector(getGameState, (game) => game.checkResult);
export const getGameSuccess = createSelector(getGameState, (game) => game.success);
export const getGameShowLoading = createSelector(getGameState, (game) => game.showLoading);
export const getGameAutoPlay = createSelector(getGameState, (game) => game.autoPlay);

/** Those that the lottery still offers. */
export const getMyGames = createSelector(getGameLotteryConfig, getGameMyGameIDs, (config, myGameIDs) =>
  myGameIDs.flatMap((gameID) => {
    // Without a config, or for an id it doesn't contain, the play is left out, while the order of
    // the chosen ids is kept.
    const play = config?.games[gameID];
    return play ? [{ gameID, gameName: play.gameName }] : [];
  }),
);

export const getMyGameOptions = createSelector(getMyGames, (games) =>
  games.map(({ gameID, gameName }) => ({ value: gameID, name: gameName })),
);

/**
 * Undefined when the shown play is missing from the menu or no longer offered.
 */
export const getActiveGame = createSelector(getMyGames, getGameActiveGameID, (games, active) =>
  games.find(({ gameID }) => gameID === active),
);

/**
 * Looks in the config directly, so unlike `getActiveGame` it doesn't depend on the menu, and gives
 * null when nothing is found.
 */
export const getActiveGameConfig = createSelector(getGameLotteryConfig, getGameActiveGameID, (lotteryConfig, activeGameID) =>
  activeConfig({ lotteryConfig, activeGameID }),
);

/** The recent draws, with what their numbers are for the play that is shown. */
export const getShapedOpenCodes = createSelector(
  getRecentOpenCodes,
  getIssueInfoLottery,
  getGameGroupsWithIDs,
  getGameActiveGameID,
  (draws, lottery, groups, activeGameID) => {
    // The groups are flattened because the shaping needs the play's `gameGroupID`, which the game
    // slice doesn't hold.
    const play = groups.flatMap(({ games }) => games).find(({ gameID }) => sameCode(gameID, activeGameID));
    // The lottery comes from the issue info, like the draws. Until both it and the play are known,
    // the draws are shown plain.
    return lottery && play ? shapeOpenCodes(lottery.lotteryGroupID, draws, play.gameGroupID, play.gameID) : plainOpenCodes(draws);
  },
);
