/*
 * Reads the registration form from the slice 'linkReg', the name under which its reducer must be
 * registered.
 */
import { createFeatureSelector } from '@ngrx/store';
import type { LinkRegState } from './reducer';

export const getLinkRegState = createFeatureSelector<LinkRegState>('linkReg');
