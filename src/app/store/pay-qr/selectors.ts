/*
 * Reads this deposit's state under 'payQr', the key its reducer must be registered with.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { PayQrState } from './reducer';

export const getPayQrState = createFeatureSelector<PayQrState>('payQr');
