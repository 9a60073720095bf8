/*
 * Describes the daily team report as data. `Load` and `SearchByJuniorName` ask for the entry under
 * null, a tapped row adds one under the junior's name, and `ResetTeamReport` empties the map.
 */
import { DateRange } from '../../core/helpers/date-util';
import type { TeamReportQuery, TeamReportRow } from '../../services/order.provider';
import { DatedSpan, usualReport } from '../list-table';
import { TeamReports, TeamTable, teamReducer } from '../team-table';
import { TeamOrderReportActions } from './actions';

export interface TeamOrderReportState extends DatedSpan {
  /** As typed; null until something is. */
  juniorName: string | null;
  /**
   * Replaced by a new `Map` at each change, never altered in place, so that selectors notice it.
   */
  teamReports: TeamReports<TeamReportRow>;
}

/** What an agent's team staked, won, paid in and took out. */
export const teamOrderReport: TeamTable<TeamOrderReportState, TeamReportQuery> = {
  slice: 'teamOrderReport',
  reports: 'teamReports',
  name: 'juniorName',
  start: { activeType: DateRange.TODAY, juniorName: null, teamReports: new Map() },
  ...usualReport(TeamOrderReportActions, {}),
  down: TeamOrderReportActions.UpdateJuniorName,
  downArrived: TeamOrderReportActions.UpdateJuniorNameSuccess,
  juniorPage: 'TeamOrderReportJuniorPage',
  reset: TeamOrderReportActions.ResetTeamReport,
  typed: { juniorName: TeamOrderReportActions.ChangeJuniorName },
  search: TeamOrderReportActions.SearchByJuniorName,
};

export const teamOrderReportReducer = teamReducer(teamOrderReport);
