/*
 * Holds the members of all groups in one flat list, where a row belongs to a group by its
 * `groupID`. Loading replaces the whole list, and the other actions touch one group's rows or
 * append a single one.
 */
import { createReducer, on } from '@ngrx/store';
import { ImGroupUser, ImGroupUserActions } from './actions';

const initial: ImGroupUser[] = [];

export const imGroupUserReducer = createReducer(
  initial,
  on(ImGroupUserActions.LoadGroupUserListSuccess, (_, { payload }) => payload),
  on(ImGroupUserActions.AddGroupUserList, (all, { payload: { groupID, users, userID } }) => {
    const listed = new Map(users.map((user) => [user.userID, user]));
    const known = all.filter((user) => user.groupID === groupID);
    // Those already known keep their order but take their new record. `flatMap` drops the empty
    // array, so whoever is missing from the new list goes, except `userID`, who keeps the old
    // record.
    const staying = known.flatMap((user) => listed.get(user.userID) ?? (user.userID === userID ? user : []));
    const placed = new Set(staying.map((user) => user.userID));
    return [...all.filter((user) => user.groupID !== groupID), ...staying, ...users.filter((user) => !placed.has(user.userID))];
  }),
  on(ImGroupUserActions.AddGroupUser, (all, { payload }) => [...all, payload]),
  on(ImGroupUserActions.DelGroupUsers, (all, { payload }) => all.filter(({ groupID }) => groupID !== payload)),
  on(ImGroupUserActions.DelGroupUsersByUsers, (all, { payload: { groupID, userIDs } }) =>
    all.filter((user) => user.groupID !== groupID || !userIDs.includes(user.userID)),
  ),
  on(ImGroupUserActions.Reset, () => initial),
);
