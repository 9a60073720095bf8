/*
 * Reads the slice by the key `orderHist`, which has to match the table's `slice`.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { OrderHistState } from './reducer';

export const getOrderHistState = createFeatureSelector<OrderHistState>('orderHist');
