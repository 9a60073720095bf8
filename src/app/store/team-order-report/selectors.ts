import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { TeamOrderReportState } from './reducer';

export const getTeamOrderReportState = createFeatureSelector<TeamOrderReportState>('teamOrderReport');
/** The report of a junior, or with null that of the top. */
export const getTeamOrderReportByKey = (name: string | null) =>
  createSelector(getTeamOrderReportState, ({ teamReports }) => teamReports.get(name));
