/*
 * Keeps the members of groups in a table with one row for each pair of group and user, so the same
 * person can be in several groups with a different nickname in each. Deletes are limited to one
 * group, while `selectList` reads the rows of all groups at once.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import type { ImGroupUser } from '../../store/im-group-user/actions';
import type { SqlResult } from './protocol';
import { ImTable, Table } from './table';

@Injectable({ providedIn: 'root' })
export class ImGroupUserProvider extends Table<ImGroupUser> {
  constructor() {
    super({
      name: ImTable.GROUP_USER,
      columns: {
        groupID: 'VARCHAR(32)',
        userID: 'VARCHAR(64)',
        nickname: 'VARCHAR(32)',
        userNickname: 'VARCHAR(32)',
        avatar: 'VARCHAR(200)',
        vip: 'NUMBER(2)',
      },
      key: ['groupID', 'userID'],
      known: 'REPLACE',
    });
  }

  deleteByUserIDs(groupID: string, userIDs: readonly string[]): Observable<SqlResult> {
    // One placeholder for each user: two IDs give `?, ?`. The values are bound in the same order,
    // with `groupID` first.
    const marks = userIDs.map(() => '?').join(', ');
    return this.write(`DELETE FROM group_user WHERE groupID = ? AND userID IN (${marks})`, [groupID, ...userIDs]);
  }

  /** Everybody in the group but these. */
  deleteByGroupIDNotUserIDs(groupID: string, userIDs: readonly string[]): Observable<SqlResult> {
    // The list names who stays, so it has to be complete: a member missing from it loses the row.
    const marks = userIDs.map(() => '?').join(', ');
    return this.write(`DELETE FROM group_user WHERE groupID = ? AND userID NOT IN (${marks})`, [groupID, ...userIDs]);
  }

  deleteByGroupID(groupID: string): Observable<SqlResult> {
    return this.write('DELETE FROM group_user WHERE groupID = ?', [groupID]);
  }

  selectList(): Observable<ImGroupUser[]> {
    return this.select('SELECT * FROM group_user');
  }
}
