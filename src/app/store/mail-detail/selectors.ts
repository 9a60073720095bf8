/*
 * Reads the opened mail from the store's "mailDetail" slice.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { MailDetailState } from './reducer';

export const getMailDetailState = createFeatureSelector<MailDetailState>('mailDetail');
