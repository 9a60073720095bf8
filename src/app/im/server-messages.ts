import type { Shape } from '../core/door';
import type { ImGroupUser } from '../store/im-group-user/actions';
import type { ImLotteryMessage } from '../store/im-lottery/actions';
import type { ImMember } from '../store/im-member/actions';
import type { ImMessageType } from '../store/im-message/actions';
import { ImOp } from './im-op';

/** Answers a request that changed something. */
export interface Reply {
  messageID: string;
  success: boolean;
}

/** What somebody did, and who it was: `userID`. */
export interface Push<Payload> {
  messageID: string;
  userID: string;
  payload: Payload;
}

export interface MessagePayload {
  id?: string;
  roomID: string;
  content: string;
  messageType: ImMessageType;
  sendTime?: number;
}

/** What was done to a group. Each kind of notice fills in only the fields that it is about. */
export interface GroupNotice {
  roomID: string;
  roomName: string;
  notice: string;
  names: string[];
  userIDs: string[];
  sendTime?: number;
}

export type Contact = Omit<ImMember, 'type'>;

export interface Contacts {
  success: boolean;
  user: Contact;
  agent?: Contact | null;
  juniors: Contact[];
}

export interface RoomInfo {
  success: boolean;
  roomID: string;
  owner: string;
  notice: string;
  roomName: string;
  users: Omit<ImGroupUser, 'groupID'>[];
}

export interface PulledItem {
  messageID: string;
  sender: string;
  /** The conversation. Only the id of a private one has a "_" in it. */
  groupID: string;
  /** The operation that it would have been, had the member been there. */
  opType: ImOp;
  /** JSON text. */
  payload: string;
}

export const pulledItems: Shape<PulledItem[]> = [{ messageID: '', sender: '', groupID: '', opType: 0, payload: '' }, 'messageID'];

/** Everything that the server sends and somebody here takes. */
export interface ServerMessages {
  [ImOp.OpPushMsgReply]: Reply;
  [ImOp.OpRoomMsgReply]: Reply;
  [ImOp.OpDeleteRoomReply]: Reply;
  [ImOp.OpChangeRoomNameReply]: Reply;
  [ImOp.OpChangeRoomNoticeReply]: Reply;
  [ImOp.OpReceivePushMsg]: Push<MessagePayload>;
  [ImOp.OpReceiveRoomMsg]: Push<MessagePayload>;
  [ImOp.OpJoinRoomNotice]: Push<GroupNotice>;
  [ImOp.OpLeaveRoomNotice]: Push<GroupNotice>;
  [ImOp.OpChangeRoomNameNotice]: Push<GroupNotice>;
  [ImOp.OpChangeRoomNoticeNotice]: Push<GroupNotice>;
  [ImOp.OpReceiveLotteryRoomMsg]: Pick<Push<ImLotteryMessage>, 'payload'>;
  [ImOp.OpJoinLotteryRoomNotice]: Pick<Push<ImLotteryMessage>, 'payload'>;
  [ImOp.OpLeaveLotteryRoomNotice]: Pick<Push<ImLotteryMessage>, 'payload'>;
  [ImOp.OpContactsReply]: Contacts;
  [ImOp.OpRefreshContactsNotice]: Contacts;
  [ImOp.OpRoomInfoReply]: RoomInfo;
  [ImOp.OpPullMessageGroupReply]: { success: boolean; groupIDs: string[] };
  [ImOp.OpPullMessageReply]: { success?: boolean; messages?: unknown };
}

const reply: Shape<Reply> = { messageID: '', success: true };
const message: Shape<Push<MessagePayload>> = {
  messageID: '',
  userID: '',
  payload: { id: String, roomID: '', content: '', messageType: '', sendTime: Number },
};
const notice: Shape<Push<GroupNotice>> = {
  messageID: '',
  userID: '',
  payload: { roomID: '', roomName: '', notice: '', names: [''], userIDs: [''], sendTime: Number },
};
const line: Shape<Pick<Push<ImLotteryMessage>, 'payload'>> = {
  payload: { messageID: '', lotteryID: '', content: '', sender: '', nickname: '', sendTime: 0 },
};
const contact: Shape<Contact> = { userID: '', username: '', nickname: '', userDesc: '', avatar: '', vip: 0 };
const contacts: Shape<Contacts> = { success: true, user: contact, agent: () => contact, juniors: [contact, 'userID'] };

/**
 * What code counts on in each of them. Pulled messages are missing here: there can be thousands, so they are looked at bit
 * by bit where they are taken in (`im-pull.service.ts`).
 */
export const serverShapes: { [Op in Exclude<keyof ServerMessages, typeof ImOp.OpPullMessageReply>]: Shape<ServerMessages[Op]> } = {
  [ImOp.OpPushMsgReply]: reply,
  [ImOp.OpRoomMsgReply]: reply,
  [ImOp.OpDeleteRoomReply]: reply,
  [ImOp.OpChangeRoomNameReply]: reply,
  [ImOp.OpChangeRoomNoticeReply]: reply,
  [ImOp.OpReceivePushMsg]: message,
  [ImOp.OpReceiveRoomMsg]: message,
  [ImOp.OpJoinRoomNotice]: notice,
  [ImOp.OpLeaveRoomNotice]: notice,
  [ImOp.OpChangeRoomNameNotice]: notice,
  [ImOp.OpChangeRoomNoticeNotice]: notice,
  [ImOp.OpReceiveLotteryRoomMsg]: line,
  [ImOp.OpJoinLotteryRoomNotice]: line,
  [ImOp.OpLeaveLotteryRoomNotice]: line,
  [ImOp.OpContactsReply]: contacts,
  [ImOp.OpRefreshContactsNotice]: contacts,
  [ImOp.OpRoomInfoReply]: {
    success: true,
    roomID: '',
    owner: '',
    notice: '',
    roomName: '',
    users: [{ userID: '', nickname: '', userNickname: '', avatar: '', vip: 0 }, 'userID'],
  },
  [ImOp.OpPullMessageGroupReply]: { success: true, groupIDs: [''] },
};
