import { Injectable, inject } from '@angular/core';
import { ImOp } from './im-op';
import { OpObsService } from './op-obs.service';

interface Entry {
  key: ImOp;
  payload: object;
  /** Chat messages wait for a minute, everything else for as long as it takes. */
  timeout?: ReturnType<typeof setTimeout>;
}

const ANSWER_WITHIN = 60000;
const replies: Partial<Record<ImOp, ImOp>> = { [ImOp.OpPushMsg]: ImOp.OpPushMsgReply, [ImOp.OpRoomMsg]: ImOp.OpRoomMsgReply };

/** The requests that wait for an answer. After a new connection they are sent again. */
@Injectable({ providedIn: 'root' })
export class QueueService {
  private readonly opObsService = inject(OpObsService);
  private readonly queue = new Map<string, Entry>();

  put(messageID: string, key: ImOp, payload: object): void {
    // The time runs from the first sending.
    const timeout = this.queue.get(messageID)?.timeout ?? this.startTimer(messageID, replies[key]);
    // Put again, it stands last: what an earlier run left unsent comes in the order in which it was written.
    this.queue.delete(messageID);
    this.queue.set(messageID, { key, payload, timeout });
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
    for (const [messageID, { key, payload }] of [...this.queue]) this.opObsService.cnext(key, { messageID, payload });
  }

  /** Nothing of one session is sent in the next. */
  clear(): void {
    for (const messageID of [...this.queue.keys()]) this.remove(messageID);
  }

  private startTimer(messageID: string, reply: ImOp | undefined): Entry['timeout'] {
    if (reply === undefined) return undefined;
    return setTimeout(() => {
      this.opObsService.snext(reply, { messageID, success: false });
      this.remove(messageID);
    }, ANSWER_WITHIN);
  }
}
