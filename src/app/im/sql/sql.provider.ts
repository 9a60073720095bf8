import { Injectable } from '@angular/core';
import { Observable, Subject, defer, from, map, retry, takeUntil, tap, throwError, timer } from 'rxjs';
import { AppIdentity } from '../../../settings/settings';
import { DomainMode, getDomainMode } from '../../core/stored-lines';
import type { SqlAnswer, SqlRequest, SqlResult, SqlValue } from './protocol';

type Ask = SqlRequest extends infer R ? (R extends SqlRequest ? Omit<R, 'id'> : never) : never;

/** The other window's files are asked for again after this time. */
const HELD_FOR = 30;
/** The worker's code is asked for again after this time. */
const UNREACHABLE_FOR = 5000;
/** What the engine says when the file itself is out of reach. */
const UNREADABLE = /SQLITE_(IOERR|CORRUPT|NOTADB)/;

/**
 * The member's database, in a worker of its own. A statement belongs to the database that is open when it is started:
 * when that one has been closed, nothing comes back.
 */
@Injectable({ providedIn: 'root' })
export class SqlProvider {
  readonly available = typeof Worker === 'function' && typeof WebAssembly === 'object';

  private worker?: Worker;
  private readonly waiting = new Map<number, { request: SqlRequest; take: (answer: SqlAnswer) => void }>();
  private lastID = 0;
  private open: { file: string; closed: Subject<void> } | null = null;
  private readonly broken = new Subject<void>();

  /** The open file can't be used any longer. */
  readonly broken$ = this.broken.asObservable();
  private readonly tellBroken = (error: unknown) => UNREADABLE.test(String(error)) && this.broken.next();

  /** Opens the member's file, creating it when there is none. */
  initDB(userName: string): Observable<void> {
    return defer(() => {
      const file = fileOf(userName);
      this.close();
      const closed = new Subject<void>();
      this.open = { file, closed };
      return defer(() => this.ask({ open: file })).pipe(
        retry({ delay: (error) => (error === HELD ? timer(HELD_FOR) : throwError(() => error)) }),
        map(() => undefined),
        takeUntil(closed),
        tap({ error: this.tellBroken }),
      );
    });
  }

  close(): void {
    const { open } = this;
    if (!open) return;
    // First: what follows on a statement that ends now must find no other database.
    this.open = null;
    void this.ask({ close: true });
    open.closed.next();
  }

  execSql(statement: string, parameters: readonly SqlValue[] = []): Observable<SqlResult> {
    return defer(() => {
      if (!this.open) {
        console.error('No database is open for:', statement);
        return throwError(() => new Error('No database is open.'));
      }
      return from(this.ask({ statement, parameters })).pipe(takeUntil(this.open.closed), tap({ error: this.tellBroken }));
    });
  }

  private ask(request: Ask): Promise<SqlResult> {
    this.worker ??= this.createWorker();
    const full = { ...request, id: ++this.lastID } as SqlRequest;
    this.worker.postMessage(full);
    return new Promise((resolve, reject) => {
      const take = (answer: SqlAnswer) => {
        if ('res' in answer) resolve(answer.res);
        else reject('held' in answer ? HELD : new Error(answer.err));
      };
      this.waiting.set(full.id, { request: full, take });
    });
  }

  private createWorker(): Worker {
    const worker = new Worker(new URL('./sql.worker', import.meta.url), { type: 'module' });
    worker.onmessage = ({ data }: MessageEvent<SqlAnswer>) => {
      this.waiting.get(data.id)?.take(data);
      this.waiting.delete(data.id);
    };
    worker.onerror = (event) => {
      // An error of the running code has a message. Without one, the code itself could not be had.
      if (!event.message) setTimeout(() => this.startAnew(), UNREACHABLE_FOR);
    };
    return worker;
  }

  private startAnew(): void {
    this.worker = this.createWorker();
    for (const { request } of this.waiting.values()) this.worker.postMessage(request);
  }
}

const HELD = Symbol('held by another window');

/** The test area is a server of its own. No two members share a file, whatever signs their names hold. */
function fileOf(userName: string): string {
  const name = encodeURIComponent(userName).replace(/[*.]/g, (sign) => `%${sign.charCodeAt(0).toString(16)}`);
  return `${name}_${AppIdentity.DB_PREFIX}data_${getDomainMode() === DomainMode.TEST ? 'test1' : 'real1'}.db`;
}
