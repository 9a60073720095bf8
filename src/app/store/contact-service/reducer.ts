/*
 * Keeps the address that LoadSuccess brought last, with '' for a missing one.
 */
import { createReducer, on } from '@ngrx/store';
import { ContactServiceActions } from './actions';

export const contactServiceReducer = createReducer(
  '',
  on(ContactServiceActions.LoadSuccess, (_, { payload }) => payload ?? ''),
);
