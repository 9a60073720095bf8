import { createReducer, on } from '@ngrx/store';
import { EncryptKeyActions } from './actions';

/** The key with which forms encrypt. It stays across logouts until a newer one replaces it. */
export const encryptKeyReducer = createReducer(
  '',
  on(EncryptKeyActions.LoadSuccess, (_, { payload }) => payload),
);
