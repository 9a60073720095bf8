/*
 * Selects the whole state of the games by its key, `casionList`.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { CasionListState } from './reducer';

export const getCasionListState = createFeatureSelector<CasionListState>('casionList');
