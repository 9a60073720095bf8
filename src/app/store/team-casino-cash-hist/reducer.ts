/*
 * Extends the casino cash table with what a team needs. The table's filters are spread in again
 * because the new `filters` replaces the old object whole and would otherwise drop them.
 */
import { cashReducer } from '../cash-hist/cash-types';
import { casinoCashTable } from '../casino-cash-hist/casino-cash-table';
import { RelationType } from '../master/relation-type';
import { TeamCasinoCashHistActions } from './actions';

/**
 * `userName` starts as an empty text, where the team's other cash list starts with null.
 */
const table = casinoCashTable('teamCasinoCashHist', TeamCasinoCashHistActions, { relationType: RelationType.DIRECT_JUNIOR, userName: '' });

/** The same for an agent's team: whom it is about is one more choice. */
export const teamCasinoCashHist: typeof table = {
  ...table,
  filters: { ...table.filters, relationType: TeamCasinoCashHistActions.UpdateRelationType },
  typed: { userName: TeamCasinoCashHistActions.ChangeUserName },
  search: TeamCasinoCashHistActions.Search,
};

export const teamCasinoCashHistReducer = cashReducer(teamCasinoCashHist, TeamCasinoCashHistActions);
