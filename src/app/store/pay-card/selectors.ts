/*
 * Reads the card deposit's state under 'payCard', the key its reducer must be registered with.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { PayCardState } from './reducer';

export const getPayCardState = createFeatureSelector<PayCardState>('payCard');
