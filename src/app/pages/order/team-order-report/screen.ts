/*
 * Describes a team report over a range of days as plain data, with head counts beside the amounts.
 */
import type { TeamReportRow } from '../../../services/order.provider';
import { plain } from '../../../shared/components/figures';
import type { TeamScreen } from '../../../shared/components/team-report';
import { TeamOrderReportState, teamOrderReport } from '../../../store/team-order-report/reducer';

/**
 * The two counts carry plain as a third entry, which sets them apart from the money figures above
 * them.
 */
export const screen: TeamScreen<TeamOrderReportState, TeamReportRow> = {
  list: teamOrderReport,
  page: 'TeamOrderReportPage',
  title: '团队报表',
  filters: [[{ kind: 'range' }], [{ kind: 'name', field: 'juniorName' }]],
  // Turns a row into the parameters for its junior: userName becomes juniorName, and agentName is
  // kept.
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
    ['活跃人数：', 'auCount', plain],
    ['活跃人数(前日)：', 'prevAuCount', plain],
  ],
};
