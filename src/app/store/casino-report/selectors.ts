import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { CasinoReportState } from './reducer';

export const getCasinoReportState = createFeatureSelector<CasinoReportState>('casinoReport');
export const getCasinoReportRows = createSelector(getCasinoReportState, ({ casinoReports }) => casinoReports.slice(0, -1));
export const getCasinoReportTotal = createSelector(getCasinoReportState, ({ casinoReports }) => casinoReports.at(-1));
