import { Injectable, inject } from '@angular/core';
import { EMPTY, Observable, catchError, concat, defer, finalize, tap } from 'rxjs';
import { storeJson, storedJson } from '../core/stored-json';
import type { ImMessage } from '../store/im-message/actions';
import type { ImRoomType } from '../store/im-room/actions';
import { SqlProvider } from './sql/sql.provider';

interface Written {
  message: ImMessage;
  type: ImRoomType;
}

/**
 * What the member has written is kept here until the database has it: before that one is open, the app may end or another
 * window take over.
 */
@Injectable({ providedIn: 'root' })
export class UnstoredMessages {
  private readonly sql = inject(SqlProvider);
  /** What this window is still storing. */
  private readonly underway = new Set<string>();

  /** Keeps it while it is being stored. What is cut off stays. */
  keep<Result>(written: Written, store: Observable<Result>): Observable<Result> {
    const { id } = written.message;
    const key = this.key();
    const settled = () => remove(key, id);
    this.underway.add(id);
    storeJson(key, [...read(key), written]);
    return store.pipe(
      tap({ next: settled, error: settled }),
      finalize(() => this.underway.delete(id)),
    );
  }

  /** Stores what was cut off. A device without room has it still when there is some. */
  storeLeft(store: (written: Written) => Observable<unknown>): Observable<unknown> {
    return defer(() => {
      const key = this.key();
      const left = read(key).filter(({ message }) => !this.underway.has(message.id));
      return concat(...left.map((written) => store(written).pipe(tap(() => remove(key, written.message.id)))));
    }).pipe(catchError(() => EMPTY));
  }

  private key = () => `unstored-${this.sql.file}`;
}

const read = (key: string) => storedJson<Written[]>(key) ?? [];

function remove(key: string, id: string): void {
  storeJson(
    key,
    read(key).filter(({ message }) => message.id !== id),
  );
}
