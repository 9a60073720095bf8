/*
 * Reads this deposit's state under 'payQrTransfer', the key its reducer must be registered with.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { PayQrTransferState } from './reducer';

export const getPayQrTransferState = createFeatureSelector<PayQrTransferState>('payQrTransfer');
