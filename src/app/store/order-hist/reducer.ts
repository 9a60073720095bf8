/*
 * Describes the list of the member's own bets as a table and derives its reducer from it. Paging,
 * dates and filters come from the shared list code; added here is how a single row changes. A
 * cancellation from either page and a freshly loaded order both go through `withNewsOf`, which
 * finds the row by its id and leaves the list alone if there is none.
 */
import { on } from '@ngrx/store';
import { ALL_LOTTERY_VALUE } from '../../core/constants';
import type { OrderHistQuery, OrderRecord } from '../../services/order.provider';
import { withNews } from '../changed-row';
import { ListTable, Span, listReducer, usual } from '../list-table';
import type { Paging } from '../paged-rows';
import { OrderStatus } from '../master/order-status';
import { RelationType } from '../master/relation-type';
import { OrderDetailActions } from '../order-detail/actions';
import { OrderHistActions } from './actions';

export interface OrderHistState extends Paging, Span {
  lotteryID: string;
  orderStatus: OrderStatus;
  /**
   * No action in `OrderHistActions` carries a new value for it, so it keeps the `SELF` it starts
   * with.
   */
  relationType: RelationType;
  orderHists: OrderRecord[];
}

/** The member's own bets. */
export const orderHist: ListTable<OrderHistState, OrderHistQuery> = {
  slice: 'orderHist',
  rows: 'orderHists',
  id: 'orderID',
  time: 'createTime',
  passing: ({ orderStatus }) => orderStatus === OrderStatus.UNDRAW,
  start: { lotteryID: ALL_LOTTERY_VALUE, orderStatus: OrderStatus.ALL, relationType: RelationType.SELF, orderHists: [] },
  fail: OrderHistActions.LoadFail,
  ...usual(OrderHistActions, { lotteryID: OrderHistActions.UpdateLottery, orderStatus: OrderHistActions.UpdateOrderStatus }),
};

/**
 * Fields that `news` lacks keep their value: a cancellation brings just id and status, a loaded
 * order whatever it holds.
 */
const withNewsOf = (state: OrderHistState, news: Partial<OrderRecord>) => withNews(state, 'orderHists', 'orderID', news);

export const orderHistReducer = listReducer(
  orderHist,
  // Its detail page cancels too, and may bring what was drawn meanwhile.
  on(OrderHistActions.DoRevokeOrderSuccess, OrderDetailActions.DoRevokeOrderSuccess, (state: OrderHistState, { payload: orderID }) =>
    withNewsOf(state, { orderID, orderStatus: OrderStatus.REVOKE }),
  ),
  on(OrderDetailActions.LoadSuccess, (state: OrderHistState, { payload }) => withNewsOf(state, payload)),
);
