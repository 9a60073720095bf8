import { createSelector } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import type { ImMember } from '../im-member/actions';
import { getImAgent, getImJuniors } from '../im-member/selectors';
import { getImGroupUserState } from '../slices';
import type { ImGroupUser } from './actions';

export const getImGroupUsers = (groupID: string) =>
  createSelector(getImGroupUserState, (users) => users.filter((user) => user.groupID === groupID));

/** A member of a group with the name to show. */
export type GroupMember = Partial<ImGroupUser> & { nickname: string };
/** A junior as a list to pick from shows them. */
export type PickedMember = ImMember & { checked?: boolean; disabled?: boolean };

/** The name in the group, or else the member's own. */
export const nameInGroup = (user: ImGroupUser | undefined) => user?.nickname || user?.userNickname || '';

/** One member of a group with the name to show; who isn't in the group has a name of none. */
export const getImGroupUser = (groupID: string, userID: string) =>
  createSelector(getImGroupUsers(groupID), getImAgent, (users, agent): GroupMember => {
    const user = users.find((each) => sameCode(each.userID, userID));
    return { ...user, nickname: sameCode(agent?.userID, userID) ? '上级' : nameInGroup(user) };
  });

const getUserIDs = (groupID: string) => createSelector(getImGroupUsers(groupID), (users) => new Set(users.map(({ userID }) => userID)));

/** Every junior; who is in the group already is ticked and can't be tapped. */
export const getAddMemberListByID = (groupID: string) =>
  createSelector(getImJuniors, getUserIDs(groupID), (juniors, inGroup) =>
    juniors.map((junior): PickedMember =>
      inGroup.has(junior.userID) ? { ...junior, checked: true, disabled: true } : { ...junior, disabled: false },
    ),
  );

export const getDelMemberListByID = (groupID: string) =>
  createSelector(getImJuniors, getUserIDs(groupID), (juniors, inGroup) => juniors.filter(({ userID }) => inGroup.has(userID)));
