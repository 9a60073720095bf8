import { DateRange } from '../../core/helpers/date-util';
import type { OrderReportQuery, OrderReportRow } from '../../services/order.provider';
import { DatedSpan, ReportTable, reportReducer } from '../list-table';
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
  load: OrderReportActions.Load,
  arrived: OrderReportActions.LoadSuccess,
  fail: ({ error }) => OrderReportActions.LoadFail(String(error)),
  reset: OrderReportActions.ResetOrderReport,
  dateType: OrderReportActions.UpdateDateType,
  dateRange: OrderReportActions.UpdateDateRange,
  filters: {
    dateFrom: OrderReportActions.UpdateDateFrom,
    dateTo: OrderReportActions.UpdateDateTo,
    dateInterval: OrderReportActions.UpdateDateInterval,
  },
};

export const orderReportReducer = reportReducer(orderReport);
