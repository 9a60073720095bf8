/*
 * Reads the slice by the key that its description names.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { FormerState } from '../contract/former';

export const getDailyDividendState = createFeatureSelector<FormerState>('dailyDividend');
