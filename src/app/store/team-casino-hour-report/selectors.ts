import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { TeamCasinoHourReportState } from './reducer';

export const getTeamCasinoHourReportState = createFeatureSelector<TeamCasinoHourReportState>('teamCasinoHourReport');
/** The report of a junior, or with null that of the top. */
export const getTeamCasinoHourReportByName = (name: string | null) =>
  createSelector(getTeamCasinoHourReportState, ({ casinoReports }) => casinoReports.get(name));
