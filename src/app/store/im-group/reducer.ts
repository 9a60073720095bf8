/*
 * Keeps one record for each group it is told of, replacing all on load and otherwise changing them
 * by `id`.
 */
import { createReducer, on } from '@ngrx/store';
import { ImGroupActions, ImGroupInfo } from './actions';

const initial: ImGroupInfo[] = [];

/**
 * An unknown `roomID` adds nothing, so a new name or notice for a group that isn't listed is
 * dropped. `AddOrUpdateGroupInfo` therefore checks first and appends.
 */
const changed = (groups: ImGroupInfo[], roomID: string, change: Partial<ImGroupInfo>) =>
  groups.map((group) => (group.id === roomID ? { ...group, ...change } : group));

export const imGroupReducer = createReducer(
  initial,
  on(ImGroupActions.LoadGroupInfoSuccess, (_, { payload }) => payload),
  on(ImGroupActions.AddOrUpdateGroupInfo, (groups, { payload }) =>
    groups.some(({ id }) => id === payload.id) ? changed(groups, payload.id, payload) : [...groups, payload],
  ),
  on(ImGroupActions.UpdateName, (groups, { payload: { roomID, name } }) => changed(groups, roomID, { name })),
  on(ImGroupActions.UpdateNotice, (groups, { payload: { roomID, notice } }) => changed(groups, roomID, { notice })),
  on(ImGroupActions.Reset, () => initial),
);
