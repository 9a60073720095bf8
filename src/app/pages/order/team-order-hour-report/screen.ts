/*
 * Describes a team report by hours as plain data: the slice it reads, its filters and the figures
 * of a row.
 */
import type { TeamReportRow } from '../../../services/order.provider';
import { endHour, startHour } from '../../../shared/components/list-filters';
import type { TeamScreen } from '../../../shared/components/team-report';
import { TeamOrderHourReportState, teamOrderHourReport } from '../../../store/team-order-hour-report/reducer';

export const screen: TeamScreen<TeamOrderHourReportState, TeamReportRow> = {
  list: teamOrderHourReport,
  page: 'TeamOrderHourReportPage',
  title: '小时团队报表',
  filters: [[startHour, endHour], [{ kind: 'name', field: 'juniorName' }]],
  // Renames the row's userName to juniorName, the field the name filter uses: a row of 'anan'
  // under 'demo' gives juniorName 'anan' and agentName 'demo'.
  junior: ({ userName, agentName }) => ({ juniorName: userName, agentName }),
  juniors: '直属下级（合计）',
  result: ['盈亏：', 'plAmount'],
  total: ['盈亏：', 'plAmount'],
  alwaysTotal: true,
  figures: [
    ['派奖：', 'bonusAmount'],
    ['消费：', 'actualBetAmount'],
    ['充值：', 'depositAmount'],
    ['提现：', 'withdrawAmount'],
    ['返点：', 'rebateAmount'],
    ['活动：', 'eventAmount'],
  ],
};
