/*
 * Describes the hourly report as data for `teamReducer` and `teamRequests`. It goes down to
 * juniors as the daily one does, but has no range type, takes `lastHour` as its opening span and
 * builds its query itself.
 */
import type { HourReportQuery, TeamReportRow } from '../../services/order.provider';
import { Span, lastHour, sentHour, usualReport } from '../list-table';
import { TeamReports, TeamTable, teamReducer } from '../team-table';
import { TeamOrderHourReportActions } from './actions';

/** Its hours have a "T" until somebody picks others. */
export interface TeamOrderHourReportState extends Span {
  /** As typed; null until something is. */
  juniorName: string | null;
  teamReports: TeamReports<TeamReportRow>;
}

/** The same figures as by the day, by whole hours. */
export const teamOrderHourReport: TeamTable<TeamOrderHourReportState, HourReportQuery> = {
  slice: 'teamOrderHourReport',
  reports: 'teamReports',
  name: 'juniorName',
  opens: lastHour,
  start: { juniorName: null, teamReports: new Map() },
  // Both bounds pass through `sentHour` on their way out, while the state keeps them as they are.
  // For a tapped row, `teamRequests` lays the row's names over this result, so its `juniorName`
  // replaces the typed one.
  query: ({ dateFrom, dateTo, juniorName }) => ({ dateFrom: sentHour(dateFrom), dateTo: sentHour(dateTo), juniorName }),
  ...usualReport(TeamOrderHourReportActions, {}),
  down: TeamOrderHourReportActions.UpdateJuniorName,
  downArrived: TeamOrderHourReportActions.UpdateJuniorNameSuccess,
  juniorPage: 'TeamOrderHourReportJuniorPage',
  reset: TeamOrderHourReportActions.ResetTeamReport,
  typed: { juniorName: TeamOrderHourReportActions.ChangeJuniorName },
  search: TeamOrderHourReportActions.SearchByJuniorName,
};

export const teamOrderHourReportReducer = teamReducer(teamOrderHourReport);
