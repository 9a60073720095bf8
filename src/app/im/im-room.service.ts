import { Injectable, Signal, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ImRoom, ImRoomActions } from '../store/im-room/actions';
import { ListedRoom, getImRoomName, getImRoomTime, getRoomChatTotal, getRoomInfo } from '../store/im-room/selectors';
import { getRoomState } from '../store/slices';
import { ImRoomProvider } from './sql/im-room.provider';
import { SqlProvider } from './sql/sql.provider';

/** The conversations and what is unread in them. */
@Injectable({ providedIn: 'root' })
export class ImRoomService {
  private readonly store = inject(Store);
  private readonly sql = inject(SqlProvider);
  private readonly imRoomProvider = inject(ImRoomProvider);
  private readonly rooms = this.store.selectSignal(getRoomState);

  loadRoomList(): void {
    this.store.dispatch(ImRoomActions.LoadRoomList());
  }

  reset(): void {
    this.store.dispatch(ImRoomActions.Reset());
  }

  /** Whether the room exists, listed or not. */
  isKnown(roomID: string): boolean {
    return this.rooms().some(({ id }) => id === roomID);
  }

  /** Creates the room, or counts its unread messages when it is known. */
  tryCreateRoom(room: ImRoom): void {
    this.store.dispatch(ImRoomActions.CreateRoom(room));
  }

  /**
   * Writes the room's row again: it was written before the first message, but deleting the chat may have removed it since.
   */
  createRoomSuccess(room: ImRoom): void {
    this.store.dispatch(ImRoomActions.CreateRoomSuccess(room));
    this.sql.start(this.imRoomProvider.insert(room));
  }

  /** Only the store is changed: the database has counted them itself (a trigger, see `im-message.provider.ts`). */
  addRoomUnread(roomID: string, num: number): void {
    this.store.dispatch(ImRoomActions.AddUnread({ roomID, num }));
  }

  clearUnread(roomID: string): void {
    this.store.dispatch(ImRoomActions.ClearUnread(roomID));
    this.sql.start(this.imRoomProvider.clearUnread(roomID));
  }

  removeRoom(roomID: string): void {
    this.store.dispatch(ImRoomActions.RemoveRoom(roomID));
    this.sql.free(this.imRoomProvider.delByRoomID(roomID));
  }

  getRoomInfo(): Signal<ListedRoom[]> {
    return this.store.selectSignal(getRoomInfo);
  }

  getRoomChatTotal(): Signal<number> {
    return this.store.selectSignal(getRoomChatTotal);
  }

  getImRoomName({ id, type }: Pick<ImRoom, 'id' | 'type'>): Signal<{ name: string; avatar: string }> {
    return this.store.selectSignal(getImRoomName(id, type));
  }

  getImRoomTime(roomID: string): Signal<number> {
    return this.store.selectSignal(getImRoomTime(roomID));
  }
}
