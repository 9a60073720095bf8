/*
 * Names what can happen to a team's casino report by hours. Load brings the report of the top;
 * UpdateJuniorName asks for that of a tapped junior, and its success brings it together with the
 * name. ChangeJuniorName asks for nothing by name: it carries the text being typed, which Search
 * goes with.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { CasinoReportRow } from '../../services/casino.provider';
import type { JReportsState } from '../team-table';

/**
 * The name comes along because reports are looked up by it, and an answer without it could not be
 * told from another junior's.
 */
interface JuniorReport {
  userName: string;
  JReportsState: JReportsState<CasinoReportRow>;
}

export const TeamCasinoHourReportActions = {
  Load: createAction('[team-casino-hour-report] Load', payload()),
  LoadSuccess: createAction('[team-casino-hour-report] Load Success', payload<JReportsState<CasinoReportRow>>()),
  /** A tapped row: the junior's name. */
  UpdateJuniorName: createAction('[team-casino-hour-report] Update Junior Name', payload<string>()),
  UpdateJuniorNameSuccess: createAction('[team-casino-hour-report] Update Junior Name Success', payload<JuniorReport>()),
  UpdateDateFrom: createAction('[team-casino-hour-report] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[team-casino-hour-report] Update Date To', payload<string>()),
  UpdatePfType: createAction('[team-casino-hour-report] Update Pf Type', payload<string>()),
  UpdateGameType: createAction('[team-casino-hour-report] Update Game Type', payload<string>()),
  ChangeJuniorName: createAction('[team-casino-hour-report] Change Junior Name', payload<string>()),
  Search: createAction('[team-casino-hour-report] Search', payload()),
  ResetTeamCasinoReport: createAction('[team-casino-hour-report] Reset Team Casino Report', payload()),
};
