import { createFeatureSelector, createSelector } from '@ngrx/store';
import { ALL } from '../../core/constants';
import type { CashHistState } from './reducer';

export const getCashHistState = createFeatureSelector<CashHistState>('cashHist');
export const getCashHistList = createSelector(getCashHistState, ({ cashHists }) => cashHists);

export const getCashHistTypeOptions = createSelector(
  (state: object) => getCashHistState(state).cashTypes,
  (types) => [{ name: '全部', value: ALL }, ...types],
);
