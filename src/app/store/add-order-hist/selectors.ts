/*
 * Selects the state of the chase list by its key in the store.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { AddOrderHistState } from './reducer';

export const getAddOrderHistState = createFeatureSelector<AddOrderHistState>('addOrderHist');
