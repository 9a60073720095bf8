/*
 * Names what can happen to the list of coin orders: it is asked for, answered, filtered, continued
 * with a further page or put back. The reducer's table ties these actions to their roles, partly
 * by hand and partly by handing the whole set to usual().
 */
import { createAction } from '@ngrx/store';
import type { DateRange } from '../../core/helpers/date-util';
import { payload } from '../../core/payload';
import type { CoinOrderRecord } from '../../services/lottery.provider';
import type { LoadFailure, PageOf, Span } from '../list-table';
import type { OrderStatus } from '../master/order-status';

/**
 * Its key orderList is also the state's field for the rows and the table's "rows", so the three
 * have to change together.
 */
type CoinOrderPage = PageOf<'orderList', CoinOrderRecord>;

/**
 * Reducers and effects tell actions apart by the type string, so no two may share one.
 */
export const CoinOrderListActions = {
  CheckLoad: createAction('[coin-order-list] Check Load', payload()),
  /** Asks, whatever led to it. */
  Load: createAction('[coin-order-list] Load', payload()),
  LoadSuccess: createAction('[coin-order-list] Load Success', payload<CoinOrderPage>()),
  LoadFail: createAction('[coin-order-list] Load Fail', payload<LoadFailure>()),
  UpdateDateType: createAction('[coin-order-list] Update Date Type', payload<DateRange>()),
  UpdateDateFrom: createAction('[coin-order-list] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[coin-order-list] Update Date To', payload<string>()),
  UpdateDateRange: createAction('[coin-order-list] Update Date Range', payload<Span>()),
  UpdateOrderStatus: createAction('[coin-order-list] Update Order Status', payload<OrderStatus>()),
  AppendList: createAction('[coin-order-list] Append list', payload()),
  AppendListSuccess: createAction('[coin-order-list] Append list success', payload<CoinOrderPage>()),
  RevertPage: createAction('[coin-order-list] Revert Page', payload()),
};
