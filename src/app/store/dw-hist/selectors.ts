/*
 * Gives the `dwHist` slice, named as in the table.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { DwHistState } from './reducer';

export const getDwHistState = createFeatureSelector<DwHistState>('dwHist');
