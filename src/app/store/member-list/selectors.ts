import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { MemberListState } from './reducer';

export const getMemberListState = createFeatureSelector<MemberListState>('memberList');
/** The members below somebody, or with null the agent's own. */
export const getMemberListByKey = (name: string | null) => createSelector(getMemberListState, ({ members }) => members.get(name));
