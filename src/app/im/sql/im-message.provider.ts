import { Injectable } from '@angular/core';
import { Observable, concatMap } from 'rxjs';
import { ImMessage, ImMessageStatus, ImOpType } from '../../store/im-message/actions';
import type { ImRoomType } from '../../store/im-room/actions';
import type { SqlResult } from './protocol';
import { ImTable, Table } from './table';

/** A message that waits for its answer, with the type of its room. */
export type PaddingMessage = ImMessage & { type: ImRoomType };

const UNSENT = `status = ${ImMessageStatus.PADDING}`;
/** Messages that share time and order follow each other as they were written. */
const NEWEST_FIRST = 'insertTime DESC, m_order DESC, rowid DESC';
const OLDER = 'roomID = ? AND (insertTime, m_order, rowid) < (?, ?, COALESCE((SELECT rowid FROM message WHERE id = ?), 0))';
const placeOf = ({ id, roomID, insertTime, order, m_order }: ImMessage) => [roomID, insertTime, order ?? m_order ?? 0, id];

@Injectable({ providedIn: 'root' })
export class ImMessageProvider extends Table<ImMessage> {
  constructor() {
    super({
      name: ImTable.MESSAGE,
      columns: {
        id: 'VARCHAR(32)',
        roomID: 'VARCHAR(32)',
        content: 'VARCHAR(32)',
        sender: 'VARCHAR(64)',
        sendTime: 'NUMBER(32)',
        messageType: 'VARCHAR(10)',
        status: 'NUMBER(1)',
        opType: 'NUMBER(2)',
        m_order: 'NUMBER(4)',
        insertTime: 'NUMBER(32)',
      },
      key: ['id'],
      known: 'IGNORE',
    });
  }

  override createTable(): Observable<SqlResult> {
    // Without these, reading a page of one chat goes through the messages of all chats, and each start through the whole
    // table.
    const ofRoom = 'CREATE INDEX IF NOT EXISTS message_room ON message (roomID, insertTime, m_order)';
    const unsent = `CREATE INDEX IF NOT EXISTS message_unsent ON message (insertTime, m_order) WHERE ${UNSENT}`;
    // Counts unread messages in the same transaction that stores them, so that the count is right whenever the app is
    // closed.
    const counts = `
      CREATE TEMP TRIGGER IF NOT EXISTS unread AFTER INSERT ON message
      WHEN NEW.status = ${ImMessageStatus.RECEIVE} OR NEW.opType BETWEEN ${ImOpType.UPDATE_ROOM_NAME} AND ${ImOpType.JOIN_ROOM}
      BEGIN UPDATE room SET unread = unread + 1 WHERE id = NEW.roomID; END`;
    return super.createTable().pipe(
      concatMap(() => this.write(ofRoom)),
      concatMap(() => this.write(unsent)),
      concatMap(() => this.write(counts)),
    );
  }

  override insertBatch(messages: readonly ImMessage[]): Observable<SqlResult> {
    return super.insertBatch(messages.map((message) => ({ ...message, m_order: message.order })));
  }

  /** Newest first. */
  selectList(roomID: string, offset: number, limit: number): Observable<ImMessage[]> {
    return this.select(`SELECT * FROM message WHERE roomID = ? ORDER BY ${NEWEST_FIRST} LIMIT ? OFFSET ?`, [roomID, limit, offset]);
  }

  selectAllLimit(roomID: string): Observable<{ num: number }[]> {
    return this.select('SELECT COUNT(*) AS num FROM message WHERE roomID = ?', [roomID]);
  }

  /** The page of messages before this one. What is being stored behind it doesn't shift the page. */
  selectOlder(message: ImMessage, limit: number): Observable<ImMessage[]> {
    return this.select(`SELECT * FROM message WHERE ${OLDER} ORDER BY ${NEWEST_FIRST} LIMIT ?`, [...placeOf(message), limit]);
  }

  selectOlderLimit(message: ImMessage): Observable<{ num: number }[]> {
    return this.select(`SELECT COUNT(*) AS num FROM message WHERE ${OLDER}`, placeOf(message));
  }

  /** In the order in which they were written. */
  selectPaddingList(): Observable<PaddingMessage[]> {
    return this.select(
      `SELECT message.*, room.type FROM message JOIN room ON room.id = roomID WHERE ${UNSENT} ORDER BY insertTime, m_order, message.rowid`,
    );
  }

  /** Each room's row with the greatest sum of time and order; the last one written, when there are several. */
  selectTop1List(): Observable<ImMessage[]> {
    // The sum and the row's place in one number: so the inner query reads the index alone.
    const latest = 'MAX((insertTime + m_order) * 1048576 + rowid % 1048576)';
    return this.select(
      `SELECT message.* FROM (SELECT rowid AS row, ${latest} FROM message GROUP BY roomID) JOIN message ON message.rowid = row`,
    );
  }

  updateStatus(id: string, status: ImMessageStatus): Observable<SqlResult> {
    return this.write('UPDATE message SET status = ? WHERE id = ?', [status, id]);
  }

  delByRoomID(roomID: string): Observable<SqlResult> {
    return this.write('DELETE FROM message WHERE roomID = ?', [roomID]);
  }
}
