import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { TeamCasinoReportState } from './reducer';

export const getTeamCasinoReportState = createFeatureSelector<TeamCasinoReportState>('teamCasinoReport');
/** The report of a junior, or with null that of the top. */
export const getTeamCasinoReportByName = (name: string | null) =>
  createSelector(getTeamCasinoReportState, ({ casinoReports }) => casinoReports.get(name));
