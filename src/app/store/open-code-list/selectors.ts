import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { OpenCode } from '../../core/issue-info';
import { toDrawRow } from './draw-row';

export const getOpenCodeListState = createFeatureSelector<OpenCode[]>('openCodeList');
export const getOpenCodeListRows = createSelector(getOpenCodeListState, (draws) => draws.map(toDrawRow));
