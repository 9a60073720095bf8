/*
 * Names what can happen to the list of a team's chases. Load, Refresher and AppendList ask for
 * records, and each has a success that brings a page of them; LoadFail is the one failure. The
 * others set a date or a filter, carry typed text, start a search or revert the page.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { AddOrderRecord } from '../../services/order.provider';
import type { LoadFailure, PageOf } from '../list-table';
import type { AddOrderStatus } from '../master/order-status';
import type { RelationType } from '../master/relation-type';

/**
 * The rows travel under the name that the field in the state and `rows` in the table have; the
 * three must agree.
 */
type OrderPage = PageOf<'teamAddOrderHists', AddOrderRecord>;

/**
 * Actions are told apart by their type text alone, so a new one needs a text that no other action
 * in the store has.
 */
export const TeamAddOrderHistActions = {
  Load: createAction('[team-add-order-hist]  Load', payload()),
  LoadSuccess: createAction('[team-add-order-hist] Load Success', payload<OrderPage>()),
  LoadFail: createAction('[team-add-order-hist] Load Fail', payload<LoadFailure>()),
  Refresher: createAction('[team-add-order-hist] Refresher', payload()),
  RefresherSuccess: createAction('[team-add-order-hist] Refresher Success', payload<OrderPage>()),
  AppendList: createAction('[team-add-order-hist] Append list', payload()),
  AppendListSuccess: createAction('[team-add-order-hist] Append list success', payload<OrderPage>()),
  UpdateDateFrom: createAction('[team-add-order-hist] Update Date From', payload<string>()),
  UpdateDateTo: createAction('[team-add-order-hist] Update Date To', payload<string>()),
  UpdateLottery: createAction('[team-add-order-hist] Update Lottery', payload<string>()),
  UpdateRelationType: createAction('[team-add-order-hist] Update Relation Type', payload<RelationType>()),
  UpdateOrderStatus: createAction('[team-add-order-hist] Update Order Status', payload<AddOrderStatus>()),
  ChangeUserName: createAction('[team-add-order-hist] Change User Name', payload<string>()),
  Search: createAction('[team-add-order-hist] Search', payload()),
  RevertPage: createAction('[team-add-order-hist] Revert Page', payload()),
};
