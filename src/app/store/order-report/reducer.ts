/*
 * Describes the order report as a table, with its slice, its row field, its start values and the
 * actions that change it, and derives the reducer from that description.
 */
import { DateRange } from '../../core/helpers/date-util';
import type { OrderReportQuery, OrderReportRow } from '../../services/order.provider';
import { DatedSpan, ReportTable, reportReducer, usualReport } from '../list-table';
import { OrderReportActions } from './actions';

export interface OrderReportState extends DatedSpan {
  dateInterval: string;
  orderReports: OrderReportRow[];
}

/** What the member staked and won, by days or months. */
export const orderReport: ReportTable<OrderReportState, OrderReportQuery> = {
  slice: 'orderReport',
  rows: 'orderReports',
  start: { activeType: DateRange.TODAY, dateInterval: '1d', orderReports: [] },
  ...usualReport(OrderReportActions, { dateInterval: OrderReportActions.UpdateDateInterval }),
  // Stands after the spread, so it wins over a fail from usualReport; the error becomes text
  // because LoadFail carries a string.
  fail: ({ error }) => OrderReportActions.LoadFail(String(error)),
  reset: OrderReportActions.ResetOrderReport,
};

export const orderReportReducer = reportReducer(orderReport);
