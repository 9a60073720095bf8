/*
 * Reads the store slice registered under the key 'memberDetail'.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { MemberDetailState } from './reducer';

export const getMemberDetailState = createFeatureSelector<MemberDetailState>('memberDetail');
