/*
 * Splits the report into its rows and the total: of three rows, the first two and the third.
 */
import { createSelector } from '@ngrx/store';
import { getCasinoReportState } from '../slices';

export const getCasinoReportRows = createSelector(getCasinoReportState, ({ casinoReports }) => casinoReports.slice(0, -1));
/**
 * Undefined while there are no rows.
 */
export const getCasinoReportTotal = createSelector(getCasinoReportState, ({ casinoReports }) => casinoReports.at(-1));
