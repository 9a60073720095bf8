import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { TeamOrderHourReportState } from './reducer';

export const getTeamOrderHourReportState = createFeatureSelector<TeamOrderHourReportState>('teamOrderHourReport');
/** The report of a junior, or with null that of the top. */
export const getTeamOrderHourReportByKey = (name: string | null) =>
  createSelector(getTeamOrderHourReportState, ({ teamReports }) => teamReports.get(name));
