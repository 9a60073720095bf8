/*
 * Lists the events of the rebate history: filters by date, requests for pages, their results and
 * the reset. The list table in the reducer file assigns the roles: ResetPage asks for the first
 * page and AppendPage for the next, while LoadFail and AppendListFail stand for their refusals.
 */
import { createAction } from '@ngrx/store';
import type { DateRange } from '../../core/helpers/date-util';
import { payload } from '../../core/payload';
import type { CashRecord } from '../../services/cash.provider';
import type { PageOf, Span } from '../list-table';

/**
 * The field name must be the one under which the state keeps its rows, as the table's rows entry
 * also says.
 */
type CashPage = PageOf<'rebateHists', CashRecord>;

export const RebateHistActions = {
  Load: createAction('[rebate-hist] Load', payload()),
  LoadSuccess: createAction('[rebate-hist] Load Success', payload<CashPage>()),
  LoadFail: createAction('[rebate-hist] Load Fail', payload<string>()),
  UpdateDateType: createAction('[rebate-hist]  Update Date Type', payload<DateRange>()),
  UpdateDateFrom: createAction('[rebate-hist]  Update Date From', payload<string>()),
  UpdateDateTo: createAction('[rebate-hist]  Update Date To', payload<string>()),
  UpdateDateRange: createAction('[rebate-hist]  Update Date Range', payload<Span>()),
  AppendList: createAction('[rebate-hist] Append list', payload()),
  AppendListSuccess: createAction('[rebate-hist] Append list success', payload<CashPage>()),
  AppendListFail: createAction('[rebate-hist] Append list fail', payload<string>()),
  /** These two ask, whatever led to them. */
  ResetPage: createAction('[rebate-hist] Reset Page', payload()),
  AppendPage: createAction('[rebate-hist] Append Page', payload()),
  RevertPage: createAction('[rebate-hist] Revert Page', payload()),
};
