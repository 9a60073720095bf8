/*
 * Describes the two team reports, by days and by hours, as data for the shared report components.
 * What they have in common is written once and spread into both; each adds its own slice, page,
 * title, filters and figures.
 */
import type { TeamReportRow } from '../../services/order.provider';
import { type Figure, plain } from '../../shared/components/figures';
import { endHour, startHour } from '../../shared/components/list-filters';
import type { TeamScreen } from '../../shared/components/team-report';
import { TeamOrderHourReportState, teamOrderHourReport } from '../../store/team-order-hour-report/reducer';
import { TeamOrderReportState, teamOrderReport } from '../../store/team-order-report/reducer';

/**
 * Serves as the result and as the total, so both show plAmount under the same label.
 */
const result: Figure<TeamReportRow> = ['盈亏：', 'plAmount'];
const figures: readonly Figure<TeamReportRow>[] = [
  ['派奖：', 'bonusAmount'],
  ['消费：', 'actualBetAmount'],
  ['充值：', 'depositAmount'],
  ['提现：', 'withdrawAmount'],
  ['返点：', 'rebateAmount'],
  ['活动：', 'eventAmount'],
];

const common = {
  // The parameter needs its type here, as common has no declared type to infer it from.
  junior: ({ userName, agentName }: TeamReportRow) => ({ juniorName: userName, agentName }),
  juniors: '直属下级（合计）',
  result,
  total: result,
  alwaysTotal: true,
};

export const byDays: TeamScreen<TeamOrderReportState, TeamReportRow> = {
  ...common,
  list: teamOrderReport,
  page: 'TeamOrderReportPage',
  title: '团队报表',
  filters: [[{ kind: 'range' }], [{ kind: 'name', field: 'juniorName' }]],
  figures: [...figures, ['活跃人数：', 'auCount', plain], ['活跃人数(前日)：', 'prevAuCount', plain]],
};

export const byHours: TeamScreen<TeamOrderHourReportState, TeamReportRow> = {
  ...common,
  list: teamOrderHourReport,
  page: 'TeamOrderHourReportPage',
  title: '小时团队报表',
  filters: [[startHour, endHour], [{ kind: 'name', field: 'juniorName' }]],
  figures,
};
