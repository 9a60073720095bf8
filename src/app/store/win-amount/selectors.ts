import { createFeatureSelector } from '@ngrx/store';
import type { WinAmountState } from './reducer';

export const getWinAmountState = createFeatureSelector<WinAmountState>('winAmount');
