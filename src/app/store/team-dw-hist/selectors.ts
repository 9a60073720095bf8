/*
 * Selects the slice; its key is the table's `slice` text.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { TeamDwHistState } from './reducer';

export const getTeamDwHistState = createFeatureSelector<TeamDwHistState>('teamDwHist');
