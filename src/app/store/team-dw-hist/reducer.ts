/*
 * Describes the team's list as data, which `listReducer` turns into a reducer and `listRequests`
 * into an effect. State, segments and the `passing` rule come from `dw-hist`, so a change there is
 * felt here too; only the user name is added.
 */
import { on } from '@ngrx/store';
import { DwQuery, dwRecordsShape } from '../../services/dw.provider';
import { DwHistState, dwPassing, dwSegments } from '../dw-hist/reducer';
import { ListTable, listReducer, usual } from '../list-table';
import { RelationType } from '../master/relation-type';
import { TeamDwHistActions } from './actions';

export interface TeamDwHistState extends DwHistState {
  /** Null until something has been typed. */
  userName: string | null;
}

/** The deposits and withdrawals of an agent's team. */
export const teamDwHist: ListTable<TeamDwHistState, DwQuery> = {
  slice: 'teamDwHist',
  rows: 'dwHists',
  id: 'orderID',
  time: 'createTime',
  passing: dwPassing,
  expects: dwRecordsShape,
  start: { ...dwSegments, relationType: RelationType.DIRECT_JUNIOR, userName: null, dwHists: [] },
  ...usual(TeamDwHistActions, {
    dwType: TeamDwHistActions.ChangeSegment,
    dwStatus: TeamDwHistActions.SelectDwStatus,
    relationType: TeamDwHistActions.UpdateRelationType,
  }),
  typed: { userName: TeamDwHistActions.ChangeUserName },
  search: TeamDwHistActions.Search,
  anew: [TeamDwHistActions.ChangeSegment],
};

/**
 * The table ties `ChangeSegment` to `dwType`; this further handler keeps the chosen number itself
 * as `segment` and leaves the other fields alone.
 */
export const teamDwHistReducer = listReducer(
  teamDwHist,
  on(TeamDwHistActions.ChangeSegment, (state: TeamDwHistState, { payload: segment }) => ({ ...state, segment })),
);
