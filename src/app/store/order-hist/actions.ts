/*
 * Defines the messages of the list of the member's bets. First load, refresh and appending each
 * have a success of their own, all with the same kind of page. The requests carry no payload, as
 * the filters sit in the slice and are changed by the update actions. Cancelling goes by the
 * order's id, both on the way out and in its success.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { OrderRecord } from '../../services/order.provider';
import type { LoadFailure, PageOf } from '../list-table';
import type { OrderStatus } from '../master/order-status';

/**
 * The rows come under `orderHists`, the same key that holds them in the state.
 */
type OrderPage = PageOf<'orderHists', OrderRecord>;

export const OrderHistActions = {
  Load: createAction('[order-hist] Load', payload()),
  LoadSuccess: createAction('[order-hist] Load Success', payload<OrderPage>()),
  LoadFail: createAction('[order-hist] Load Fail', payload<LoadFailure>()),
  Refresher: createAction('[order-hist] Refresher', payload()),
  RefresherSuccess: createAction('[order-hist] Refresher Success', payload<OrderPage>()),
  AppendList: createAction('[order-hist] Append list', payload()),
  AppendListSuccess: createAction('[order-hist] Append list success', payload<OrderPage>()),
  UpdateDateFrom: createAction('[order-hist] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[order-hist] Update Date To', payload<string>()),
  UpdateLottery: createAction('[order-hist] Update Lottery', payload<string>()),
  UpdateOrderStatus: createAction('[order-hist] Update Order Status', payload<OrderStatus>()),
  /** Cancels an order that isn't drawn yet. */
  DoRevokeOrder: createAction('[order-hist] Do Revoke Order', payload<string>()),
  DoRevokeOrderSuccess: createAction('[order-hist] Do Revoke Order Success', payload<string>()),
  RevertPage: createAction('[order-hist] Revert Page', payload()),
};
