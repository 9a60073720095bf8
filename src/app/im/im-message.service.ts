import { Injectable, Signal, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, concatMap, defer, retry } from 'rxjs';
import { showError } from '../core/app-actions';
import { ImMessage, ImMessageActions, ImMessageStatus } from '../store/im-message/actions';
import type { ImMessageState } from '../store/im-message/reducer';
import { ShownMessage, getAppendMessagesEnabled, getMessageList, getMessagesLoadType } from '../store/im-message/selectors';
import { getImMessageState } from '../store/slices';
import { ImRoomType } from '../store/im-room/actions';
import type { LoadType } from '../store/paged-rows';
import { ImOp } from './im-op';
import { ImRoomService } from './im-room.service';
import { ImTop1MessageService } from './im-top1-message.service';
import { OfflineHandleService } from './offline-handle.service';
import { OpObsService } from './op-obs.service';
import { QueueService } from './queue.service';
import { ImMessageProvider } from './sql/im-message.provider';
import { ImRoomProvider } from './sql/im-room.provider';
import type { SqlResult } from './sql/protocol';
import { SqlProvider } from './sql/sql.provider';
import { batches } from './sql/table';
import { UnstoredMessages } from './unstored-messages';

export const UNSTORED = '消息无法保存，请检查手机存储空间！';

/** The messages: the open chat's in the store, and all of them in the database. */
@Injectable({ providedIn: 'root' })
export class ImMessageService {
  private readonly store = inject(Store);
  private readonly sql = inject(SqlProvider);
  private readonly opObsService = inject(OpObsService);
  private readonly offlineHandleService = inject(OfflineHandleService);
  private readonly queueService = inject(QueueService);
  private readonly imMessageProvider = inject(ImMessageProvider);
  private readonly imRoomProvider = inject(ImRoomProvider);
  private readonly imRoomService = inject(ImRoomService);
  private readonly imTop1MessageService = inject(ImTop1MessageService);
  private readonly unstoredMessages = inject(UnstoredMessages);
  /**
   * Messages that couldn't be stored, with their conversation. The server keeps each until it, or a later one of that
   * conversation, is acknowledged.
   */
  private readonly missing = new Map<string, string>();

  loadMessage(roomID: string): void {
    this.store.dispatch(ImMessageActions.LoadMessage(roomID));
  }

  appendMessages(roomID: string): void {
    this.store.dispatch(ImMessageActions.AppendMessages(roomID));
  }

  reset(): void {
    this.store.dispatch(ImMessageActions.Reset());
  }

  getMessageState(): Signal<ImMessageState> {
    return this.store.selectSignal(getImMessageState);
  }

  getMessageList(): Signal<ShownMessage[]> {
    return this.store.selectSignal(getMessageList);
  }

  getAppendMessagesEnabled(): Signal<boolean> {
    return this.store.selectSignal(getAppendMessagesEnabled);
  }

  getMessagesLoadType(): Signal<LoadType> {
    return this.store.selectSignal(getMessagesLoadType);
  }

  addMessage(message: ImMessage): void {
    this.store.dispatch(ImMessageActions.AddMessage(message));
  }

  addMessages(messages: ImMessage[]): void {
    this.store.dispatch(ImMessageActions.AddMessages(messages));
  }

  /**
   * Shows a message of the member's and stores it, once subscribed to. If the phone has taken the file away, the first try
   * has it opened anew, and the second one succeeds.
   */
  insertMessage(message: ImMessage, type: ImRoomType): Observable<unknown> {
    return defer(() => {
      this.addMessage(message);
      return this.unstoredMessages.keep({ message, type }, this.insertWithRoom([message], type).pipe(retry(1)));
    });
  }

  /** What the member wrote when it couldn't be stored any more, or not yet. */
  storeLeft(): Observable<unknown> {
    return this.unstoredMessages.storeLeft(({ message, type }) => this.insertWithRoom([message], type));
  }

  /** Sends a message of the member's once it is stored: then it outlives the app's end. */
  pushMsg(message: ImMessage, op: ImOp): void {
    const { id } = message;
    this.insertMessage(message, op === ImOp.OpRoomMsg ? ImRoomType.GROUP : ImRoomType.SINGLE).subscribe({
      next: () => {
        this.queueService.put(id, op, message);
        this.opObsService.cnext(op, { messageID: id, payload: message });
      },
      error: () => {
        this.store.dispatch(ImMessageActions.UpdateMessageStatus({ roomID: message.roomID, messageID: id, status: ImMessageStatus.ERROR }));
        this.imTop1MessageService.updateMessageStatus(id, ImMessageStatus.ERROR);
        this.store.dispatch(showError(UNSTORED));
      },
    });
  }

  updateMessageStatus(roomID: string, messageID: string, status: ImMessageStatus): void {
    this.store.dispatch(ImMessageActions.UpdateMessageStatus({ roomID, messageID, status }));
    this.sql.start(this.imMessageProvider.updateStatus(messageID, status));
  }

  /** Stores what came; when it wasn't known, shows and counts it. Then the server need not keep it any longer. */
  receiveMessage(message: ImMessage, type: ImRoomType, acknowledge = true): void {
    const { id, roomID } = message;
    // An empty packet is no message.
    if (!id || !roomID) return;
    this.receive([message], type, ({ length }) => {
      if (length) {
        this.arrived(message, type, 1);
        this.addMessage(message);
      }
      // The next pull brings it again, behind the older ones.
      if (acknowledge && !this.offlineHandleService.isIncomplete(roomID)) this.acknowledge(message, type);
    });
  }

  /**
   * The same for many of one room; the list begins with the newest. They are stored oldest first: if the app is closed
   * meanwhile, the rest comes with the next pull, and has to stand behind what is stored by then.
   */
  receiveMessages(messages: ImMessage[], type: ImRoomType): void {
    const [newest] = messages;
    for (const batch of batches([...messages].reverse())) {
      this.receive(batch, type, (fresh) => {
        console.info('插入数据成功！');
        if (!fresh.length) return;
        fresh.reverse();
        this.arrived(fresh[0], type, fresh.length);
        this.addMessages(fresh);
      });
    }
    this.sql.afterwards(() => this.acknowledge(newest, type));
  }

  removeMessage(roomID: string): void {
    this.unstoredMessages.forget(roomID);
    this.sql.free(this.imMessageProvider.delByRoomID(roomID));
  }

  reSendPaddingList(): void {
    console.info('----------------【重新发送未确认状态消息】-----------------');
    this.store.dispatch(ImMessageActions.GetPaddingMessages());
  }

  /** Stores them, and tells which were new. One that can't be stored holds up no other. */
  private receive(messages: ImMessage[], type: ImRoomType, then: (fresh: ImMessage[]) => void): void {
    const stored = ({ rows }: SqlResult) => {
      const fresh = new Set(rows.map(({ id }) => id));
      for (const { id } of messages) this.missing.delete(id);
      then(messages.filter(({ id }) => fresh.has(id)));
    };
    const leftOut = () => {
      if (messages.length > 1) return messages.forEach((message) => this.receive([message], type, then));
      const [{ id, roomID }] = messages;
      this.missing.set(id, this.conversation(roomID));
      this.sql.unstored.next('unknown');
    };
    this.sql.start(this.insertWithRoom(messages, type), stored, leftOut);
  }

  private conversation = (roomID: string) => `${this.sql.file} ${roomID}`;

  /** Its chat moves to the top of the list. */
  private arrived(newest: ImMessage, type: ImRoomType, unread: number): void {
    this.imTop1MessageService.updateOrAddMessage(newest);
    this.imRoomService.tryCreateRoom({ id: newest.roomID, type, unread });
  }

  /**
   * Messages of one room. The room's own row comes first: no list shows a message without it, and what is unread is counted
   * there.
   */
  private insertWithRoom(messages: ImMessage[], type: ImRoomType): Observable<SqlResult> {
    const room = { id: messages[0].roomID, type, unread: 0 };
    return this.imRoomProvider.insert(room).pipe(concatMap(() => this.imMessageProvider.insertBatch(messages)));
  }

  /**
   * An acknowledgement also covers all earlier messages of the conversation. So none goes out while one of them isn't
   * stored.
   */
  private acknowledge({ id, roomID }: ImMessage, type: ImRoomType): void {
    if ([...this.missing.values()].includes(this.conversation(roomID))) return;
    const op = type === ImRoomType.GROUP ? ImOp.OpConsumeRoomMsg : ImOp.OpConsumePushMsg;
    this.opObsService.cnext(op, { messageID: id, payload: { roomID } });
  }
}
