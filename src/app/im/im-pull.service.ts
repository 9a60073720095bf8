import { Injectable, inject } from '@angular/core';
import { Observable, concatMap, map, range, reduce, timer } from 'rxjs';
import { Shape, received } from '../core/door';
import { ImMessage, ImMessageStatus, ImMessageType } from '../store/im-message/actions';
import { ImRoomType } from '../store/im-room/actions';
import { among, noticeTexts, systemLine } from './group-lines';
import { IdProvider } from './id.provider';
import { ImGroupService } from './im-group.service';
import { ImMemberService } from './im-member.service';
import { ImMessageService } from './im-message.service';
import { ImOp } from './im-op';
import { ImOrderTimeService } from './im-order-time.service';
import { OfflineHandleService } from './offline-handle.service';
import { OpObsService } from './op-obs.service';
import { GroupNotice, MessagePayload, PulledItem, Push, pulledItems, serverShapes } from './server-messages';
import { spoken } from './spoken';
import { SqlProvider } from './sql/sql.provider';

/** A pulled item, and the message that it becomes. */
interface Prepared {
  type: ImRoomType;
  groupID: string;
  op: ImOp;
  payload: GroupNotice;
  message: ImMessage;
}

/**
 * A server may refuse what it has for a moment, and may refuse as well because there is nothing. So it is asked again, at
 * first soon: live messages wait meanwhile, since whatever is acknowledged covers what is older.
 */
const ASK_AGAIN_AFTER = [1000, 2000];
const ASK_AGAIN_EVERY = 60000;

/** What came in the member's absence: after each login, one conversation after the other. */
@Injectable({ providedIn: 'root' })
export class ImPullService {
  private readonly id = inject(IdProvider);
  private readonly sql = inject(SqlProvider);
  private readonly imOrderTimeService = inject(ImOrderTimeService);
  private readonly opObsService = inject(OpObsService);
  private readonly offlineHandleService = inject(OfflineHandleService);
  private readonly imMessageService = inject(ImMessageService);
  private readonly imGroupService = inject(ImGroupService);
  private readonly user = inject(ImMemberService).getImUser();
  /** The server has refused a part of the running pull. */
  private refused = false;
  private refusals = 0;

  constructor() {
    this.opObsService.sfilter(ImOp.OpPullMessageGroupReply).subscribe((answer) => this.sGetGroupIDsSuccess(answer));
    this.opObsService.sfilter(ImOp.OpPullMessageReply).subscribe((answer) => this.sGetMessagesSuccess(answer));
  }

  sendGetGroupIDs(): void {
    this.refusals = 0;
    this.ask();
  }

  /** On a device without room nothing more is fetched until the messages at hand are stored. */
  private ask(): void {
    this.refused = false;
    const { pull } = this.offlineHandleService;
    this.sql.afterwards(() => {
      if (pull !== this.offlineHandleService.pull) return;
      console.info('----------------【拉取离线消息start】-----------------');
      this.opObsService.cnext(ImOp.OpPullMessageGroup, { messageID: this.id.id() });
    });
  }

  sendGetMessages(groupID: string): void {
    console.info('----------------【拉取离线消息详情start】-----------------', groupID);
    this.opObsService.cnext(ImOp.OpPullMessage, { messageID: this.id.id(), payload: { groupID } });
  }

  private sGetGroupIDsSuccess({ success, groupIDs }: { success: boolean; groupIDs: string[] }): void {
    this.refused = !success;
    this.offlineHandleService.announce(success ? groupIDs : []);
    if (success && groupIDs.length) return groupIDs.forEach((groupID) => this.sendGetMessages(groupID));
    this.end();
    console.info('----------------【拉取离线消息end】-----------------');
  }

  private end(): void {
    const { offlineHandleService, refused } = this;
    // Of conversations that were answered without messages nothing is held back, either.
    if (!refused) offlineHandleService.announce([]);
    const soon = refused ? ASK_AGAIN_AFTER[this.refusals++] : undefined;
    if (!soon) offlineHandleService.handleQueue();
    if (!refused) return;
    const { pull } = offlineHandleService;
    setTimeout(() => {
      if (pull === offlineHandleService.pull) this.ask();
    }, soon ?? ASK_AGAIN_EVERY);
  }

  private sGetMessagesSuccess({ success, messages }: { success?: boolean; messages?: unknown }): void {
    const { pull } = this.offlineHandleService;
    const done = () => {
      if (this.offlineHandleService.reCkCount(pull)) this.end();
      console.info('----------------【拉取离线消息详情end】-----------------');
    };
    this.refused ||= !success;
    if (!success || !Array.isArray(messages) || messages.length === 0) return done();
    const { time: insertTime } = this.imOrderTimeService.getOrderTime('');
    this.imOrderTimeService.passed(insertTime + messages.length);
    inSlices(messages, (slice, start) => this.prepareMessages(slice, messages.length - start, insertTime)).subscribe((items) => {
      // The session has ended meanwhile: its messages must not be written into the next member's database.
      if (pull !== this.offlineHandleService.pull) return;
      if (items.length) this.handleSwitchMessages(items);
      this.sql.afterwards(done);
    });
  }

  /** One conversation, newest first. */
  private handleSwitchMessages(items: Prepared[]): void {
    const { type, groupID } = items[0];
    this.offlineHandleService.handedOver(groupID);
    if (type === ImRoomType.GROUP) this.handleGroupNotices(items);
    this.imMessageService.receiveMessages(
      items.map(({ message }) => message),
      type,
    );
  }

  /** Leaves out what can't be read, or doesn't belong into its kind of conversation, as a group's notice in a private one. */
  private prepareMessages(slice: unknown[], highest: number, insertTime: number): Prepared[] {
    return received<PulledItem[]>(slice, pulledItems).flatMap((item, index) => {
      const push = readPush(item);
      const type = item.groupID.includes('_') ? ImRoomType.SINGLE : ImRoomType.GROUP;
      const notice = noticeTexts[item.opType];
      const message = type === ImRoomType.GROUP ? ImOp.OpReceiveRoomMsg : ImOp.OpReceivePushMsg;
      if (!push || (item.opType !== message && !(notice && type === ImRoomType.GROUP))) return [];
      const { payload, userID } = push;
      const about = {
        id: item.messageID,
        roomID: type === ImRoomType.GROUP ? payload.roomID : userID,
        sender: userID,
        sendTime: payload.sendTime ?? insertTime,
        insertTime,
        order: highest - index,
      };
      if (!about.id || !about.roomID) return [];
      const shown = notice
        ? { ...systemLine(notice.opType, notice.text(payload, this.user()?.userID, true), about), messageType: ImMessageType.NOTICE }
        : spoken(payload, about);
      return [{ type, groupID: item.groupID, op: item.opType, payload, message: { ...shown, status: ImMessageStatus.RECEIVE } }];
    });
  }

  /** When a group was changed several times, only the newest state is applied. */
  private handleGroupNotices(items: Prepared[]): void {
    const newest = (...ops: ImOp[]) => items.find(({ op }) => ops.includes(op))?.payload;
    const renaming = newest(ImOp.OpChangeRoomNameNotice);
    if (renaming) this.imGroupService.updateName(renaming.roomID, renaming.roomName);
    const notice = newest(ImOp.OpChangeRoomNoticeNotice);
    if (notice) this.imGroupService.updateNotice(notice.roomID, notice.notice);
    const change = newest(ImOp.OpJoinRoomNotice, ImOp.OpLeaveRoomNotice);
    if (change) this.imGroupService.sendGetGroupInfo(change.roomID);
    const removal = newest(ImOp.OpLeaveRoomNotice);
    if (removal && among(removal, this.user()?.userID)) this.imGroupService.keepLeft(removal.roomID);
  }
}

const SLICE = 100;

/** Works through a long list without stopping the screen. */
function inSlices<T, R>(list: readonly T[], work: (slice: T[], start: number) => R[]): Observable<R[]> {
  return range(0, Math.ceil(list.length / SLICE)).pipe(
    map((index) => index * SLICE),
    concatMap((start) => timer(0).pipe(map(() => work(list.slice(start, start + SLICE), start)))),
    reduce<R[], R[]>((all, part) => all.concat(part), []),
  );
}

/** What would have been pushed, had the member been there; null when it can't be read. */
function readPush({ messageID, sender, opType, payload }: PulledItem): Push<GroupNotice & MessagePayload> | null {
  try {
    const shape = serverShapes[opType as keyof typeof serverShapes] as Shape<Push<GroupNotice & MessagePayload>>;
    return received({ messageID, userID: sender, payload: JSON.parse(payload) }, shape);
  } catch {
    console.error('A message could not be read:', messageID);
    return null;
  }
}
