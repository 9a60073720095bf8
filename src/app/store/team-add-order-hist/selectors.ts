/*
 * Gives the whole list state; the key must equal the table's `slice`.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { TeamAddOrderHistState } from './reducer';

export const getTeamAddOrderHistState = createFeatureSelector<TeamAddOrderHistState>('teamAddOrderHist');
