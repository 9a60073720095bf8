/*
 * Describes the list of coin orders as one table, from which both the reducer here and the
 * requests in the effects are built. A new filter needs a field in the state, a start value, its
 * action and a place in the query.
 */
import { DateRange } from '../../core/helpers/date-util';
import type { CoinOrderQuery, CoinOrderRecord } from '../../services/lottery.provider';
import { DatedSpan, ListTable, listReducer, usual } from '../list-table';
import type { Paging } from '../paged-rows';
import { OrderStatus } from '../master/order-status';
import { CoinOrderListActions } from './actions';

export interface CoinOrderListState extends Paging, DatedSpan {
  orderStatus: OrderStatus;
  orderList: CoinOrderRecord[];
}

/** The member's own bets on hashes. */
export const coinOrderList: ListTable<CoinOrderListState, CoinOrderQuery> = {
  slice: 'coinOrderList',
  rows: 'orderList',
  id: 'txHash',
  time: 'createTime',
  // Judged by the status alone, and UNDRAW is the one that counts.
  passing: ({ orderStatus }) => orderStatus === OrderStatus.UNDRAW,
  expects: [{ txHash: '', gameName: '', orderStatus: Number, checkTxURL: String }],
  start: { activeType: DateRange.TODAY, orderStatus: OrderStatus.ALL, orderList: [] },
  asks: { first: CoinOrderListActions.Load },
  ...usual(CoinOrderListActions, { orderStatus: CoinOrderListActions.UpdateOrderStatus }),
  load: CoinOrderListActions.CheckLoad,
  fail: CoinOrderListActions.LoadFail,
  // Covers whole days: with both dates at 2026-03-01 it asks from 00:00:00 to 23:59:59 of that
  // day.
  query: ({ dateFrom, dateTo, page, pageSize, orderStatus }) => ({
    createTimeFrom: `${dateFrom} 00:00:00`,
    createTimeTo: `${dateTo} 23:59:59`,
    page,
    pageSize,
    orderStatus,
  }),
};

export const coinOrderListReducer = listReducer(coinOrderList);
