/*
 * Defines the messages of the report by lottery. The dates can change by a named range, by either
 * end alone or by both ends at once. `Load` has no payload because the span is kept in the state,
 * and a failure brings plain text rather than an error object.
 */
import { createAction } from '@ngrx/store';
import type { DateRange } from '../../core/helpers/date-util';
import { payload } from '../../core/payload';
import type { OrderLotteryReportRow } from '../../services/order.provider';
import type { Span } from '../list-table';

export const OrderLotteryReportActions = {
  Load: createAction('[order-lottery-report] Load', payload()),
  LoadSuccess: createAction('[order-lottery-report] Load Success', payload<OrderLotteryReportRow[]>()),
  LoadFail: createAction('[order-lottery-report] Load Fail', payload<string>()),
  UpdateDateType: createAction('[order-lottery-report] Update Date Type', payload<DateRange>()),
  UpdateDateFrom: createAction('[order-lottery-report] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[order-lottery-report] Update Date To', payload<string>()),
  UpdateDateRange: createAction('[order-lottery-report] Update Date Range', payload<Span>()),
  ResetOrderReport: createAction('[order-lottery-report] Reset Order Report', payload()),
};
