import { createSelector } from '@ngrx/store';
import { getTeamCasinoReportState } from '../slices';

/** The report of a junior, or with null that of the top. */
export const getTeamCasinoReportByName = (name: string | null) =>
  createSelector(getTeamCasinoReportState, ({ casinoReports }) => casinoReports.get(name));
