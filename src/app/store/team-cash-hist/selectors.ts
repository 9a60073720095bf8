import { createFeatureSelector, createSelector } from '@ngrx/store';
import { ALL } from '../../core/constants';
import type { TeamCashHistState } from './reducer';

export const getTeamCashHistState = createFeatureSelector<TeamCashHistState>('teamCashHist');
export const getTeamCashHistList = createSelector(getTeamCashHistState, ({ teamHists }) => teamHists);

export const getTeamCashHistTypeOptions = createSelector(
  (state: object) => getTeamCashHistState(state).cashTypes,
  (types) => [{ name: '全部', value: ALL }, ...types],
);
