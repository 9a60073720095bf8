/*
 * Names what can happen to the list of casino fund records: loading the first page, the types and
 * further pages, changing a filter, and leaving. The table in `casino-cash-table` takes its type
 * of actions from this set, so another set can be used with it only if it has the same keys and
 * payloads.
 */
import { createAction } from '@ngrx/store';
import type { DateRange } from '../../core/helpers/date-util';
import type { Option } from '../../core/option';
import { payload } from '../../core/payload';
import type { CasinoCashRecord } from '../../services/cash.provider';
import type { PageOf, Span } from '../list-table';

/**
 * The rows travel under `cashHists`, the name of the field they fill in the state.
 */
type CashPage = PageOf<'cashHists', CasinoCashRecord>;

/**
 * Reducers and effects tell actions apart by these texts alone, so no two may be the same, across
 * the sets of the store too.
 */
export const CasinoCashHistActions = {
  Load: createAction('[casion-cash-hist] Load', payload()),
  LoadSuccess: createAction('[casion-cash-hist] Load Success', payload<CashPage>()),
  LoadTypes: createAction('[casion-cash-hist] Load Casino Cash Type', payload()),
  LoadTypesSuccess: createAction('[casion-cash-hist] Load Casino Cash Type Success', payload<Option<number>[]>()),
  UpdateDateType: createAction('[casion-cash-hist] Update Date Type', payload<DateRange>()),
  UpdateDateFrom: createAction('[casion-cash-hist] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[casion-cash-hist] Update Date To', payload<string>()),
  UpdateDateRange: createAction('[casion-cash-hist] Update Date Range', payload<Span>()),
  UpdatePfType: createAction('[casion-cash-hist] Update PF Type', payload<string>()),
  UpdateGameType: createAction('[casion-cash-hist] Update Game Type', payload<string>()),
  UpdateCashType: createAction('[casion-cash-hist] Update Cash Type', payload<number>()),
  AppendList: createAction('[casion-cash-hist] Append list', payload()),
  AppendListSuccess: createAction('[casion-cash-hist] Append list success', payload<CashPage>()),
  RevertPage: createAction('[casion-cash-hist] Revert Page', payload()),
};
