/*
 * Reads the slice under 'rebateHist', the same key that the table names as its slice.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { RebateHistState } from './reducer';

export const getRebateHistState = createFeatureSelector<RebateHistState>('rebateHist');
