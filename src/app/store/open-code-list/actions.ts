/*
 * Asks for the latest draws and delivers them as one array, without paging.
 */
import { createAction } from '@ngrx/store';
import type { OpenCode } from '../../core/issue-info';
import { payload } from '../../core/payload';

export const OpenCodeListActions = {
  Load: createAction('[open-code-list] Load', payload()),
  LoadSuccess: createAction('[open-code-list] Load Success', payload<OpenCode[]>()),
};
