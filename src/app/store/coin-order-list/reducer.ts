import { ALL } from '../../core/constants';
import { DateRange } from '../../core/helpers/date-util';
import type { CoinOrderQuery, CoinOrderRecord } from '../../services/lottery.provider';
import { DatedSpan, ListTable, listReducer } from '../list-table';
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
  passing: ({ orderStatus }) => orderStatus === OrderStatus.UNDRAW,
  expects: [{ txHash: '', gameName: '', orderStatus: Number, checkTxURL: String }],
  start: { activeType: DateRange.TODAY, orderStatus: OrderStatus.ALL, orderList: [] },
  load: CoinOrderListActions.CheckLoad,
  asks: { first: CoinOrderListActions.Load },
  arrived: CoinOrderListActions.LoadSuccess,
  next: CoinOrderListActions.AppendList,
  nextArrived: CoinOrderListActions.AppendListSuccess,
  reset: CoinOrderListActions.RevertPage,
  dateType: CoinOrderListActions.UpdateDateType,
  dateRange: CoinOrderListActions.UpdateDateRange,
  filters: {
    dateFrom: CoinOrderListActions.UpdateDateFrom,
    dateTo: CoinOrderListActions.UpdateDateTo,
    orderStatus: CoinOrderListActions.UpdateOrderStatus,
  },
  fail: CoinOrderListActions.LoadFail,
  query: ({ dateFrom, dateTo, page, pageSize, orderStatus }) => ({
    createTimeFrom: `${dateFrom} 00:00:00`,
    createTimeTo: `${dateTo} 23:59:59`,
    page,
    pageSize,
    orderStatus: orderStatus === ALL ? null : orderStatus,
  }),
};

export const coinOrderListReducer = listReducer(coinOrderList);
