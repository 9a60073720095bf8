/*
 * Describes a team's casino report by hours as a table, from which the reducer is made here and
 * the requests in the effects. The reports of the top and of the juniors lie side by side in one
 * map, so opening a junior need not cost the report above.
 */
import type { CasinoHourReportQuery, CasinoReportRow } from '../../services/casino.provider';
import { Span, lastHour, sentHour, usualReport } from '../list-table';
import { TeamReports, TeamTable, teamReducer } from '../team-table';
import { TeamCasinoHourReportActions } from './actions';

export interface TeamCasinoHourReportState extends Span {
  /** As typed. */
  userName: string;
  /** The empty text stands for all, here and in `gameType`. */
  pfType: string;
  gameType: string;
  /**
   * Keyed by a junior's name, with null for the top. On a change it has to be replaced, not
   * altered in place, since selectors compare it by reference.
   */
  casinoReports: TeamReports<CasinoReportRow>;
}

/** The same as by days, for whole hours. */
export const teamCasinoHourReport: TeamTable<TeamCasinoHourReportState, CasinoHourReportQuery> = {
  slice: 'teamCasinoHourReport',
  reports: 'casinoReports',
  name: 'userName',
  start: { userName: '', pfType: '', gameType: '', casinoReports: new Map() },
  opens: lastHour,
  // Only the two times are converted, by `sentHour`; the name and both types go out as the state
  // holds them. A new filter must be added here as well, or it would change the state but not the
  // request.
  query: ({ userName, dateFrom, dateTo, pfType, gameType }) => ({
    ...{ userName, dateFrom: sentHour(dateFrom), dateTo: sentHour(dateTo), pfType, gameType },
  }),
  ...usualReport(TeamCasinoHourReportActions, {
    pfType: TeamCasinoHourReportActions.UpdatePfType,
    gameType: TeamCasinoHourReportActions.UpdateGameType,
  }),
  down: TeamCasinoHourReportActions.UpdateJuniorName,
  downArrived: TeamCasinoHourReportActions.UpdateJuniorNameSuccess,
  juniorPage: 'TeamCasinoHourReportJuniorPage',
  reset: TeamCasinoHourReportActions.ResetTeamCasinoReport,
  typed: { userName: TeamCasinoHourReportActions.ChangeJuniorName },
  search: TeamCasinoHourReportActions.Search,
};

export const teamCasinoHourReportReducer = teamReducer(teamCasinoHourReport);
