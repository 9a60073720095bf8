import { Injectable, inject } from '@angular/core';
import { WsStatus } from '../core/ws-status';
import { ImOp } from './im-op';
import { ImStatusService } from './im-status.service';
import { OfflineHandleService } from './offline-handle.service';
import { OpObsService } from './op-obs.service';

interface Entry {
  key: ImOp;
  payload: object;
  /** Runs while a chat message waits for its answer on this connection. */
  timeout?: ReturnType<typeof setTimeout>;
}

const ANSWER_WITHIN = 60000;
const LATE = 5000;
const replies: Partial<Record<ImOp, ImOp>> = { [ImOp.OpPushMsg]: ImOp.OpPushMsgReply, [ImOp.OpRoomMsg]: ImOp.OpRoomMsgReply };

/**
 * The requests that wait for an answer. Each new connection sends them again. A chat message fails when a connection lasts
 * and still brings no answer.
 */
@Injectable({ providedIn: 'root' })
export class QueueService {
  private readonly opObsService = inject(OpObsService);
  private readonly imStatusService = inject(ImStatusService);
  private readonly offlineHandleService = inject(OfflineHandleService);
  private readonly queue = new Map<string, Entry>();

  constructor() {
    // Requests that a lost connection left unanswered are sent again over the next one.
    this.imStatusService.wsStatus$.subscribe((status) => {
      if (status !== WsStatus.CONNECTED) for (const { timeout } of this.queue.values()) clearTimeout(timeout);
    });
  }

  put(messageID: string, key: ImOp, payload: object): void {
    // A request that is put again moves to the end, so that unsent messages of an earlier run keep the order in which they
    // were written.
    this.remove(messageID);
    this.queue.set(messageID, { key, payload });
    this.startTimer(messageID);
  }

  has(messageID: string): boolean {
    return this.queue.has(messageID);
  }

  get<Payload extends object>(messageID: string): Payload | undefined {
    return this.queue.get(messageID)?.payload as Payload | undefined;
  }

  remove(messageID: string): void {
    clearTimeout(this.queue.get(messageID)?.timeout);
    this.queue.delete(messageID);
  }

  handleQueue(): void {
    console.info('----------------【执行未确认的消息】-----------------');
    for (const [messageID, { key, payload }] of [...this.queue]) {
      this.startTimer(messageID);
      this.opObsService.cnext(key, { messageID, payload });
    }
  }

  /** Nothing of one session is sent in the next. */
  clear(): void {
    for (const messageID of [...this.queue.keys()]) this.remove(messageID);
  }

  private startTimer(messageID: string): void {
    const entry = this.queue.get(messageID);
    const reply = entry && replies[entry.key];
    if (!reply || this.imStatusService.status !== WsStatus.CONNECTED) return;
    clearTimeout(entry.timeout);
    const due = Date.now() + ANSWER_WITHIN;
    entry.timeout = setTimeout(() => {
      // The time doesn't count if the phone slept through it, or while a pull still holds up all answers.
      if (Date.now() > due + LATE || this.offlineHandleService.isFetching) return this.startTimer(messageID);
      this.opObsService.snext(reply, { messageID, success: false });
      this.remove(messageID);
    }, ANSWER_WITHIN);
  }
}
