/*
 * Reads the new mail's state, which must be registered as 'mailNew'.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { MailNewState } from './reducer';

export const getMailNewState = createFeatureSelector<MailNewState>('mailNew');
