/*
 * Derives two views of the stored groups for the pickers, copying groups and plays and leaving the
 * store untouched.
 */
import { createSelector } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import { getGameGroupState } from '../slices';

const getGameGroups = createSelector(getGameGroupState, (state) => state.gameGroups);

/**
 * Lets a play be handled apart from its group and still tell where it belongs.
 */
export const getGameGroupsWithIDs = createSelector(getGameGroups, (groups) =>
  groups.map((group) => ({ ...group, games: group.games.map((game) => ({ ...game, gameGroupID: group.gameGroupID })) })),
);

/** The play menu of the official game; its slice may be missing. */
const getMyGameIDs = (state: { game?: { myGameIDs?: string[] } }) => state.game?.myGameIDs;

/**
 * Without a game slice the play menu counts as empty, and no play is checked.
 */
export const getCheckedGameGroups = createSelector(getGameGroups, getMyGameIDs, (groups, myGameIDs = []) =>
  groups.map((group) => ({
    ...group,
    games: group.games.map((game) => ({ ...game, isChecked: myGameIDs.some((id) => sameCode(id, game.gameID)) })),
  })),
);
