/*
 * Gives the rows of the team's casino cash list and the options for its type filter.
 */
import { createSelector } from '@ngrx/store';
import { typeOptions } from '../cash-hist/cash-types';
import { getTeamCasinoCashHistState } from '../slices';

export const getTeamCasinoCashHistRecords = createSelector(getTeamCasinoCashHistState, ({ cashHists }) => cashHists);
export const getTeamCasinoCashHistTypeOptions = typeOptions(getTeamCasinoCashHistState);
