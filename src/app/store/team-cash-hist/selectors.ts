/*
 * Gives the rows of the team's cash list and the options for its type filter.
 */
import { createSelector } from '@ngrx/store';
import { typeOptions } from '../cash-hist/cash-types';
import { getTeamCashHistState } from '../slices';

export const getTeamCashHistList = createSelector(getTeamCashHistState, ({ teamHists }) => teamHists);
export const getTeamCashHistTypeOptions = typeOptions(getTeamCashHistState);
