import { Injectable, Signal, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { timer } from 'rxjs';
import { AppActions } from '../core/app-actions';
import { HTTP_TIMEOUT } from '../core/constants';
import type { NavPage } from '../core/nav/nav-request';
import { UtilProvider } from '../core/util.provider';
import { inSteps } from '../device/within';
import { GroupRequest, ImGroupActions, ImGroupInfo } from '../store/im-group/actions';
import { getImGroupInfo, getIsGroupMaster } from '../store/im-group/selectors';
import type { ImMember } from '../store/im-member/actions';
import { IdProvider } from './id.provider';
import { ImOp } from './im-op';
import { ImOrderTimeService } from './im-order-time.service';
import { OpObsService } from './op-obs.service';
import { QueueService } from './queue.service';
import { ImGroupProvider } from './sql/im-group.provider';
import { ImRoomProvider } from './sql/im-room.provider';
import { SqlProvider } from './sql/sql.provider';

/** Who waits for the answer to a change: the page that closes then, and the overlay. */
interface Asked {
  page: NavPage | undefined;
  release: () => void;
}

/** The groups: what is known of them, and the requests that change them. */
@Injectable({ providedIn: 'root' })
export class ImGroupService {
  private readonly store = inject(Store);
  private readonly sql = inject(SqlProvider);
  private readonly util = inject(UtilProvider);
  private readonly id = inject(IdProvider);
  private readonly imOrderTimeService = inject(ImOrderTimeService);
  private readonly opObsService = inject(OpObsService);
  private readonly queueService = inject(QueueService);
  private readonly imGroupProvider = inject(ImGroupProvider);
  private readonly imRoomProvider = inject(ImRoomProvider);
  private readonly asked = new Map<string, Asked>();
  private unanswered?: { what: string; request: GroupRequest<unknown> };

  loadGroupInfoList(): void {
    this.store.dispatch(ImGroupActions.LoadGroupInfo());
  }

  reset(): void {
    for (const messageID of this.asked.keys()) this.answered(messageID);
    this.store.dispatch(ImGroupActions.Reset());
  }

  getImGroupInfo(roomID: string): Signal<ImGroupInfo | undefined> {
    return this.store.selectSignal(getImGroupInfo(roomID));
  }

  isGroupMaster(roomID: string): Signal<boolean> {
    return this.store.selectSignal(getIsGroupMaster(roomID));
  }

  sendCreateGroup(members: readonly Pick<ImMember, 'userID'>[]): void {
    const userIDs = members.map(({ userID }) => userID);
    const payload = { roomID: this.id.id(), userIDs, sendTime: this.now() };
    this.store.dispatch(ImGroupActions.CreateGroup(this.request(`create ${userIDs}`, payload)));
  }

  sendAddUsers(roomID: string, userIDs: string[], names: string[]): void {
    const payload = { roomID, userIDs, names, sendTime: this.now() };
    this.store.dispatch(ImGroupActions.JoinGroup(this.request(`add ${roomID} ${userIDs}`, payload)));
  }

  sendDelUsers(roomID: string, userIDs: string[], names: string[]): void {
    const payload = { roomID, userIDs, names, sendTime: this.now() };
    this.store.dispatch(ImGroupActions.LeaveGroup(this.request(`remove ${roomID} ${userIDs}`, payload)));
  }

  /** After any answer, asking for the same again is a new request with a new id. */
  forgetRequest(): void {
    this.unanswered = undefined;
  }

  sendUpdateName(roomID: string, roomName: string): void {
    this.change(ImOp.OpChangeRoomName, { roomID, roomName, sendTime: this.now() });
  }

  sendUpdateNotice(roomID: string, notice: string): void {
    this.change(ImOp.OpChangeRoomNotice, { roomID, notice, sendTime: this.now() });
  }

  deleteGroup(roomID: string): void {
    this.change(ImOp.OpDeleteRoom, { roomID, sendTime: this.imOrderTimeService.getOrderTime(roomID).time });
  }

  /** The group's stored information is up to date again (see `outdate`). */
  confirm(roomID: string): void {
    const owner = this.getImGroupInfo(roomID)()?.owner;
    if (owner) this.sql.start(this.imGroupProvider.updateOwner(roomID, owner));
  }

  /** The answer to a change has come: takes the overlay away, and names the page that asked. */
  answered(messageID: string): NavPage | undefined {
    const asked = this.asked.get(messageID);
    this.asked.delete(messageID);
    asked?.release();
    return asked?.page;
  }

  sendGetGroupInfo(roomID: string): void {
    console.info('发送获取群消息', roomID);
    this.outdate(roomID);
    this.opObsService.cnext(ImOp.OpRoomInfo, { messageID: this.id.id(), payload: { roomID } });
  }

  /**
   * Asks for all groups whose information never came: the question or its answer was lost with a connection or the app's
   * end.
   */
  askForMissingGroupInfo(): void {
    this.sql.start(this.imRoomProvider.selectUnknownGroups(), (rooms) => rooms.forEach(({ id }) => this.sendGetGroupInfo(id)));
  }

  insertOrReplaceGroupInfo(info: ImGroupInfo): void {
    this.store.dispatch(ImGroupActions.AddOrUpdateGroupInfo(info));
    this.sql.start(this.imGroupProvider.insertOrReplace(info));
  }

  /**
   * The server tells a removed member nothing about the group. It gets an entry all the same: without one its chat is in no
   * list, and its unread messages could never be read.
   */
  keepLeft(id: string): void {
    if (!this.getImGroupInfo(id)()) this.insertOrReplaceGroupInfo({ id, name: '群聊', notice: '', owner: '' });
  }

  updateName(roomID: string, name: string): void {
    this.store.dispatch(ImGroupActions.UpdateName({ roomID, name }));
    this.sql.start(this.imGroupProvider.updateName(roomID, name));
  }

  updateNotice(roomID: string, notice: string): void {
    this.store.dispatch(ImGroupActions.UpdateNotice({ roomID, notice }));
    this.sql.start(this.imGroupProvider.updateNotice(roomID, notice));
  }

  removeGroupInfo(roomID: string): void {
    this.sql.start(this.imGroupProvider.delByRoomID(roomID));
  }

  /** After a lost answer, the second try has the id of the first one, so that the server doesn't create a second group. */
  private request<Payload>(what: string, payload: Payload): GroupRequest<Payload> {
    if (this.unanswered?.what !== what) this.unanswered = { what, request: { messageID: this.id.id(), payload } };
    return this.unanswered.request as GroupRequest<Payload>;
  }

  /**
   * The request stays in the queue until it is answered. The overlay doesn't: it goes after a while, and at once in a
   * browser, where no chats run.
   */
  private change<Payload extends { roomID: string }>(op: ImOp, payload: Payload): void {
    const messageID = this.id.id();
    this.outdate(payload.roomID);
    const unlock = this.util.startLoading();
    const patience = timer(this.util.isNative() ? HTTP_TIMEOUT : 0, inSteps).subscribe(() => {
      unlock();
      this.store.dispatch(AppActions.ShowTimeoutError());
    });
    const release = () => {
      patience.unsubscribe();
      unlock();
    };
    this.asked.set(messageID, { page: this.util.page, release });
    this.queueService.put(messageID, op, payload);
    this.opObsService.cnext(op, { messageID, payload });
  }

  /** Marks the stored information as outdated. If the app ends before the answer, the next start asks for it again. */
  private outdate(roomID: string): void {
    this.sql.start(this.imGroupProvider.updateOwner(roomID, ''));
  }

  private now(): number {
    return this.imOrderTimeService.getNowTime();
  }
}
