import { sameCode } from '../core/helpers/numbers';
import { ImMessage, ImMessageStatus, ImMessageType, ImOpType } from '../store/im-message/actions';
import { ImOp } from './im-op';
import type { GroupNotice } from './server-messages';

type About = Pick<ImMessage, 'id' | 'roomID' | 'sender' | 'sendTime' | 'insertTime' | 'order'>;

/** The line by which a chat tells what was done to its group. */
export function systemLine(opType: ImOpType, content: string, about: About): ImMessage {
  return { ...about, content, opType, messageType: ImMessageType.TEXT, status: ImMessageStatus.SUCCESS };
}

interface NoticeText {
  opType: ImOpType;
  /** `userID` is the member; `pulled`: it happened in the member's absence. */
  text: (notice: GroupNotice, userID: string | undefined, pulled: boolean) => string;
}

export const renamed = (roomName: string) => `群名修改为'${roomName}'`;
export const NEW_NOTICE = '群公告已更新';

export const among = ({ userIDs }: GroupNotice, userID: string | undefined) => userIDs.some((each) => sameCode(each, userID));

/** What others do to a group, by the notice that tells of it. */
export const noticeTexts: Partial<Record<ImOp, NoticeText>> = {
  [ImOp.OpChangeRoomNameNotice]: { opType: ImOpType.UPDATE_ROOM_NAME, text: ({ roomName }) => renamed(roomName) },
  [ImOp.OpChangeRoomNoticeNotice]: { opType: ImOpType.UPDATE_ROOM_NOTICE, text: () => NEW_NOTICE },
  [ImOp.OpJoinRoomNotice]: {
    opType: ImOpType.JOIN_ROOM,
    text: (notice, userID, pulled) =>
      among(notice, userID) ? '您被加入了群聊' : `${notice.names.join(',')}${pulled ? '加入群聊' : '被加入了群聊'}`,
  },
  [ImOp.OpLeaveRoomNotice]: {
    opType: ImOpType.REMOVE_ROOM,
    text: (notice, userID, pulled) =>
      among(notice, userID) ? '您被移除了群聊' : `${notice.names.join(',')}${pulled ? '被移出了群聊' : '被移除了群聊'}`,
  },
};
