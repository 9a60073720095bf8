/*
 * Selects the slice; its key is the table's `slice` text.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { TeamOrderHistState } from './reducer';

export const getTeamOrderHistState = createFeatureSelector<TeamOrderHistState>('teamOrderHist');
