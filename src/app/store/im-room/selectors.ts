import { createSelector } from '@ngrx/store';
import { sameCode } from '../../core/helpers/numbers';
import { getImGroupInfo } from '../im-group/selectors';
import { getImGroupUsers, nameInGroup } from '../im-group-user/selectors';
import { getImMemberByID, getSelfMember } from '../im-member/selectors';
import type { ImMessage } from '../im-message/actions';
import { getMessageByRoomID } from '../im-top1-message/selectors';
import { getImGroupState, getImTop1MessageState, getRoomState } from '../slices';
import { ImRoom, ImRoomType } from './actions';

/** A room as the list of chats shows it. */
export interface ListedRoom extends ImRoom {
  /** The latest one. */
  message: ImMessage;
  insertTime: number;
}

/** Newest first, without rooms in which nothing was said and groups of which nothing is known yet. */
export const getRoomInfo = createSelector(getRoomState, getImTop1MessageState, getImGroupState, (rooms, messages, groups) => {
  const latest = new Map(messages.map((message) => [message.roomID, message]));
  const known = new Set(groups.map(({ id }) => id));
  return rooms
    .flatMap((room): ListedRoom[] => {
      const message = latest.get(room.id);
      return message && (room.type !== ImRoomType.GROUP || known.has(room.id))
        ? [{ ...room, message, insertTime: message.insertTime }]
        : [];
    })
    .sort((a, b) => b.insertTime - a.insertTime);
});

export const getRoomChatTotal = createSelector(getRoomState, (rooms) => rooms.reduce((total, { unread }) => total + unread, 0));

export const getImRoomName = (roomID: string, roomType: ImRoomType) =>
  createSelector(getImMemberByID(roomID), getImGroupInfo(roomID), getImGroupUsers(roomID), (member, group, users) =>
    roomType === ImRoomType.SINGLE
      ? { name: member?.nickname ?? '匿名', avatar: member?.avatar ?? 'assets/imgs/chat/no_header.svg' }
      : { name: group?.name || users.slice(0, 3).map(nameInGroup).join('、'), avatar: 'assets/imgs/chat/header.png' },
  );

/** When the latest message was written by the member, or came in; 0 while that isn't known. */
export const getImRoomTime = (roomID: string) =>
  createSelector(getSelfMember, getMessageByRoomID(roomID), (user, message) => {
    if (!user || !message) return 0;
    return sameCode(message.sender, user.userID) ? message.sendTime : message.insertTime;
  });
