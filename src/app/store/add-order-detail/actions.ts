/*
 * Defines the actions for one chase: loading it, cancelling one of its orders and cancelling it as
 * a whole. Cancelling one order takes its orderStatus along, because the status decides which
 * request is made; the whole chase needs just its id.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { AddOrderRecord, ChasedOrder } from '../../services/order.provider';

export const AddOrderDetailActions = {
  Load: createAction('[add-order-detail] Load', payload<string>()),
  LoadSuccess: createAction('[add-order-detail] Load Success', payload<AddOrderRecord>()),
  DoRevokeOrder: createAction('[add-order-detail] Do Revoke Order', payload<Pick<ChasedOrder, 'orderID' | 'orderStatus'>>()),
  DoRevokeOrderSuccess: createAction('[add-order-detail] Do Revoke Order Success', payload<string>()),
  DoRevokeAddOrder: createAction('[add-order-detail] Do Revoke Add Order', payload<string>()),
  /** Its payload is the chase's id, for the list beneath. */
  DoRevokeAddOrderSuccess: createAction('[add-order-detail] Do Revoke Add Order Success', payload<string>()),
};
