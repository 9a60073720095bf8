/*
 * Sets up the two casino reports of a team, by days and by hours. Each object names its list,
 * page, filters and figures for the shared team components, and both the team's page and the page
 * of one junior use the same object.
 */
import type { CasinoReportRow } from '../../services/casino.provider';
import { casinoChoices } from '../../shared/casino-choices';
import { endHour, startHour } from '../../shared/components/list-filters';
import type { TeamScreen } from '../../shared/components/team-report';
import { TeamCasinoHourReportState, teamCasinoHourReport } from '../../store/team-casino-hour-report/reducer';
import { TeamCasinoReportState, teamCasinoReport } from '../../store/team-casino-report/reducer';
import { activeFigures, casinoFigures, casinoResult } from './figures';

/**
 * The name filter writes to juniorName here, but to userName in the report by hours; each must be
 * a field of its own state.
 */
export const byDays: TeamScreen<TeamCasinoReportState, CasinoReportRow> = {
  list: teamCasinoReport,
  page: 'TeamCasinoReportPage',
  title: '真人团队报表',
  filters: [[{ kind: 'range' }], casinoChoices, [{ kind: 'name', field: 'juniorName' }]],
  junior: ({ userName }) => userName,
  total: casinoResult,
  figures: [...casinoFigures, ...activeFigures],
};

/**
 * Two hour filters take the place of the range of days, and the counts of active members are left
 * out.
 */
export const byHours: TeamScreen<TeamCasinoHourReportState, CasinoReportRow> = {
  list: teamCasinoHourReport,
  page: 'TeamCasinoHourReportPage',
  title: '小时真人团队报表',
  filters: [[startHour, endHour], casinoChoices, [{ kind: 'name', field: 'userName' }]],
  junior: ({ userName }) => userName,
  total: casinoResult,
  figures: casinoFigures,
};
