/*
 * Finds a group by its id and tells whether the member owns it. Each call builds a new selector
 * with a memo of its own.
 */
import { createSelector } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import { getSelfMember } from '../im-member/selectors';
import { getImGroupState } from '../slices';

export const getImGroupInfo = (groupID: string) => createSelector(getImGroupState, (groups) => groups.find(({ id }) => id === groupID));

export const getIsGroupMaster = (groupID: string) =>
  createSelector(getImGroupInfo(groupID), getSelfMember, (group, user) => sameCode(group?.owner, user?.userID));
