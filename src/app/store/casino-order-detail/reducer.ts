import { createReducer, on } from '@ngrx/store';
import type { CasinoOrderDetail } from '../../services/casino-orders';
import { LoginActions } from '../login/actions';
import { CasinoOrderDetailActions } from './actions';

/** The order that was looked at last, of whatever kind. */
export const casinoOrderDetailReducer = createReducer(
  null as CasinoOrderDetail | null,
  on(CasinoOrderDetailActions.LoadSuccess, (_, { payload }) => payload),
  on(LoginActions.LoginSuccess, () => null),
);
