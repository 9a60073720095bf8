import { createSelector } from '@ngrx/store';
import { getTeamCasinoHourReportState } from '../slices';

/** The report of a junior, or with null that of the top. */
export const getTeamCasinoHourReportByName = (name: string | null) =>
  createSelector(getTeamCasinoHourReportState, ({ casinoReports }) => casinoReports.get(name));
