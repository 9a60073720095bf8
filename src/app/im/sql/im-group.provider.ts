/*
 * Keeps one row of information per group. Whole rows come in through the inherited insert, single
 * columns are changed by id, and reading gives all rows. Nothing runs until the returned
 * observable is subscribed to.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import type { ImGroupInfo } from '../../store/im-group/actions';
import type { SqlResult } from './protocol';
import { ImTable, Table } from './table';

@Injectable({ providedIn: 'root' })
export class ImGroupProvider extends Table<ImGroupInfo> {
  constructor() {
    // REPLACE swaps the whole row, and a field missing from the new one is stored as '':
    // information without an owner makes a known group outdated again.
    super({
      name: ImTable.GROUP,
      columns: { id: 'VARCHAR(32)', name: 'VARCHAR(1)', notice: 'VARCHAR(200)', owner: 'VARCHAR(32)' },
      key: ['id'],
      known: 'REPLACE',
    });
  }

  insertOrReplace(info: ImGroupInfo): Observable<SqlResult> {
    return this.insert(info);
  }

  /** A group without an owner counts as outdated: its information is asked for again (see `selectUnknownGroups`). */
  updateOwner(id: string, owner: string): Observable<SqlResult> {
    return this.write('UPDATE group_info SET owner = ? WHERE id = ?', [owner, id]);
  }

  updateName(id: string, name: string): Observable<SqlResult> {
    // For an id without a row this creates none, and rowsAffected is 0.
    return this.write('UPDATE group_info SET name = ? WHERE id = ?', [name, id]);
  }

  updateNotice(id: string, notice: string): Observable<SqlResult> {
    return this.write('UPDATE group_info SET notice = ? WHERE id = ?', [notice, id]);
  }

  delByRoomID(id: string): Observable<SqlResult> {
    return this.write('DELETE FROM group_info WHERE id = ?', [id]);
  }

  selectList(): Observable<ImGroupInfo[]> {
    return this.select('SELECT * FROM group_info');
  }
}
