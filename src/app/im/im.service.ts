/*
 * Joins the separate messaging services into one entry point for the chat screens. An outgoing
 * message gets its ID, order and time here, then goes to the message service and to the
 * latest-message slice. Incoming pushes and replies arrive through `OpObsService`, are brought
 * into the same message form or matched with the waiting request, and are handed on. Most other
 * methods pass straight through to the service that owns the data, and this class keeps no state
 * of its own but the `reading` flag.
 */
import { Injectable, Signal, inject, signal } from '@angular/core';
import { UtilProvider } from '../core/util.provider';
import type { ImGroupInfo } from '../store/im-group/actions';
import type { ImGroupUser } from '../store/im-group-user/actions';
import type { GroupMember } from '../store/im-group-user/selectors';
import type { ImMember } from '../store/im-member/actions';
import { ImMessage, ImMessageStatus, NewMessage } from '../store/im-message/actions';
import type { ImMessageState } from '../store/im-message/reducer';
import type { ShownMessage } from '../store/im-message/selectors';
import { ImRoom, ImRoomType } from '../store/im-room/actions';
import type { ListedRoom } from '../store/im-room/selectors';
import type { LoadType } from '../store/paged-rows';
import { IdProvider } from './id.provider';
import { ImGroupUserService } from './im-group-user.service';
import { ImGroupService } from './im-group.service';
import { ImMemberService } from './im-member.service';
import { ImMessageService } from './im-message.service';
import { ImOp } from './im-op';
import { ImOrderTimeService } from './im-order-time.service';
import { ImRoomService } from './im-room.service';
import { ImTop1MessageService } from './im-top1-message.service';
import { OpObsService } from './op-obs.service';
import { QueueService } from './queue.service';
import type { MessagePayload, Push, Reply } from './server-messages';
import { spoken } from './spoken';

/** What the chat screens know of all this: messages go out and come in, and everything shown is a signal. */
@Injectable({ providedIn: 'root' })
export class ImService {
  private readonly id = inject(IdProvider);
  private readonly imOrderTimeService = inject(ImOrderTimeService);
  private readonly queueService = inject(QueueService);
  private readonly imMessageService = inject(ImMessageService);
  private readonly imRoomService = inject(ImRoomService);
  private readonly imTop1MessageService = inject(ImTop1MessageService);
  private readonly imMemberService = inject(ImMemberService);
  private readonly imGroupService = inject(ImGroupService);
  private readonly imGroupUserService = inject(ImGroupUserService);
  private readonly util = inject(UtilProvider);

  /** Until the stored chats have been read, nobody knows whether there are any. A browser has none. */
  readonly reading = signal(this.util.isNative());

  /**
   * `OpObsService` doesn't replay, so this service has to exist before the socket delivers
   * anything, or those messages and replies are missed here. The subscriptions are not ended, as a
   * root service lives as long as the app.
   */
  constructor() {
    const opObsService = inject(OpObsService);
    opObsService.sfilter(ImOp.OpPushMsgReply, ImOp.OpRoomMsgReply).subscribe((reply) => this.sUpdateMessageStatus(reply));
    opObsService.sfilter(ImOp.OpReceivePushMsg).subscribe((push) => this.sReceiveMessage(push));
    opObsService.sfilter(ImOp.OpReceiveRoomMsg).subscribe((push) => this.sReceiveGroupMessage(push));
  }

  /** To one person. The room of a private chat has the id of the other one. */
  sendMessage(roomID: string, message: NewMessage): void {
    // The room's ID doubles as the receiver. It is set after the spread, so it wins over a
    // receiver that the message may already carry.
    this.send(roomID, { ...message, receiver: roomID }, ImOp.OpPushMsg);
    // With `unread` 0 this is harmless for a room that is known, whose count stays as it was; an
    // unknown one is created and starts at 0.
    this.imRoomService.tryCreateRoom({ id: roomID, type: ImRoomType.SINGLE, unread: 0 });
  }

  /**
   * Unlike a private message, this sets no receiver and doesn't try to create the room.
   */
  sendGroupMessage(roomID: string, message: NewMessage): void {
    this.send(roomID, message, ImOp.OpRoomMsg);
  }

  reSendPaddingList(): void {
    this.imMessageService.reSendPaddingList();
  }

  /** The session has ended: nothing of it may be seen by whoever comes next. */
  clearStatus(): void {
    this.imMessageService.reset();
    this.imRoomService.reset();
    this.imGroupService.reset();
    this.imGroupUserService.reset();
    this.imTop1MessageService.reset();
    this.imMemberService.rest();
    // Goes back to the starting value and not simply to false: on a native device the stored chats
    // have to be read again for the next session.
    this.reading.set(this.util.isNative());
  }

  loadMessage(roomID: string): void {
    this.imMessageService.loadMessage(roomID);
  }

  appendMessages(roomID: string): void {
    this.imMessageService.appendMessages(roomID);
  }

  /**
   * Resets the same service as `clearStatus` does, but leaves rooms, groups and the latest
   * messages alone.
   */
  resetMessage(): void {
    this.imMessageService.reset();
  }

  clearUnread(roomID: string): void {
    // Clears the count in the store and starts the matching database write.
    this.imRoomService.clearUnread(roomID);
  }

  /** Takes the room from this device, with everything that was said in it. */
  removeRoom(roomID: string): void {
    // None of these calls waits for another. The two group calls also run for a private chat,
    // where the ID is that of the other person.
    this.imRoomService.removeRoom(roomID);
    this.imMessageService.removeMessage(roomID);
    this.imGroupService.removeGroupInfo(roomID);
    this.imGroupUserService.delGroupUserByGroupID(roomID);
  }

  sendCreateGroup(members: readonly Pick<ImMember, 'userID'>[]): void {
    this.imGroupService.sendCreateGroup(members);
  }

  sendAddUsers(roomID: string, userIDs: string[], names: string[]): void {
    this.imGroupService.sendAddUsers(roomID, userIDs, names);
  }

  sendDelUsers(roomID: string, userIDs: string[], names: string[]): void {
    this.imGroupService.sendDelUsers(roomID, userIDs, names);
  }

  sendUpdateGroupName(roomID: string, name: string): void {
    this.imGroupService.sendUpdateName(roomID, name);
  }

  sendUpdateGroupNotice(roomID: string, notice: string): void {
    this.imGroupService.sendUpdateNotice(roomID, notice);
  }

  /**
   * Goes to the group service alone. The removal from this device that `removeRoom` does is not
   * part of this method.
   */
  deleteRoom(roomID: string): void {
    this.imGroupService.deleteGroup(roomID);
  }

  getMessageState(): Signal<ImMessageState> {
    return this.imMessageService.getMessageState();
  }

  /** The open chat's messages, oldest first. */
  getMessageList(): Signal<ShownMessage[]> {
    return this.imMessageService.getMessageList();
  }

  getAppendMessagesEnabled(): Signal<boolean> {
    return this.imMessageService.getAppendMessagesEnabled();
  }

  getMessagesLoadType(): Signal<LoadType> {
    return this.imMessageService.getMessagesLoadType();
  }

  getChatTotal(): Signal<number> {
    return this.imRoomService.getRoomChatTotal();
  }

  getRoomInfo(): Signal<ListedRoom[]> {
    return this.imRoomService.getRoomInfo();
  }

  getImRoomName(room: Pick<ImRoom, 'id' | 'type'>): Signal<{ name: string; avatar: string }> {
    return this.imRoomService.getImRoomName(room);
  }

  getImRoomTime(roomID: string): Signal<number> {
    return this.imRoomService.getImRoomTime(roomID);
  }

  /**
   * Answers from the latest-message slice, so it doesn't depend on `loadMessage` having been
   * called for the room.
   */
  getMessageByRoomID(roomID: string): Signal<ImMessage | undefined> {
    return this.imTop1MessageService.getMessageByRoomID(roomID);
  }

  getImGroupInfo(roomID: string): Signal<ImGroupInfo | undefined> {
    return this.imGroupService.getImGroupInfo(roomID);
  }

  getImGroupUsers(roomID: string): Signal<ImGroupUser[]> {
    return this.imGroupUserService.getImGroupUsers(roomID);
  }

  isGroupMaster(roomID: string): Signal<boolean> {
    return this.imGroupService.isGroupMaster(roomID);
  }

  getImGroupUser(groupID: string, userID: string): Signal<GroupMember> {
    return this.imGroupUserService.getImGroupUser(groupID, userID);
  }

  /**
   * Both services get the same complete object, so the open chat and the latest-message slice
   * agree on ID, order and time. A later reply finds its message by that ID.
   */
  private send(roomID: string, message: NewMessage, op: ImOp): void {
    const { order, time } = this.imOrderTimeService.getOrderTime(roomID);
    // The spread comes first, so the values set here replace fields of the same name in the
    // message.
    const complete: ImMessage = { ...message, roomID, id: this.id.id(), order, insertTime: time };
    this.imMessageService.pushMsg(complete, op);
    this.imTop1MessageService.updateOrAddMessage(complete);
  }

  private sUpdateMessageStatus({ messageID, success }: Reply): void {
    const status = success ? ImMessageStatus.SUCCESS : ImMessageStatus.ERROR;
    // A reply carries no room, so the room is taken from the request that still waits in the
    // queue. When `QueueService` gives up on an answer, it sends a failed reply before it removes
    // the entry, so this lookup works then too. A second reply to the same message finds nothing
    // and changes no status.
    const message = this.queueService.get<ImMessage>(messageID);
    if (message) {
      this.imMessageService.updateMessageStatus(message.roomID, messageID, status);
      this.imTop1MessageService.updateMessageStatus(messageID, status);
    }
    // Has to come after the lookup, which needs the entry. It also runs for a failure: an entry
    // left behind would be sent again with the next connection.
    this.queueService.remove(messageID);
  }

  /** It names the room that the chat has on its sender's device, which is the member's id. Here the room has the sender's. */
  private sReceiveMessage(push: Push<MessagePayload>): void {
    this.receive(push, push.userID, ImRoomType.SINGLE);
  }

  /**
   * A group's room is the one that the payload names, and `userID` is only the sender. In a
   * private chat one ID serves as both.
   */
  private sReceiveGroupMessage(push: Push<MessagePayload>): void {
    this.receive(push, push.payload.roomID, ImRoomType.GROUP);
  }

  private receive({ messageID, userID, payload }: Push<MessagePayload>, roomID: string, type: ImRoomType): void {
    // Sent and received messages draw order and time from the same service, so `insertTime`
    // doesn't depend on the sender's clock.
    const { order, time } = this.imOrderTimeService.getOrderTime(roomID);
    // `||` also passes over an empty `id`: with `id` '' and `messageID` 'a1' the message becomes
    // 'a1'. `??` keeps a `sendTime` of 0 and falls back to the local time only when there is none.
    const about = { id: payload.id || messageID, roomID, sender: userID, sendTime: payload.sendTime ?? time, insertTime: time, order };
    // `spoken` sets the status to RECEIVE and turns a NOTICE into TEXT, so the type in the push
    // can't produce a system line.
    this.imMessageService.receiveMessage(spoken(payload, about), type);
  }
}
