/*
 * Names the actions of the casino bet history. `CheckLoad` is what the table takes as its `load`,
 * with `Load` as a further trigger beside it. The first page, a refresh and the next page have
 * success actions of their own, so it can be told whether rows replace the list or are added to
 * it.
 */
import { createAction } from '@ngrx/store';
import type { DateRange } from '../../core/helpers/date-util';
import { payload } from '../../core/payload';
import type { CasinoOrderRow } from '../../services/casino-orders';
import type { LoadFailure, PageOf, Span } from '../list-table';

/**
 * The rows travel under `list`, the name of the field they fill in the state.
 */
type OrderPage = PageOf<'list', CasinoOrderRow>;

/**
 * There is no `RevertPage` here as in the other lists; the table passes `ResetState` under that
 * name, so the two have to stay alike in payload.
 */
export const CasinoOrderHistActions = {
  /** The page opens. Nothing is asked before a platform and a kind of game have been chosen. */
  CheckLoad: createAction('[casino-order-hist] Check Load', payload()),
  Load: createAction('[casino-order-hist] Load', payload()),
  LoadSuccess: createAction('[casino-order-hist] Load Success', payload<OrderPage>()),
  LoadFail: createAction('[casino-order-hist] Load Fail', payload<LoadFailure>()),
  Refresher: createAction('[casino-order-hist] Refresher', payload()),
  RefresherSuccess: createAction('[casino-order-hist] Refresher Success', payload<OrderPage>()),
  UpdateDateType: createAction('[casino-order-hist] Update Date Type', payload<DateRange>()),
  UpdateDateFrom: createAction('[casino-order-hist] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[casino-order-hist] Update Date To', payload<string>()),
  UpdateDateRange: createAction('[casino-order-hist] Update Date Range', payload<Span>()),
  UpdatePfType: createAction('[casino-order-hist] Update Pf Type', payload<string>()),
  UpdateGameType: createAction('[casino-order-hist] Update Game Type', payload<string>()),
  AppendList: createAction('[casino-order-hist] Append list', payload()),
  AppendListSuccess: createAction('[casino-order-hist] Append list success', payload<OrderPage>()),
  ResetState: createAction('[casino-order-hist] Reset State', payload()),
};
