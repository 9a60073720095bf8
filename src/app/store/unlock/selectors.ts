import { createFeatureSelector } from '@ngrx/store';
import type { UnlockState } from './reducer';

export const getUnlockState = createFeatureSelector<UnlockState>('unlock');
