/*
 * Asks for one casino order by its query and brings the answer, in which null stands for no order.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { CasinoOrderDetail, CasinoOrderDetailQuery } from '../../services/casino-orders';

export const CasinoOrderDetailActions = {
  Load: createAction('[casino-order-detail]  Load', payload<CasinoOrderDetailQuery>()),
  LoadSuccess: createAction('[casino-order-detail] Load Success', payload<CasinoOrderDetail | null>()),
};
