/*
 * Turns the held draws into display rows; the inner selector keeps paging changes from mapping
 * them all again.
 */
import { createSelector } from '@ngrx/store';
import { toDrawRow } from '../open-code-list/draw-row';
import { getOpenCodeDetailState } from '../slices';

export const getOpenCodeDetailRows = createSelector(
  createSelector(getOpenCodeDetailState, ({ openCodeDetail }) => openCodeDetail),
  (draws) => draws.map(toDrawRow),
);
