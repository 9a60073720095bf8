/*
 * Names the steps of choosing a way to pay. A choice carries two positions, not the method itself,
 * so it counts on the list in the state.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { PayTypeGroup } from '../../services/pay.provider';

export const PayListActions = {
  Load: createAction('[pay-list] Load', payload()),
  LoadSuccess: createAction('[pay-list] Load Success', payload<PayTypeGroup[]>()),
  SelectPayType: createAction('[pay-list] Select Pay Type', payload<{ index: number; groupIndex: number }>()),
  RevertPage: createAction('[pay-list] Revert Page', payload()),
};
