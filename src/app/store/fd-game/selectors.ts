/*
 * Reads chip play out of the store for the pages. Plain fields come straight from the state, while
 * bet totals, number groups and the lists of plays are derived from it. The lists depend on the
 * lottery's group and stay empty until both the odds and the lottery are there.
 */
import { createSelector } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import { getFdGameCatalog, getFdGameGroupCatalog } from '../../rules/chip/catalog';
import * as count from '../../rules/chip/count';
import { animalToldBy, tyreGroups } from '../master/mark-six';
import { getFdGameState } from '../slices';
import type { FdGameState } from './reducer';

/**
 * Gives one field its own memoized selector, so a change elsewhere in chip play doesn't notify
 * those who read this field.
 */
const field = <K extends keyof FdGameState>(key: K) => createSelector(getFdGameState, (fdGame) => fdGame[key]);

export const getFdGameActivate = field('activate');
export const getFdGameLottery = field('lottery');
export const getFdGameConfig = field('config');
export const getFdGameMyGameIDs = field('myGameIDs');
export const getFdGameActiveGameID = field('activeGameID');
export const getActiveFdGameGroupID = field('activeFdGameGroupID');
export const getFdGameKeyboards = field('keyboards');
export const getFdGameMode = field('mode');
export const getFdGameFdGameMode = field('fdGameMode');
export const getFdGameMinMode = field('minMode');
export const getFdGameMaxMode = field('maxMode');
export const getFdGameBetAmount = field('betAmount');
export const getFdGameChips = field('chips');

/**
 * Worked out again only when the odds change. `getNumberGroups` is a plain function around it and
 * builds its groups at each call.
 */
const getToldAnimal = createSelector(getFdGameConfig, animalToldBy);

/** Numbers of Mark Six that are picked together: the animals hold those by which the server pays, also where a clock is wrong. */
export const getNumberGroups = (state: object) => tyreGroups(getToldAnimal(state));

/**
 * Both counts take the whole state of chip play, because the selection and its stakes lie inside
 * the keyboards.
 */
export const getFdBetCount = createSelector(getFdGameState, count.getFdBetCount);
export const getFdTotalBetAmount = createSelector(getFdGameState, count.getFdTotalBetAmount);

/** The family whose plays are on offer; none before they are loaded. */
const getFamily = createSelector(getFdGameConfig, getFdGameLottery, (config, lottery) => (config && lottery?.lotteryGroupID) ?? null);

/**
 * Keeps the order in which the plays were chosen. The name comes from the catalogue, not from the
 * odds, so a play missing from the odds still has one; a play unknown to the catalogue gets an
 * empty name.
 */
export const getMyFdGames = createSelector(getFamily, getFdGameMyGameIDs, (family, myGameIDs) =>
  family === null
    ? []
    : myGameIDs.map((gameID) => ({ gameID, gameName: getFdGameCatalog(family).find(({ value }) => sameCode(value, gameID))?.name ?? '' })),
);

export const getMyFdGameOptions = createSelector(getMyFdGames, (games) =>
  games.map(({ gameID, gameName }) => ({ value: gameID, name: gameName })),
);

/**
 * Copies the groups and games to add the mark, so the shared catalogue itself isn't changed.
 */
export const getFdGameGroups = createSelector(getFamily, getFdGameMyGameIDs, (family, myGameIDs) =>
  family === null
    ? []
    : getFdGameGroupCatalog(family).map((group) => ({
        ...group,
        games: group.games.map((game) => ({ ...game, isChecked: myGameIDs.includes(game.value) })),
      })),
);
