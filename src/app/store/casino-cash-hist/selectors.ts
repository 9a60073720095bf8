/*
 * Reads the casino fund records and the options of their type filter out of the state.
 */
import { createSelector } from '@ngrx/store';
import { typeOptions } from '../cash-hist/cash-types';
import { getCasinoCashHistState } from '../slices';

export const getCasinoCashHistRecords = createSelector(getCasinoCashHistState, ({ cashHists }) => cashHists);
export const getCasinoCashHistTypeOptions = typeOptions(getCasinoCashHistState);
