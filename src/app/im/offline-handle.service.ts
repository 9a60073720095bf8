import { Injectable, inject } from '@angular/core';
import { ImOp } from './im-op';
import { OpObsService } from './op-obs.service';

/**
 * While what came in the member's absence is being fetched, live messages wait here: else they would stand before older
 * ones.
 */
@Injectable({ providedIn: 'root' })
export class OfflineHandleService {
  private readonly opObsService = inject(OpObsService);
  /**
   * Everything that gets acknowledged has to wait: an acknowledgement would also cover the older messages that are still
   * being fetched.
   */
  private readonly targetOps: readonly ImOp[] = [
    ImOp.OpReceivePushMsg,
    ImOp.OpReceiveRoomMsg,
    ImOp.OpJoinRoomNotice,
    ImOp.OpLeaveRoomNotice,
    ImOp.OpChangeRoomNameNotice,
    ImOp.OpChangeRoomNoticeNotice,
  ];
  private readonly queue = new Map<string, { op: ImOp }>();
  private enable = false;
  private totalCount = 0;
  /** Conversations that the server has announced, and not handed over. */
  private readonly withheld = new Set<string>();
  /** The number of the running pull. Late results of an earlier one are ignored. */
  pull = 0;

  /** What came in the member's absence is still being fetched. */
  get isFetching(): boolean {
    return this.enable;
  }

  setEnable(flag = true): void {
    this.queue.clear();
    this.enable = flag;
    this.pull++;
  }

  isEnable(op: ImOp): boolean {
    return this.enable && this.targetOps.includes(op);
  }

  put(op: ImOp, envelope: { messageID: string }): void {
    console.info('----------------【缓存拉取离线消息时接受的新消息】-----------------', envelope);
    this.queue.set(envelope.messageID, { ...envelope, op });
  }

  announce(groupIDs: readonly string[]): void {
    this.totalCount = groupIDs.length;
    this.withheld.clear();
    for (const groupID of groupIDs) this.withheld.add(groupID);
  }

  handedOver(groupID: string): void {
    this.withheld.delete(groupID);
  }

  /** Older messages are still to come. A private conversation's id holds those of its two members. */
  isIncomplete(roomID: string): boolean {
    return [...this.withheld].some((groupID) => groupID.split('_').includes(roomID));
  }

  /** One conversation of this pull is done. True when it was the last. */
  reCkCount(pull: number): boolean {
    if (pull !== this.pull || --this.totalCount !== 0) return false;
    console.info('----------------【处理离线消息end】-----------------');
    return true;
  }

  handleQueue(): void {
    const waiting = [...this.queue.values()];
    if (waiting.length) console.info('----------------【处理缓存消息start】-----------------');
    for (const push of waiting) {
      console.info('----------------【处理缓存消息】-----------------', push);
      this.opObsService.snext(push.op, push);
    }
    if (waiting.length) console.info('----------------【处理缓存消息end】-----------------');
    this.setEnable(false);
  }
}
