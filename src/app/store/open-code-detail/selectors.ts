import { createFeatureSelector, createSelector } from '@ngrx/store';
import { toDrawRow } from '../open-code-list/draw-row';
import type { OpenCodeDetailState } from './reducer';

export const getOpenCodeDetailState = createFeatureSelector<OpenCodeDetailState>('openCodeDetail');
export const getOpenCodeDetailRows = createSelector(
  createSelector(getOpenCodeDetailState, ({ openCodeDetail }) => openCodeDetail),
  (draws) => draws.map(toDrawRow),
);
