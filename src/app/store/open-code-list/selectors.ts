import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { OpenCode } from '../../services/open-code.provider';
import { toDrawRow } from './draw-row';

export const getOpenCodeListState = createFeatureSelector<OpenCode[]>('openCodeList');
export const getOpenCodeListRows = createSelector(getOpenCodeListState, (draws) => draws.map(toDrawRow));
