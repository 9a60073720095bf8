/*
 * Defines the actions for the list of chases: getting its rows, changing its filters and
 * cancelling a chase from within it. The first page, a refresh and an appended page each have a
 * request and a success of their own, and the three successes carry the same kind of page.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { AddOrderRecord } from '../../services/order.provider';
import type { LoadFailure, PageOf } from '../list-table';
import type { AddOrderStatus } from '../master/order-status';

/**
 * The rows come under the key addOrderHists, the same name they have in the state.
 */
type OrderPage = PageOf<'addOrderHists', AddOrderRecord>;

/**
 * DoRevokeOrder takes the id of a chase and no status, since here the whole chase is cancelled.
 */
export const AddOrderHistActions = {
  Load: createAction('[add-order-hist] Load', payload()),
  LoadSuccess: createAction('[add-order-hist] Load Success', payload<OrderPage>()),
  LoadFail: createAction('[add-order-hist] Load Fail', payload<LoadFailure>()),
  Refresher: createAction('[add-order-hist] Refresher', payload()),
  RefresherSuccess: createAction('[add-order-hist] Refresher Success', payload<OrderPage>()),
  AppendList: createAction('[add-order-hist] Append list', payload()),
  AppendListSuccess: createAction('[add-order-hist] Append list success', payload<OrderPage>()),
  UpdateDateFrom: createAction('[add-order-hist] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[add-order-hist] Update Date To', payload<string>()),
  UpdateLottery: createAction('[add-order-hist] Update Lottery', payload<string>()),
  UpdateOrderStatus: createAction('[add-order-hist] Update Order Status', payload<AddOrderStatus>()),
  DoRevokeOrder: createAction('[add-order-hist] Do Revoke Order', payload<string>()),
  DoRevokeOrderSuccess: createAction('[add-order-hist] Do Revoke Order Success', payload<string>()),
  RevertPage: createAction('[add-order-hist] Revert Page', payload()),
};
