/*
 * Names what can happen to the history of cash movements: a first page and further ones are
 * loaded, the filters change, and the page is reverted. The types to filter by have a request and
 * an answer of their own, apart from the records.
 */
import { createAction } from '@ngrx/store';
import type { DateRange } from '../../core/helpers/date-util';
import type { Option } from '../../core/option';
import { payload } from '../../core/payload';
import type { CashRecord } from '../../services/cash.provider';
import type { PageOf, Span } from '../list-table';

/**
 * Shared by LoadSuccess and AppendListSuccess, so a first page and a further one have the same
 * form.
 */
type CashPage = PageOf<'cashHists', CashRecord>;

/**
 * The dates can change one end at a time, as strings, or both together as a Span. A cash type is a
 * number, like the values of the options that LoadTypesSuccess brings.
 */
export const CashHistActions = {
  Load: createAction('[cash-hist] Load', payload()),
  LoadSuccess: createAction('[cash-hist] Load Success', payload<CashPage>()),
  LoadTypes: createAction('[cash-hist] Load Cash Type', payload()),
  LoadTypesSuccess: createAction('[cash-hist] Load Cash Type Success', payload<Option<number>[]>()),
  UpdateDateType: createAction('[cash-hist] Update Date Type', payload<DateRange>()),
  UpdateDateFrom: createAction('[cash-hist] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[cash-hist] Update Date To', payload<string>()),
  UpdateDateRange: createAction('[cash-hist] Update Date Range', payload<Span>()),
  UpdateCashType: createAction('[cash-hist] Update Cash Type', payload<number>()),
  AppendList: createAction('[cash-hist] Append list', payload()),
  AppendListSuccess: createAction('[cash-hist] Append list success', payload<CashPage>()),
  RevertPage: createAction('[cash-hist] Revert Page', payload()),
};
