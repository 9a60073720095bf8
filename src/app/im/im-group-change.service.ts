/*
 * Turns group replies and notices from the socket, and the member's own requests accepted through
 * ImApiProvider, into updated group data and system lines in the chat. The constructor subscribes
 * to the incoming operations. A reply is matched by its id with the request in the queue, which
 * supplies what was asked; a notice brings its own payload. Lines from the socket go through
 * `tell` to receiveMessage, while lines for ImGroupEffects go through `writeOwn`, whose observable
 * tells the effect when to go on.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, catchError, map, of } from 'rxjs';
import { AppActions, showError } from '../core/app-actions';
import { sameCode } from '../core/helpers/numbers';
import type { NavPage } from '../core/nav/nav-request';
import type { GroupChange, NewGroup } from '../store/im-group/actions';
import { ImMessage, ImOpType } from '../store/im-message/actions';
import { ImRoomType } from '../store/im-room/actions';
import { NEW_NOTICE, noticeTexts, renamed, systemLine } from './group-lines';
import { ImGroupUserService } from './im-group-user.service';
import { ImGroupService } from './im-group.service';
import { ImMemberService } from './im-member.service';
import { ImMessageService } from './im-message.service';
import { ImOp } from './im-op';
import { ImOrderTimeService } from './im-order-time.service';
import { ImRoomService } from './im-room.service';
import { ImTop1MessageService } from './im-top1-message.service';
import { ImService } from './im.service';
import { OpObsService } from './op-obs.service';
import { QueueService } from './queue.service';
import type { GroupNotice, Push, Reply, RoomInfo } from './server-messages';

/** What becomes of a group when somebody changes it. Each change leaves a line in the group's chat. */
@Injectable({ providedIn: 'root' })
export class ImGroupChangeService {
  private readonly store = inject(Store);
  private readonly imOrderTimeService = inject(ImOrderTimeService);
  private readonly queueService = inject(QueueService);
  private readonly imService = inject(ImService);
  private readonly imMessageService = inject(ImMessageService);
  private readonly imRoomService = inject(ImRoomService);
  private readonly imTop1MessageService = inject(ImTop1MessageService);
  private readonly imGroupService = inject(ImGroupService);
  private readonly imGroupUserService = inject(ImGroupUserService);
  /**
   * A signal, read anew for each line through `userID`, so a change of member needs no new
   * subscription here.
   */
  private readonly user = inject(ImMemberService).getImUser();

  constructor() {
    const opObsService = inject(OpObsService);
    opObsService.sfilter(ImOp.OpRoomInfoReply).subscribe((info) => this.sGetGroupInfoSuccess(info));
    opObsService.sfilter(ImOp.OpDeleteRoomReply).subscribe((reply) => this.sDeleteGroupSuccess(reply));
    opObsService.sfilter(ImOp.OpJoinRoomNotice).subscribe((push) => this.sAddGroupUsers(push));
    opObsService.sfilter(ImOp.OpLeaveRoomNotice).subscribe((push) => this.sDelGroupUsers(push));
    opObsService.sfilter(ImOp.OpChangeRoomNameReply).subscribe((reply) => this.sUpdateNameSuccess(reply));
    opObsService.sfilter(ImOp.OpChangeRoomNoticeReply).subscribe((reply) => this.sUpdateNoticeSuccess(reply));
    opObsService.sfilter(ImOp.OpChangeRoomNameNotice).subscribe((push) => this.sUpdateGroupName(push));
    opObsService.sfilter(ImOp.OpChangeRoomNoticeNotice).subscribe((push) => this.sUpdateGroupNotice(push));
  }

  /** Emits when the group's first line is stored: then its chat can be opened. */
  createGroupSuccess(messageID: string, { roomID, sendTime }: NewGroup): Observable<void> {
    return this.writeOwn(this.line(ImOpType.CREATE_ROOM, '您创建了房间', { id: messageID, roomID, sendTime }));
  }

  addGroupUsersSuccess(messageID: string, { roomID, names, sendTime }: GroupChange): Observable<void> {
    // The names are joined into one pair of quotes: A and B give 'A,B'.
    const text = `您将'${names.join(',')}'加入了群聊`;
    return this.writeOwn(this.line(ImOpType.ADD_JOIN_ROOM, text, { id: messageID, roomID, sendTime, sender: this.userID }));
  }

  delGroupUsersSuccess(messageID: string, { roomID, names, sendTime }: GroupChange): Observable<void> {
    const text = `您将'${names.join(',')}'移出了群聊`;
    return this.writeOwn(this.line(ImOpType.ADD_REMOVE_ROOM, text, { id: messageID, roomID, sendTime, sender: this.userID }));
  }

  private get userID(): string {
    return this.user()?.userID ?? '';
  }

  /**
   * The new name comes from the queued request. Its sendTime isn't passed on, so the line gets the
   * time at which the answer is handled.
   */
  private sUpdateNameSuccess(reply: Reply): void {
    this.answer<{ roomID: string; roomName: string }>(reply, '修改群名称失败!', ({ roomID, roomName }) => {
      this.imGroupService.updateName(roomID, roomName);
      this.tell(ImOpType.UPDATE_ROOM_NAME, renamed(roomName), { id: reply.messageID, roomID, sender: this.userID }, false);
    });
  }

  private sUpdateNoticeSuccess(reply: Reply): void {
    this.answer<{ roomID: string; notice: string }>(reply, '修改群公告失败!', ({ roomID, notice }) => {
      this.imGroupService.updateNotice(roomID, notice);
      this.tell(ImOpType.UPDATE_ROOM_NOTICE, NEW_NOTICE, { id: reply.messageID, roomID, sender: this.userID }, false);
    });
  }

  /**
   * Leaves no line, since the chat itself goes. 'ChatPage' takes the place of the page that asked,
   * but only if such a page was noted.
   */
  private sDeleteGroupSuccess(reply: Reply): void {
    this.answer<{ roomID: string }>(reply, '删除群聊失败!', ({ roomID }) => this.imService.removeRoom(roomID), 'ChatPage');
  }

  /** Ends a change that the member asked for over the socket. A second answer to the same changes nothing. */
  private answer<Payload extends { roomID: string }>(
    { messageID, success }: Reply,
    refusal: string,
    done: (asked: Payload) => void,
    back?: string,
  ): void {
    // Removing the entry below is what makes a repeated answer end here.
    const asked = this.queueService.get<Payload>(messageID);
    if (!asked) return;
    if (success) done(asked);
    else this.store.dispatch(showError(refusal));
    // Needed after a refusal, too: sending the request blanked the stored owner to mark the group
    // as outdated, and this writes the owner back from the store. If the store knows no owner, the
    // mark stays.
    this.imGroupService.confirm(asked.roomID);
    this.queueService.remove(messageID);
    // Also takes the overlay away. The page is still known when the overlay has already timed out,
    // so a late answer closes it as well. After a reset it is gone, and nothing is popped.
    const page: NavPage | string | undefined = this.imGroupService.answered(messageID);
    if (page) this.store.dispatch(AppActions.NavPop(back ?? page));
  }

  private sUpdateGroupName(push: Push<GroupNotice>): void {
    this.imGroupService.updateName(push.payload.roomID, push.payload.roomName);
    this.tellOf(ImOp.OpChangeRoomNameNotice, push);
  }

  private sUpdateGroupNotice(push: Push<GroupNotice>): void {
    this.imGroupService.updateNotice(push.payload.roomID, push.payload.notice);
    this.tellOf(ImOp.OpChangeRoomNoticeNotice, push);
  }

  /**
   * The notice only yields the line. The users themselves come with the answer to
   * sendGetGroupInfo, which sGetGroupInfoSuccess stores as the group's whole new list.
   */
  private sAddGroupUsers(push: Push<GroupNotice>): void {
    this.tellOf(ImOp.OpJoinRoomNotice, push);
    this.imGroupService.sendGetGroupInfo(push.payload.roomID);
  }

  /** When it is the member who was removed, the chat stays, and their own entry among its users, too. */
  private sDelGroupUsers(push: Push<GroupNotice>): void {
    this.tellOf(ImOp.OpLeaveRoomNotice, push);
    const { roomID, userIDs } = push.payload;
    // If three users are removed and one is the member, `others` holds two: those two are deleted,
    // and as 2 < 3, keepLeft makes sure that the group has an entry. If only the member is
    // removed, nothing is deleted.
    const others = userIDs.filter((userID) => !sameCode(userID, this.userID));
    if (others.length) this.imGroupUserService.delGroupUserByUserIDs(roomID, others);
    if (others.length < userIDs.length) this.imGroupService.keepLeft(roomID);
  }

  /**
   * After a failed answer the stored group stays marked as outdated, as sendGetGroupInfo left it,
   * so it is asked for again later. The users are written before the group's information, because
   * the owner in it ends that mark.
   */
  private sGetGroupInfoSuccess({ success, roomID, owner, notice, roomName, users }: RoomInfo): void {
    if (!success) return;
    const members = users.map((user) => ({ ...user, groupID: roomID }));
    this.imGroupUserService.insertOrUpdateGroupUserList(roomID, members, this.userID);
    this.imGroupService.insertOrReplaceGroupInfo({ id: roomID, owner, notice, name: roomName });
  }

  /**
   * An operation without an entry in noticeTexts leaves no line. The line takes its id, sender and
   * sendTime from the push, not from this device.
   */
  private tellOf(op: ImOp, { messageID, userID, payload }: Push<GroupNotice>): void {
    const notice = noticeTexts[op];
    if (!notice) return;
    const { roomID, sendTime } = payload;
    this.tell(notice.opType, notice.text(payload, this.userID, false), { id: messageID, roomID, sendTime, sender: userID });
  }

  /**
   * Notices keep `acknowledge` at true; the replies to the member's own changes pass false.
   */
  private tell(opType: ImOpType, text: string, about: LineAbout, acknowledge = true): void {
    this.imMessageService.receiveMessage(this.line(opType, text, about), ImRoomType.GROUP, acknowledge);
  }

  /** A line about the member's own change doesn't count as unread. */
  private writeOwn(line: ImMessage): Observable<void> {
    // This and the next step happen at the call itself, not when somebody subscribes to the
    // result.
    this.imTop1MessageService.updateOrAddMessage(line);
    this.imRoomService.tryCreateRoom({ id: line.roomID, type: ImRoomType.GROUP, unread: 0 });
    // A failed insert still emits. The effect waits for this value before it passes the server's
    // answer on, so an error here would make an accepted change look failed.
    return this.imMessageService.insertMessage(line, ImRoomType.GROUP).pipe(
      catchError(() => of(null)),
      map(() => undefined),
    );
  }

  /**
   * Order and insertTime come from this device, while sendTime is kept if it is given. A notice
   * sent at 1000 and handled at 1200 gets sendTime 1000 and insertTime 1200; without a sendTime
   * both are 1200.
   */
  private line(opType: ImOpType, text: string, about: LineAbout): ImMessage {
    const { order, time } = this.imOrderTimeService.getOrderTime(about.roomID);
    return systemLine(opType, text, { ...about, sendTime: about.sendTime ?? time, insertTime: time, order });
  }
}

type LineAbout = Pick<ImMessage, 'id' | 'roomID' | 'sender'> & { sendTime?: number };
