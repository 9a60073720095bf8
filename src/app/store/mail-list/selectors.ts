import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { MailListState } from './reducer';

export const getMailListState = createFeatureSelector<MailListState>('mailList');
export const getMailListNoneRead = createSelector(getMailListState, (state) => state.noneRead);
