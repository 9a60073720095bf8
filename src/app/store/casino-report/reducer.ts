import { DateRange } from '../../core/helpers/date-util';
import type { CasinoReportQuery, CasinoReportRow } from '../../services/casino.provider';
import { DatedSpan, ReportTable, reportReducer, usualReport } from '../list-table';
import { CasinoReportActions } from './actions';

export interface CasinoReportState extends DatedSpan {
  /** The empty text stands for all, here and in `gameType`. */
  pfType: string;
  gameType: string;
  /** The last row is the total. */
  casinoReports: CasinoReportRow[];
}

/** What the member moved, staked and won on casino platforms, by days. */
export const casinoReport: ReportTable<CasinoReportState, CasinoReportQuery> = {
  slice: 'casinoReport',
  rows: 'casinoReports',
  start: { activeType: DateRange.TODAY, pfType: '', gameType: '', casinoReports: [] },
  ...usualReport(CasinoReportActions, { pfType: CasinoReportActions.UpdatePfType, gameType: CasinoReportActions.UpdateGameType }),
  reset: CasinoReportActions.ResetCasinoReport,
};

export const casinoReportReducer = reportReducer(casinoReport);
