/*
 * Reads the H5 deposit's state under 'payH5', the key its reducer must be registered with.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { PayH5State } from './reducer';

export const getPayH5State = createFeatureSelector<PayH5State>('payH5');
