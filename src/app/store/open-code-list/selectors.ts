/*
 * Derives the display rows by passing each stored draw through `toDrawRow`, keeping the order.
 */
import { createSelector } from '@ngrx/store';
import { getOpenCodeListState } from '../slices';
import { toDrawRow } from './draw-row';

export const getOpenCodeListRows = createSelector(getOpenCodeListState, (draws) => draws.map(toDrawRow));
