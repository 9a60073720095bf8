/*
 * Reads the loaded rows and the options of the type filter out of the cash history state.
 */
import { createSelector } from '@ngrx/store';
import { getCashHistState } from '../slices';
import { typeOptions } from './cash-types';

export const getCashHistList = createSelector(getCashHistState, ({ cashHists }) => cashHists);
export const getCashHistTypeOptions = typeOptions(getCashHistState);
