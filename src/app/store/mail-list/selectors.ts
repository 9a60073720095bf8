/*
 * Derives what the mail page shows; choice and emptiness are read from the box on show, so they
 * change with the segment.
 */
import { createSelector } from '@ngrx/store';
import { getMailListState } from '../slices';
import { boxOf, isAllChecked } from './reducer';

export const getMailListNoneRead = createSelector(getMailListState, (state) => state.noneRead);

/** The box on show. */
const getBox = createSelector(getMailListState, (state) => state[boxOf(state.segment)]);
/**
 * Also true when the box is empty.
 */
export const getMailListIsAllChecked = createSelector(getBox, isAllChecked);
export const getMailListHasChecked = createSelector(getBox, ({ mails }) => mails.some(({ isChecked }) => isChecked));
export const getMailListIsEmpty = createSelector(getBox, ({ mails }) => mails.length === 0);
