/*
 * Describes the list of a team's money movements as a table that reducer and effects share. It
 * starts with today, all cash types and the direct juniors, and the user name is kept apart from
 * the filters, as typed text that goes with the search action.
 */
import { ALL } from '../../core/constants';
import { DateRange } from '../../core/helpers/date-util';
import type { Option } from '../../core/option';
import type { CashQuery, CashRecord } from '../../services/cash.provider';
import { cashReducer, cashRecordsShape } from '../cash-hist/cash-types';
import { DatedSpan, ListTable, usual } from '../list-table';
import type { Paging } from '../paged-rows';
import { RelationType } from '../master/relation-type';
import { TeamCashHistActions } from './actions';

export interface TeamCashHistState extends Paging, DatedSpan {
  /**
   * Empty until LoadTypesSuccess brings them.
   */
  cashTypes: Option<number>[];
  cashType: number;
  relationType: RelationType;
  /** Null until something has been typed. */
  userName: string | null;
  /**
   * The same name stands in `rows` and in the page type of the actions.
   */
  teamHists: CashRecord[];
}

/** The movements of money in an agent's team. */
export const teamCashHist: ListTable<TeamCashHistState, CashQuery> = {
  slice: 'teamCashHist',
  rows: 'teamHists',
  id: 'cashID',
  time: 'createTime',
  expects: cashRecordsShape,
  start: {
    activeType: DateRange.TODAY,
    cashTypes: [],
    cashType: ALL,
    relationType: RelationType.DIRECT_JUNIOR,
    userName: null,
    teamHists: [],
  },
  ...usual(TeamCashHistActions, { cashType: TeamCashHistActions.UpdateCashType, relationType: TeamCashHistActions.UpdateRelationType }),
  typed: { userName: TeamCashHistActions.ChangeUserName },
  search: TeamCashHistActions.Search,
};

/**
 * Made by `cashReducer`, not by `listReducer` as for the chases, since this state holds cash types
 * besides its rows.
 */
export const teamCashHistReducer = cashReducer(teamCashHist, TeamCashHistActions);
