import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { OrderRecord } from '../../services/order.provider';

/** The payload of all but the success of the load is an order's id. */
export const OrderDetailActions = {
  Load: createAction('[order-detail]  Load', payload<string>()),
  LoadSuccess: createAction('[order-detail] Load Success', payload<OrderRecord>()),
  DoRevokeOrder: createAction('[order-detail] Do Revoke Order', payload<string>()),
  DoRevokeOrderSuccess: createAction('[order-detail] Do Revoke Order Success', payload<string>()),
};
