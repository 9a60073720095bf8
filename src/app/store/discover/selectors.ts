/*
 * Reads the discover slice by its key.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { DiscoverState } from './reducer';

export const getDiscoverState = createFeatureSelector<DiscoverState>('discover');
