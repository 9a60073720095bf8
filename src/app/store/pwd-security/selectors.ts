/*
 * Reads the slice registered under the key 'pwdSecurity'; the reducer must be registered under the
 * same key.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { PwdSecurityState } from './reducer';

export const getPwdSecurityState = createFeatureSelector<PwdSecurityState>('pwdSecurity');
