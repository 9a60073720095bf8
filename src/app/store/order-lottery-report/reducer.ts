/*
 * Describes the report by lottery as a table for the shared report code, which builds the reducer
 * from it. It starts with today's range and no rows, and the effects use the same description for
 * their requests.
 */
import { DateRange } from '../../core/helpers/date-util';
import type { OrderLotteryReportRow } from '../../services/order.provider';
import { DatedSpan, ReportTable, Span, reportReducer, usualReport } from '../list-table';
import { OrderLotteryReportActions } from './actions';

export interface OrderLotteryReportState extends DatedSpan {
  orderReports: OrderLotteryReportRow[];
}

/** What the member staked and won, by lotteries. */
export const orderLotteryReport: ReportTable<OrderLotteryReportState, Span> = {
  slice: 'orderLotteryReport',
  rows: 'orderReports',
  start: { activeType: DateRange.TODAY, orderReports: [] },
  ...usualReport(OrderLotteryReportActions, {}),
  // `LoadFail` takes a string, so whatever was thrown is turned into text first.
  fail: ({ error }) => OrderLotteryReportActions.LoadFail(String(error)),
  reset: OrderLotteryReportActions.ResetOrderReport,
};

export const orderLotteryReportReducer = reportReducer(orderLotteryReport);
