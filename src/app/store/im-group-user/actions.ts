import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

/** One member of one group. */
export interface ImGroupUser {
  groupID: string;
  userID: string;
  /** The name in this group, often empty. */
  nickname: string;
  /** The member's own. */
  userNickname: string;
  avatar: string;
  vip: number;
}

export const ImGroupUserActions = {
  LoadGroupUserList: createAction('[im-group-user] Load Group User List', payload()),
  LoadGroupUserListSuccess: createAction('[im-group-user] Load Group User List Success', payload<ImGroupUser[]>()),
  /** The group's new list; the member (`userID`) stays in it. */
  AddGroupUserList: createAction(
    '[im-group-user] Add Group User List',
    payload<{ groupID: string; users: ImGroupUser[]; userID: string }>(),
  ),
  AddGroupUser: createAction('[im-group-user] Add Group User', payload<ImGroupUser>()),
  DelGroupUsers: createAction('[im-group-user] Del Group Users', payload<string>()),
  DelGroupUsersByUsers: createAction('[im-group-user] Del Group Users By Users', payload<{ groupID: string; userIDs: string[] }>()),
  Reset: createAction('[IM-group-user] Reset', payload()),
};
