import { createReducer, on } from '@ngrx/store';
import type { OrderRecord } from '../../services/order.provider';
import { LoginActions } from '../login/actions';
import { AddOrderAgainActions } from './actions';

export interface AddOrderAgainState {
  /** Its multiple, unit and amount follow what the member chooses. */
  order: (Omit<OrderRecord, 'multiCount'> & { multiCount: number | null }) | null;
  /** What it costs with one multiple, at unit 1. */
  baseBetAmount: number | null;
}

const initial: AddOrderAgainState = { order: null, baseBetAmount: null };

export const addOrderAgainReducer = createReducer(
  initial,
  on(AddOrderAgainActions.Load, (_, { payload }) => {
    // Chips have none.
    const unit = payload.unit || 1;
    return { order: { ...payload, unit }, baseBetAmount: payload.betAmount / payload.multiCount / unit };
  }),
  on(AddOrderAgainActions.UpdateMultiCountSuccess, AddOrderAgainActions.UpdateUnitSuccess, (state, { payload }) => ({
    ...state,
    order: state.order && { ...state.order, ...payload },
  })),
  on(AddOrderAgainActions.Reset, LoginActions.LoginSuccess, () => initial),
);
