import { createSelector } from '@ngrx/store';
import { getTeamOrderHourReportState } from '../slices';

/** The report of a junior, or with null that of the top. */
export const getTeamOrderHourReportByKey = (name: string | null) =>
  createSelector(getTeamOrderHourReportState, ({ teamReports }) => teamReports.get(name));
