/*
 * Describes one drill-down report as data: `teamCasinoReport` names the slice, the fields and the
 * actions, and `teamReducer` makes the reducer from it. The top report and those of the juniors
 * share one map. A change of the filters other than the typed name drops the juniors' entries and
 * keeps the top one.
 */
import { DateRange } from '../../core/helpers/date-util';
import type { CasinoReportRow, TeamCasinoReportQuery } from '../../services/casino.provider';
import { DatedSpan, usualReport } from '../list-table';
import { TeamReports, TeamTable, teamReducer } from '../team-table';
import { TeamCasinoReportActions } from './actions';

export interface TeamCasinoReportState extends DatedSpan {
  /** As typed. */
  juniorName: string;
  /** The empty text stands for all, here and in `gameType`. */
  pfType: string;
  gameType: string;
  /**
   * Null is the key of the top. A `Map` keeps it apart from a junior whose name is the text
   * 'null'.
   */
  casinoReports: TeamReports<CasinoReportRow>;
}

/** What an agent's team moved, staked and won on casino platforms. */
export const teamCasinoReport: TeamTable<TeamCasinoReportState, TeamCasinoReportQuery> = {
  slice: 'teamCasinoReport',
  reports: 'casinoReports',
  name: 'juniorName',
  start: { activeType: DateRange.TODAY, juniorName: '', pfType: '', gameType: '', casinoReports: new Map() },
  ...usualReport(TeamCasinoReportActions, {
    pfType: TeamCasinoReportActions.UpdatePfType,
    gameType: TeamCasinoReportActions.UpdateGameType,
  }),
  down: TeamCasinoReportActions.UpdateJuniorName,
  downArrived: TeamCasinoReportActions.UpdateJuniorNameSuccess,
  juniorPage: 'TeamCasinoReportJuniorPage',
  reset: TeamCasinoReportActions.ResetTeamCasinoReport,
  typed: { juniorName: TeamCasinoReportActions.ChangeJuniorName },
  search: TeamCasinoReportActions.Search,
};

export const teamCasinoReportReducer = teamReducer(teamCasinoReport);
