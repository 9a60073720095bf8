/*
 * Selects the `encryptKey` slice, a string, from the root state.
 */
import { createFeatureSelector } from '@ngrx/store';

export const getEncryptKeyState = createFeatureSelector<string>('encryptKey');
