import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';

export enum ImMessageType {
  TEXT = 'TEXT',
  IMAGE = 'IMAGE',
  FILE = 'FILE',
  LOCATION = 'LOCATION',
  VOICE = 'VOICE',
  VIDEO = 'VIDEO',
  NOTICE = 'NOTICE',
  STATUS = 'STATUS',
}

/** The room operation that a message records. Everything but NORMAL is a system line. */
export enum ImOpType {
  NORMAL,
  CREATE_ROOM,
  UPDATE_ROOM_NAME,
  UPDATE_ROOM_NOTICE,
  /** By somebody else. */
  REMOVE_ROOM,
  JOIN_ROOM,
  /** By the member. */
  ADD_JOIN_ROOM,
  ADD_REMOVE_ROOM,
}

export enum ImMessageStatus {
  /** Waits for the server's answer. */
  PADDING,
  SUCCESS,
  ERROR,
  RECEIVE,
}

export interface ImMessage {
  id: string;
  /** A private room has the id of the peer. */
  roomID: string;
  content: string;
  /** Absent on system lines without an author. */
  sender?: string;
  /** Travels with private messages, and is never stored. */
  receiver?: string;
  sendTime: number;
  /** What a member's own message is; a system line is text, whatever stands here. */
  messageType: ImMessageType;
  status: ImMessageStatus;
  opType: ImOpType;
  /** Tells messages of one room and millisecond apart. Rows of the database have it as `m_order`. */
  order?: number;
  m_order?: number;
  /** When this device took the message in. */
  insertTime: number;
}

/** What a screen hands over to be sent. */
export type NewMessage = Omit<ImMessage, 'id' | 'roomID' | 'insertTime'>;

interface MessagePage {
  messages: ImMessage[];
  allLimit: number;
}

export const ImMessageActions = {
  LoadMessage: createAction('[IM-Message] Load Message', payload<string>()),
  LoadMessageSuccess: createAction('[IM-Message] Load Message Success', payload<MessagePage>()),
  AddMessage: createAction('[IM-Message] Add Message', payload<ImMessage>()),
  AddMessageSuccess: createAction('[IM-Message] Add Message Success', payload<ImMessage>()),
  /** Of one room, newest first. */
  AddMessages: createAction('[IM-Message] Add Messages', payload<ImMessage[]>()),
  AddMessagesSuccess: createAction('[IM-Message] Add Messages Success', payload<ImMessage[]>()),
  UpdateMessageStatus: createAction(
    '[IM-Message] Update Message Status',
    payload<{ roomID: string; messageID: string; status: ImMessageStatus }>(),
  ),
  GetPaddingMessages: createAction('[IM-Message] Get Padding Messages', payload()),
  AppendMessages: createAction('[IM-Message] Append Messages', payload<string>()),
  AppendMessagesSuccess: createAction('[IM-Message] Append Messages Success', payload<MessagePage>()),
  Reset: createAction('[IM-Message] Reset', payload()),
};
