/*
 * Stores members, one row per userID, and lists them by when each was last written.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import type { ImMember } from '../../store/im-member/actions';
import { ImTable, Table } from './table';

@Injectable({ providedIn: 'root' })
export class ImMemberProvider extends Table<ImMember> {
  constructor() {
    super({
      name: ImTable.MEMBER,
      columns: {
        userID: 'VARCHAR(64)',
        username: 'VARCHAR(20)',
        nickname: 'VARCHAR(64)',
        userDesc: 'VARCHAR(20)',
        type: 'NUMBER(1)',
        avatar: 'VARCHAR(200)',
        vip: 'NUMBER(2)',
      },
      key: ['userID'],
      known: 'REPLACE',
    });
  }

  /** In the order in which the store has them. */
  selectList(): Observable<ImMember[]> {
    // Replacing a row gives it a new, highest rowid: with A, B, C at 1, 2, 3, storing A again puts
    // it at 4, and the list reads A, C, B.
    return this.select('SELECT * FROM members ORDER BY rowid DESC');
  }
}
