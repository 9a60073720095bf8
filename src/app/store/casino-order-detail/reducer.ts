import { createReducer, on } from '@ngrx/store';
import type { CasinoOrderDetail } from '../../services/casino-orders';
import { LoginActions } from '../login/actions';
import { CasinoOrderDetailActions } from './actions';

/** The order that was looked at last, of whatever kind. */
export type CasinoOrderDetailState = CasinoOrderDetail | null;

export const casinoOrderDetailReducer = createReducer<CasinoOrderDetailState>(
  null,
  on(CasinoOrderDetailActions.LoadSuccess, (_, { payload }) => payload),
  on(LoginActions.LoginSuccess, () => null),
);
