/*
 * Stands between callers and the store slice of latest messages: changes go out as actions, and
 * reads come back as signals. Nothing here touches the database.
 */
import { Injectable, Signal, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import type { ImMessage, ImMessageStatus } from '../store/im-message/actions';
import { ImTop1MessageActions } from '../store/im-top1-message/actions';
import { getMessageByRoomID } from '../store/im-top1-message/selectors';

/** The latest message of each room. Their rows are written with all others. */
@Injectable({ providedIn: 'root' })
export class ImTop1MessageService {
  private readonly store = inject(Store);

  loadTop1Message(): void {
    this.store.dispatch(ImTop1MessageActions.LoadTop1MessageList());
  }

  reset(): void {
    this.store.dispatch(ImTop1MessageActions.Reset());
  }

  /**
   * Each call builds a new selector and signal, so a caller should keep the result instead of
   * asking again on every render.
   */
  getMessageByRoomID(roomID: string): Signal<ImMessage | undefined> {
    return this.store.selectSignal(getMessageByRoomID(roomID));
  }

  updateOrAddMessage(message: ImMessage): void {
    this.store.dispatch(ImTop1MessageActions.UpdateOrAddMessage(message));
  }

  /**
   * Only the message's ID goes along, not its room, so the slice has to find the entry by that ID.
   */
  updateMessageStatus(messageID: string, status: ImMessageStatus): void {
    this.store.dispatch(ImTop1MessageActions.UpdateMessageStatus({ messageID, status }));
  }
}
