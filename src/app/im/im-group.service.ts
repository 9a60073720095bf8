import { Injectable, Signal, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../core/app-actions';
import { HTTP_TIMEOUT } from '../core/constants';
import type { NavPage } from '../core/nav/nav-request';
import { UtilProvider } from '../core/util.provider';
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

/** What a page waits for that has asked for a change of its group. */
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

  /** The server has answered, whatever it said: the same again would be another request. */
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

  /** What is stored of the group holds again. */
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

  /** A question or its answer can be lost with its connection or the app's end, and nothing else asks again. */
  askForMissingGroupInfo(): void {
    this.sql.start(this.imRoomProvider.selectUnknownGroups(), (rooms) => rooms.forEach(({ id }) => this.sendGetGroupInfo(id)));
  }

  insertOrReplaceGroupInfo(info: ImGroupInfo): void {
    this.store.dispatch(ImGroupActions.AddOrUpdateGroupInfo(info));
    this.sql.start(this.imGroupProvider.insertOrReplace(info));
  }

  /** The server says nothing about a group to who was removed. Were it unknown, its chat would be in no list, and unread for ever. */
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

  /** Asked for again after its answer got lost, it is the same request: nobody finds two groups. */
  private request<Payload>(what: string, payload: Payload): GroupRequest<Payload> {
    if (this.unanswered?.what !== what) this.unanswered = { what, request: { messageID: this.id.id(), payload } };
    return this.unanswered.request as GroupRequest<Payload>;
  }

  /** The request waits for its answer as long as it takes; the member doesn't, and not at all in a browser, where no chats run. */
  private change<Payload extends { roomID: string }>(op: ImOp, payload: Payload): void {
    const messageID = this.id.id();
    this.outdate(payload.roomID);
    const unlock = this.util.startLoading();
    const timer = setTimeout(
      () => {
        unlock();
        this.store.dispatch(AppActions.ShowTimeoutError());
      },
      this.util.isNative() ? HTTP_TIMEOUT : 0,
    );
    const release = () => {
      clearTimeout(timer);
      unlock();
    };
    this.asked.set(messageID, { page: this.util.page, release });
    this.queueService.put(messageID, op, payload);
    this.opObsService.cnext(op, { messageID, payload });
  }

  /** The app may end before the answer comes: then the next start asks what the group is now. */
  private outdate(roomID: string): void {
    this.sql.start(this.imGroupProvider.updateOwner(roomID, ''));
  }

  private now(): number {
    return this.imOrderTimeService.getNowTime();
  }
}
