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
  /** The number of the running pull. Late results of an earlier one are ignored. */
  pull = 0;
  /** The server refused to hand over a part: nothing that comes live may be acknowledged. */
  refused = false;

  /** Something is still missing that came in the member's absence. */
  get incomplete(): boolean {
    return this.enable || this.refused;
  }

  setEnable(flag = true): void {
    if (flag) this.refused = false;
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

  setTotalCount(count: number): void {
    this.totalCount = count;
  }

  /** One conversation of this pull is done. */
  reCkCount(pull: number): void {
    if (pull !== this.pull || --this.totalCount !== 0) return;
    console.info('----------------【处理离线消息end】-----------------');
    this.handleQueue();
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
