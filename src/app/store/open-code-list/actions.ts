import { createAction } from '@ngrx/store';
import type { OpenCode } from '../../services/open-code.provider';
import { payload } from '../payload';

export const OpenCodeListActions = {
  Load: createAction('[open-code-list] Load', payload()),
  LoadSuccess: createAction('[open-code-list] Load Success', payload<OpenCode[]>()),
};
