/*
 * Describes the list of chases as a table that the shared list code turns into a reducer, and adds
 * what is special to it. News of a chase, from a cancellation here or from its detail page, is
 * written into its row through withNewsOf, so the list needn't be loaded again.
 */
import { on } from '@ngrx/store';
import { ALL_LOTTERY_VALUE } from '../../core/constants';
import type { AddOrderRecord, OrderHistQuery } from '../../services/order.provider';
import { AddOrderDetailActions } from '../add-order-detail/actions';
import { withNews } from '../changed-row';
import { ListTable, Span, listReducer, usual } from '../list-table';
import type { Paging } from '../paged-rows';
import { AddOrderStatus, isChaseOpen } from '../master/order-status';
import { RelationType } from '../master/relation-type';
import { AddOrderHistActions } from './actions';

/**
 * The first three are the filters the list is asked with. The start values of the table give just
 * these four fields, without those of Paging and Span.
 */
export interface AddOrderHistState extends Paging, Span {
  lotteryID: string;
  orderStatus: AddOrderStatus;
  relationType: RelationType;
  addOrderHists: AddOrderRecord[];
}

/** The member's own chases. */
export const addOrderHist: ListTable<AddOrderHistState, OrderHistQuery> = {
  slice: 'addOrderHist',
  rows: 'addOrderHists',
  id: 'addOrderID',
  time: 'createTime',
  passing: ({ orderStatus }) => isChaseOpen(orderStatus),
  start: { lotteryID: ALL_LOTTERY_VALUE, orderStatus: AddOrderStatus.ALL, relationType: RelationType.SELF, addOrderHists: [] },
  fail: AddOrderHistActions.LoadFail,
  ...usual(AddOrderHistActions, { lotteryID: AddOrderHistActions.UpdateLottery, orderStatus: AddOrderHistActions.UpdateOrderStatus }),
};

/**
 * The news is partial because a cancellation knows just the id and the new status, while a loaded
 * detail is a whole record. The addOrderID must be in it, as it names the row.
 */
const withNewsOf = (state: AddOrderHistState, news: Partial<AddOrderRecord>) => withNews(state, 'addOrderHists', 'addOrderID', news);

/**
 * A loaded chase without a status, or with 0, leaves the list as it is, so a row can't lose the
 * status it shows.
 */
export const addOrderHistReducer = listReducer(
  addOrderHist,
  // Its detail page cancels too, and may bring what was drawn meanwhile.
  on(
    AddOrderHistActions.DoRevokeOrderSuccess,
    AddOrderDetailActions.DoRevokeAddOrderSuccess,
    (state: AddOrderHistState, { payload: addOrderID }) => withNewsOf(state, { addOrderID, orderStatus: AddOrderStatus.REVOKE }),
  ),
  on(AddOrderDetailActions.LoadSuccess, (state: AddOrderHistState, { payload }) =>
    payload.orderStatus ? withNewsOf(state, payload) : state,
  ),
);
