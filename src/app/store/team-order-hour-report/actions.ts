/*
 * Names the events of the report by hours. `JuniorNames` and `JuniorReport` are borrowed from the
 * daily report, so a change of those shapes reaches both.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { TeamReportRow } from '../../services/order.provider';
import type { JuniorNames, JuniorReport } from '../team-order-report/actions';
import type { JReportsState } from '../team-table';

/**
 * `LoadSuccess` brings a bare report, as it is stored under null, while `UpdateJuniorNameSuccess`
 * must also say whose report it is. `ChangeJuniorName` may carry null, the value the name starts
 * with.
 */
export const TeamOrderHourReportActions = {
  Load: createAction('[team-order-hour-report] Load', payload()),
  LoadSuccess: createAction('[team-order-hour-report] Load Success', payload<JReportsState<TeamReportRow>>()),
  UpdateJuniorName: createAction('[team-order-hour-report] Update Junior Name', payload<JuniorNames>()),
  UpdateJuniorNameSuccess: createAction('[team-order-hour-report] Update Junior Name Success', payload<JuniorReport>()),
  UpdateDateFrom: createAction('[team-order-hour-report] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[team-order-hour-report] Update Date To', payload<string>()),
  ChangeJuniorName: createAction('[team-order-hour-report] Change Junior Name', payload<string | null>()),
  SearchByJuniorName: createAction('[team-order-hour-report] Search By Junior Name', payload()),
  ResetTeamReport: createAction('[team-order-hour-report] Reset Team Report', payload()),
};
