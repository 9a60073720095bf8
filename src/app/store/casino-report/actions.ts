/*
 * Names the actions of the casino report: loading it, changing its dates or filters, and resetting
 * it. `LoadSuccess` carries bare rows without a number of pages, and there is no refresh or next
 * page as in the lists. The total is among the rows, as the last one, and is split off by the
 * selectors.
 */
import { createAction } from '@ngrx/store';
import type { DateRange } from '../../core/helpers/date-util';
import { payload } from '../../core/payload';
import type { CasinoReportRow } from '../../services/casino.provider';
import type { Span } from '../list-table';

export const CasinoReportActions = {
  Load: createAction('[casino-report] Load', payload()),
  LoadSuccess: createAction('[casino-report] Load Success', payload<CasinoReportRow[]>()),
  UpdateDateType: createAction('[casino-report] Update Date Type', payload<DateRange>()),
  UpdateDateFrom: createAction('[casino-report] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[casino-report] Update Date To', payload<string>()),
  UpdateDateRange: createAction('[casino-report] Update Date Range', payload<Span>()),
  UpdatePfType: createAction('[casino-report] Update Pf Type', payload<string>()),
  UpdateGameType: createAction('[casino-report] Update Game Type', payload<string>()),
  ResetCasinoReport: createAction('[casino-report] Reset Casino Report', payload()),
};
