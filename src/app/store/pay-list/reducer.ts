/*
 * Keeps the groups of payment methods that the list page shows and the effects look choices up in.
 */
import { createReducer, on } from '@ngrx/store';
import type { PayTypeGroup } from '../../services/pay.provider';
import { LoginActions } from '../login/actions';
import { PayListActions } from './actions';

export interface PayListState {
  payTypeGroups: PayTypeGroup[];
}

const initial: PayListState = { payTypeGroups: [] };

/**
 * A new login empties the list as leaving the page does, so groups loaded before don't outlast it.
 */
export const payListReducer = createReducer(
  initial,
  on(PayListActions.LoadSuccess, (_, { payload: payTypeGroups }) => ({ payTypeGroups })),
  on(PayListActions.RevertPage, LoginActions.LoginSuccess, () => initial),
);
