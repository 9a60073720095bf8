/*
 * Declares the events of the order report: a request with its two outcomes, the changes to its
 * filter and a reset. The success brings rows and the failure a text. A filter change carries its
 * new value alone, so whoever handles it has to join it with the filter kept in the state.
 */
import { createAction } from '@ngrx/store';
import type { DateRange } from '../../core/helpers/date-util';
import { payload } from '../../core/payload';
import type { OrderReportRow } from '../../services/order.provider';
import type { Span } from '../list-table';

export const OrderReportActions = {
  Load: createAction('[order-report] Load', payload()),
  LoadSuccess: createAction('[order-report] Load Success', payload<OrderReportRow[]>()),
  LoadFail: createAction('[order-report] Load Fail', payload<string>()),
  UpdateDateType: createAction('[order-report] Update Date Type', payload<DateRange>()),
  UpdateDateFrom: createAction('[order-report] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[order-report] Update Date To', payload<string>()),
  UpdateDateRange: createAction('[order-report] Update Date Range', payload<Span>()),
  /** A row for each day, or for each month. */
  UpdateDateInterval: createAction('[order-report] Update Date interval', payload<string>()),
  ResetOrderReport: createAction('[order-report] Reset Order Report', payload()),
};
