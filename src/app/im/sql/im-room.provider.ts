/*
 * Keeps each room's type and unread count. The count goes up in the trigger on the message table,
 * which finds nothing to update unless the room has its row.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { ImRoom, ImRoomType } from '../../store/im-room/actions';
import type { SqlResult } from './protocol';
import { ImTable, Table } from './table';

@Injectable({ providedIn: 'root' })
export class ImRoomProvider extends Table<ImRoom> {
  constructor() {
    // IGNORE leaves a known room as it is, so storing it again with unread 0 doesn't wipe its
    // count.
    super({
      name: ImTable.ROOM,
      columns: { id: 'VARCHAR(32)', type: 'NUMBER(1)', unread: 'NUMBER(3)' },
      key: ['id'],
      known: 'IGNORE',
    });
  }

  clearUnread(id: string): Observable<SqlResult> {
    return this.write('UPDATE room SET unread = 0 WHERE id = ?', [id]);
  }

  delByRoomID(id: string): Observable<SqlResult> {
    return this.write('DELETE FROM room WHERE id = ?', [id]);
  }

  selectRoomList(): Observable<ImRoom[]> {
    return this.select('SELECT * FROM room');
  }

  /** Groups whose information hasn't come since it was last asked for. */
  selectUnknownGroups(): Observable<{ id: string }[]> {
    // Finds groups without a row in group_info as well as those whose owner is ''.
    return this.select("SELECT id FROM room WHERE type = ? AND id NOT IN (SELECT id FROM group_info WHERE owner <> '')", [
      ImRoomType.GROUP,
    ]);
  }
}
