/*
 * Names the events of the team's bet list. `Load`, `Refresher` and `AppendList` each have a
 * success of their own, all with an `OrderPage`, while the one failure action is `LoadFail`.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { OrderRecord } from '../../services/order.provider';
import type { LoadFailure, PageOf } from '../list-table';
import type { OrderStatus } from '../master/order-status';
import type { RelationType } from '../master/relation-type';

/**
 * The first argument is the field by which the state holds its rows, so renaming one means
 * renaming the other.
 */
type OrderPage = PageOf<'teamOrderHists', OrderRecord>;

/**
 * Types are compared as exact text, and that of `Load` has two spaces in it: match on the creators
 * instead of typing the text again.
 */
export const TeamOrderHistActions = {
  Load: createAction('[team-order-hist]  Load', payload()),
  LoadSuccess: createAction('[team-order-hist] Load Success', payload<OrderPage>()),
  LoadFail: createAction('[team-order-hist] Load Fail', payload<LoadFailure>()),
  Refresher: createAction('[team-order-hist] Refresher', payload()),
  RefresherSuccess: createAction('[team-order-hist] Refresher Success', payload<OrderPage>()),
  AppendList: createAction('[team-order-hist] Append list', payload()),
  AppendListSuccess: createAction('[team-order-hist] Append list success', payload<OrderPage>()),
  UpdateDateFrom: createAction('[team-order-hist] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[team-order-hist] Update Date To', payload<string>()),
  UpdateLottery: createAction('[team-order-hist] Update Lottery', payload<string>()),
  UpdateRelationType: createAction('[team-order-hist] Update Relation Type', payload<RelationType>()),
  UpdateOrderStatus: createAction('[team-order-hist] Update Order Status', payload<OrderStatus>()),
  ChangeUserName: createAction('[team-order-hist] Change User Name', payload<string>()),
  Search: createAction('[team-order-hist] Search', payload()),
  RevertPage: createAction('[team-order-hist] Revert Page', payload()),
};
