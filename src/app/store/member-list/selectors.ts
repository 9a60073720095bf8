import { createSelector } from '@ngrx/store';
import { getMemberListState } from '../slices';

/** The members below somebody, or with null the agent's own. */
export const getMemberListByKey = (name: string | null) => createSelector(getMemberListState, ({ members }) => members.get(name));
