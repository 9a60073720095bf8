/*
 * Reads the dividend slice by its key.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { FormerState } from '../contract/former';

export const getDividendState = createFeatureSelector<FormerState>('dividend');
