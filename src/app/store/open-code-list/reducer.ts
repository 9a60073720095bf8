import { createReducer, on } from '@ngrx/store';
import type { OpenCode } from '../../core/issue-info';
import { OpenCodeListActions } from './actions';

/** The latest draw of each lottery. */
export const openCodeListReducer = createReducer<OpenCode[]>(
  [],
  on(OpenCodeListActions.LoadSuccess, (_, { payload }) => payload),
);
