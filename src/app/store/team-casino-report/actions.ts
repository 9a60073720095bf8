/*
 * Names what can happen to a team's casino report by days. A tap on a row sends UpdateJuniorName,
 * and the answer comes back with that name in UpdateJuniorNameSuccess. Typed text goes through
 * ChangeJuniorName instead, so the two must not be swapped.
 */
import { createAction } from '@ngrx/store';
import type { DateRange } from '../../core/helpers/date-util';
import { payload } from '../../core/payload';
import type { CasinoReportRow } from '../../services/casino.provider';
import type { Span } from '../list-table';
import type { JReportsState } from '../team-table';

/**
 * The name is called `juniorName` here but `userName` in the report by hours, so the two payloads
 * are not interchangeable.
 */
interface JuniorReport {
  juniorName: string;
  JReportsState: JReportsState<CasinoReportRow>;
}

/**
 * UpdateDateType takes a named DateRange and UpdateDateRange a Span, the reverse of what the names
 * suggest. The report by hours has neither.
 */
export const TeamCasinoReportActions = {
  Load: createAction('[team-casino-report] Load', payload()),
  LoadSuccess: createAction('[team-casino-report] Load Success', payload<JReportsState<CasinoReportRow>>()),
  /** A tapped row: the junior's name. */
  UpdateJuniorName: createAction('[team-casino-reportt] Update Junior Name', payload<string>()),
  UpdateJuniorNameSuccess: createAction('[team-casino-report] Update Junior Name Success', payload<JuniorReport>()),
  UpdateDateType: createAction('[team-casino-report] Update Date Type', payload<DateRange>()),
  UpdateDateFrom: createAction('[team-casino-report] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[team-casino-report] Update Date To', payload<string>()),
  UpdateDateRange: createAction('[team-casino-report] Update Date Range', payload<Span>()),
  UpdatePfType: createAction('[team-casino-report] Update Pf Type', payload<string>()),
  UpdateGameType: createAction('[team-casino-report] Update Game Type', payload<string>()),
  ChangeJuniorName: createAction('[team-casino-report] Change Junior Name', payload<string>()),
  Search: createAction('[team-casino-report] Search', payload()),
  ResetTeamCasinoReport: createAction('[team-casino-report] Reset Team Casino Report', payload()),
};
