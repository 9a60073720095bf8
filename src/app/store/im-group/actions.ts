/*
 * Describes chat groups and the actions that create, change and load them. Creating, joining and
 * leaving wrap their data in a `GroupRequest`, which pairs it with a message ID. The remaining
 * actions load the stored group records, change them or clear them.
 */
import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

export interface ImGroupInfo {
  id: string;
  /** Empty when the group has none. */
  name: string;
  notice: string;
  /** The one member who may add and remove others. */
  owner: string;
}

export interface GroupRequest<T> {
  messageID: string;
  payload: T;
}

export interface NewGroup {
  roomID: string;
  userIDs: string[];
  sendTime: number;
}

/**
 * `names` and `userIDs` are matched by index, so filtering or sorting one means doing the same to
 * the other.
 */
export interface GroupChange extends NewGroup {
  /** In the order of `userIDs`. */
  names: string[];
}

/**
 * The `roomID` of `UpdateName` and `UpdateNotice` is compared with the `id` of an `ImGroupInfo`.
 */
export const ImGroupActions = {
  CreateGroup: createAction('[im-group-info] Create Group', payload<GroupRequest<NewGroup>>()),
  JoinGroup: createAction('[im-group-info] Join Group', payload<GroupRequest<GroupChange>>()),
  LeaveGroup: createAction('[im-group-info] Leave Group', payload<GroupRequest<GroupChange>>()),
  LoadGroupInfo: createAction('[im-group-info] Load Group Info', payload()),
  LoadGroupInfoSuccess: createAction('[im-group-info] Load Group Info Success', payload<ImGroupInfo[]>()),
  AddOrUpdateGroupInfo: createAction('[im-group-info] Add Or Update Group Info', payload<ImGroupInfo>()),
  UpdateName: createAction('[im-group-info] Update name', payload<{ roomID: string; name: string }>()),
  UpdateNotice: createAction('[im-group-info] Update notice', payload<{ roomID: string; notice: string }>()),
  Reset: createAction('[IM-group-info] Reset', payload()),
};
