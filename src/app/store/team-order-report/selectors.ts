import { createSelector } from '@ngrx/store';
import { getTeamOrderReportState } from '../slices';

/** The report of a junior, or with null that of the top. */
export const getTeamOrderReportByKey = (name: string | null) =>
  createSelector(getTeamOrderReportState, ({ teamReports }) => teamReports.get(name));
