import { createFeatureSelector } from '@ngrx/store';
import type { TransferAccountsState } from './reducer';

export const getTransferAccountsState = createFeatureSelector<TransferAccountsState>('transferAccounts');
