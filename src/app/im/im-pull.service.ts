import { Injectable, inject } from '@angular/core';
import { finalize } from 'rxjs';
import { Shape, received } from '../core/door';
import { ImMessage, ImMessageStatus, ImMessageType } from '../store/im-message/actions';
import { ImRoomType } from '../store/im-room/actions';
import { noticeTexts, systemLine } from './group-lines';
import { IdProvider } from './id.provider';
import { ImGroupService } from './im-group.service';
import { ImMemberService } from './im-member.service';
import { ImMessageService } from './im-message.service';
import { ImOp } from './im-op';
import { ImOrderTimeService } from './im-order-time.service';
import { OfflineHandleService } from './offline-handle.service';
import { OpObsService } from './op-obs.service';
import { GroupNotice, MessagePayload, PulledItem, Push, ServerMessages, serverShapes } from './server-messages';
import { spoken } from './spoken';

/** A pulled item, and the message that it becomes. */
interface Prepared {
  op: ImOp;
  payload: GroupNotice;
  message: ImMessage;
}

/** What came in the member's absence: after each login, one conversation after the other. */
@Injectable({ providedIn: 'root' })
export class ImPullService {
  private readonly id = inject(IdProvider);
  private readonly imOrderTimeService = inject(ImOrderTimeService);
  private readonly opObsService = inject(OpObsService);
  private readonly offlineHandleService = inject(OfflineHandleService);
  private readonly imMessageService = inject(ImMessageService);
  private readonly imGroupService = inject(ImGroupService);
  private readonly user = inject(ImMemberService).getImUser();

  constructor() {
    this.opObsService.sfilter(ImOp.OpPullMessageGroupReply).subscribe((answer) => this.sGetGroupIDsSuccess(answer));
    this.opObsService.sfilter(ImOp.OpPullMessageReply).subscribe((answer) => this.sGetMessagesSuccess(answer));
  }

  sendGetGroupIDs(): void {
    console.info('----------------【拉取离线消息start】-----------------');
    this.opObsService.cnext(ImOp.OpPullMessageGroup, { messageID: this.id.id() });
  }

  sendGetMessages(groupID: string): void {
    console.info('----------------【拉取离线消息详情start】-----------------', groupID);
    this.opObsService.cnext(ImOp.OpPullMessage, { messageID: this.id.id(), payload: { groupID } });
  }

  private sGetGroupIDsSuccess({ success, groupIDs }: { success: boolean; groupIDs: string[] }): void {
    if (success && groupIDs.length) {
      this.offlineHandleService.setTotalCount(groupIDs.length);
      for (const groupID of groupIDs) this.sendGetMessages(groupID);
      return;
    }
    this.offlineHandleService.handleQueue();
    console.info('----------------【拉取离线消息end】-----------------');
  }

  private sGetMessagesSuccess({ success, messages }: { success: boolean; messages: PulledItem[] }): void {
    const { pull } = this.offlineHandleService;
    const done = () => {
      this.offlineHandleService.reCkCount(pull);
      console.info('----------------【拉取离线消息详情end】-----------------');
    };
    const isGroup = !messages[0]?.groupID.includes('_');
    const items = success ? this.prepareMessages(messages, isGroup) : [];
    if (items.length === 0) return done();
    if (isGroup) this.handleGroupNotices(items);
    this.imMessageService
      .receiveMessages(
        items.map(({ message }) => message),
        isGroup ? ImRoomType.GROUP : ImRoomType.SINGLE,
      )
      .pipe(finalize(done))
      .subscribe({ error: () => undefined });
  }

  /** Newest first, as they come. What can't be read, or doesn't belong into this kind of conversation, is left out. */
  private prepareMessages(items: PulledItem[], isGroup: boolean): Prepared[] {
    const insertTime = this.imOrderTimeService.getNowTime();
    return items.flatMap((item, index) => {
      const push = readPush(item);
      const notice = noticeTexts[item.opType];
      const fits = isGroup ? notice || item.opType === ImOp.OpReceiveRoomMsg : item.opType === ImOp.OpReceivePushMsg;
      if (!push || !fits) return [];
      const { payload, userID } = push;
      const about = {
        id: item.messageID,
        roomID: isGroup ? payload.roomID : userID,
        sender: userID,
        sendTime: payload.sendTime ?? insertTime,
        insertTime,
        order: items.length - index,
      };
      const message = notice
        ? { ...systemLine(notice.opType, notice.text(payload, this.user()?.userID, true), about), messageType: ImMessageType.NOTICE }
        : spoken(payload, about);
      return [{ op: item.opType, payload, message: { ...message, status: ImMessageStatus.RECEIVE } }];
    });
  }

  /** Of several changes the newest holds. */
  private handleGroupNotices(items: Prepared[]): void {
    const newest = (...ops: ImOp[]) => items.find(({ op }) => ops.includes(op))?.payload;
    const renaming = newest(ImOp.OpChangeRoomNameNotice);
    if (renaming) this.imGroupService.updateName(renaming.roomID, renaming.roomName);
    const notice = newest(ImOp.OpChangeRoomNoticeNotice);
    if (notice) this.imGroupService.updateNotice(notice.roomID, notice.notice);
    const change = newest(ImOp.OpJoinRoomNotice, ImOp.OpLeaveRoomNotice);
    if (change) this.imGroupService.sendGetGroupInfo(change.roomID);
  }
}

/** What would have been pushed, had the member been there; null when it can't be read. */
function readPush({ messageID, sender, opType, payload }: PulledItem): Push<GroupNotice & MessagePayload> | null {
  try {
    const shape = serverShapes[opType as keyof ServerMessages] as Shape<Push<GroupNotice & MessagePayload>>;
    return received({ messageID, userID: sender, payload: JSON.parse(payload) }, shape);
  } catch {
    console.error('A message could not be read:', messageID);
    return null;
  }
}
