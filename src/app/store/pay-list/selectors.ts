/*
 * Reads the list's state under 'payList', the key its reducer must be registered with.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { PayListState } from './reducer';

export const getPayListState = createFeatureSelector<PayListState>('payList');
