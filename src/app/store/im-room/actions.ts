import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

export enum ImRoomType {
  SINGLE,
  GROUP,
}

/** One conversation. A private one has the id of the peer. */
export interface ImRoom {
  id: string;
  type: ImRoomType;
  unread: number;
}

export const ImRoomActions = {
  LoadRoomList: createAction('[IM-Room] Load Room List', payload()),
  LoadRoomListSuccess: createAction('[IM-Room] Load Room List Success', payload<ImRoom[]>()),
  /** Creates the room, or adds to its unread messages when it is known. */
  CreateRoom: createAction('[IM-Room] Create Room', payload<ImRoom>()),
  CreateRoomSuccess: createAction('[IM-Room] Create Room Success', payload<ImRoom>()),
  RemoveRoom: createAction('[IM-Room] Remove Room', payload<string>()),
  AddUnread: createAction('[IM-Room] Add Unread', payload<{ roomID: string; num: number }>()),
  ClearUnread: createAction('[IM-Room] Clear Unread', payload<string>()),
  Reset: createAction('[IM-Room] Reset', payload()),
};
