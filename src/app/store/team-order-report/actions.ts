/*
 * Names the events of the daily team report and the two shapes used in going down a level.
 * `UpdateJuniorName` carries the tapped row, and its success brings the finished report with the
 * name to store it by.
 */
import { createAction } from '@ngrx/store';
import type { DateRange } from '../../core/helpers/date-util';
import { payload } from '../../core/payload';
import type { TeamReportRow } from '../../services/order.provider';
import type { Span } from '../list-table';
import type { JReportsState } from '../team-table';

/** A junior, by the row that was tapped. */
export interface JuniorNames {
  /**
   * Sent in the query, then used as the key of the stored report and as the parameter of the
   * junior's page.
   */
  juniorName: string;
  /**
   * Goes along in the query; the key is `juniorName` alone.
   */
  agentName: string;
}

export interface JuniorReport {
  juniorName: string;
  /**
   * Already split into own row, juniors and total. `teamReducer` reads the field by this very
   * word.
   */
  JReportsState: JReportsState<TeamReportRow>;
}

export const TeamOrderReportActions = {
  Load: createAction('[team-order-report] Load', payload()),
  LoadSuccess: createAction('[team-order-report] Load Success', payload<JReportsState<TeamReportRow>>()),
  UpdateJuniorName: createAction('[team-order-report] Update Junior Name', payload<JuniorNames>()),
  UpdateJuniorNameSuccess: createAction('[team-order-report] Update Junior Name Success', payload<JuniorReport>()),
  UpdateDateType: createAction('[team-order-report] Update Date Type', payload<DateRange>()),
  UpdateDateRange: createAction('[team-order-report] Update Date Range', payload<Span>()),
  UpdateDateFrom: createAction('[team-order-report] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[team-order-report] Update Date To', payload<string>()),
  ChangeJuniorName: createAction('[team-order-report] Change Junior Name', payload<string | null>()),
  SearchByJuniorName: createAction('[team-order-report] Search By Junior Name', payload()),
  ResetTeamReport: createAction('[team-order-report] Reset Team Report', payload()),
};
