/*
 * Asks for the key of the forms and carries it as text.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

export const EncryptKeyActions = {
  Load: createAction('[encryptKey] Load', payload()),
  LoadSuccess: createAction('[encryptKey] Load Success', payload<string>()),
};
