import { Injectable, inject } from '@angular/core';
import { EMPTY, Observable, catchError, concat, defer, finalize, tap } from 'rxjs';
import { memory } from '../device/memory';
import type { ImMessage } from '../store/im-message/actions';
import type { ImRoomType } from '../store/im-room/actions';
import { SqlProvider } from './sql/sql.provider';

interface Written {
  message: ImMessage;
  type: ImRoomType;
}

/**
 * What the member has written is kept here until the database has it: before that one is open, the app may end or another
 * window take over. Each message has a key of its own: one that finds no room takes no other with it.
 */
@Injectable({ providedIn: 'root' })
export class UnstoredMessages {
  private readonly sql = inject(SqlProvider);
  /** What this window is still storing. */
  private readonly underway = new Set<string>();

  /** Keeps it while it is being stored. If that is cut off, because the app ends or the database is closed, it stays here. */
  keep<Result>(written: Written, store: Observable<Result>): Observable<Result> {
    const key = `${this.prefix()}${written.message.id}`;
    const settled = () => memory.set(key, null);
    this.underway.add(key);
    void memory.set(key, written);
    return store.pipe(
      tap({ next: settled, error: settled }),
      finalize(() => this.underway.delete(key)),
    );
  }

  /** Stores what was cut off. What still can't be stored stays here until the next start. */
  storeLeft(store: (written: Written) => Observable<unknown>): Observable<unknown> {
    return defer(() => {
      const left = this.left().filter(([key]) => !this.underway.has(key));
      return concat(...left.map(([key, written]) => store(written).pipe(tap(() => memory.set(key, null)))));
    }).pipe(catchError(() => EMPTY));
  }

  /** When a chat is deleted: a message left here would create it again at the next start. */
  forget(roomID: string): void {
    for (const [key, { message }] of this.left()) if (message.roomID === roomID) void memory.set(key, null);
  }

  private left(): [key: string, written: Written][] {
    return memory.names(this.prefix()).flatMap((key) => {
      const written = memory.get<Written>(key);
      return written?.message ? [[key, written]] : [];
    });
  }

  private prefix = () => `unstored-${this.sql.file}-`;
}
