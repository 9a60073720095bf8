import { Injectable } from '@angular/core';
import {
  EMPTY,
  Observable,
  Subject,
  catchError,
  concat,
  concatAll,
  concatMap,
  defer,
  filter,
  from,
  map,
  of,
  retry,
  switchMap,
  takeUntil,
  throwError,
  timer,
} from 'rxjs';
import { AppIdentity } from '../../../settings/settings';
import { DomainMode, getDomainMode } from '../../core/stored-lines';
import { inSteps } from '../../device/within';
import type { SqlAnswer, SqlRequest, SqlResult, SqlValue } from './protocol';

type Ask = SqlRequest extends infer R ? (R extends SqlRequest ? Omit<R, 'id'> : never) : never;

/** The worker's code is asked for again after this time: when the line is gone, and when it has brought nothing. */
const UNREACHABLE_FOR = 5000;
const SILENT_FOR = 30_000;
/** What couldn't be read or written is tried again after this time. */
const TRY_AGAIN_AFTER = 3000;
const FULL = /SQLITE_FULL/;
/**
 * The file itself is at fault, so it is opened anew. SQLite says the same on a full device, where that wouldn't help: there
 * the worker puts SQLITE_FULL before it.
 */
const UNREADABLE = /^(?!.*SQLITE_FULL).*SQLITE_(IOERR|CORRUPT|NOTADB)/;
/** Succeeds whenever there are tables that can be written. */
const SOME_WRITE = 'UPDATE room SET unread = unread';

interface OpenFile {
  file: string;
  opened: Promise<unknown>;
  closed: Subject<void>;
  /** What is to be written, in this order. */
  writes: Subject<Observable<unknown>>;
}

/**
 * The member's database, in a worker of its own. A statement belongs to the database that is open when it is started:
 * when that one has been closed, no result comes back.
 */
@Injectable({ providedIn: 'root' })
export class SqlProvider {
  readonly available = typeof Worker === 'function' && typeof WebAssembly === 'object';

  private worker?: Worker;
  private readonly waiting = new Map<number, { request: SqlRequest; take: (answer: SqlAnswer) => void }>();
  private lastID = 0;
  private open: OpenFile | null = null;
  private readonly broken = new Subject<void>();
  /** While `then` or `leftOut` of a write runs: the writes that it starts. */
  private following: Observable<unknown>[] | null = null;

  /** The open file can't be used any longer. */
  readonly broken$ = this.broken.asObservable();
  /** What comes can't be stored: the device has no room, or nobody knows why. */
  readonly unstored = new Subject<'full' | 'unknown'>();

  /** The open file's name. */
  get file(): string | undefined {
    return this.open?.file;
  }

  /**
   * Opens the member's file, creating it when there is none; however long that takes. What is written meanwhile waits
   * behind the tables.
   */
  initDB(userName: string, tables: Observable<unknown>): Observable<void> {
    return defer(() => {
      const file = fileOf(userName);
      if (this.open?.file !== file) {
        this.close();
        this.open = { file, opened: this.ask({ open: file }), closed: new Subject(), writes: new Subject() };
        this.open.writes.pipe(concatAll(), takeUntil(this.open.closed)).subscribe();
        this.start(tables);
      }
      return from(this.open.opened).pipe(
        takeUntil(this.open.closed),
        map(() => undefined),
      );
    });
  }

  close(): void {
    const { open } = this;
    if (!open) return;
    // Set before the worker is told: a statement that ends just now may start others, and they must not run in the next
    // database.
    this.open = null;
    void this.ask({ close: true });
    open.closed.next();
  }

  execSql(statement: string, parameters: readonly SqlValue[] = []): Observable<SqlResult> {
    return defer(() => {
      const { open } = this;
      if (!open) {
        console.error('No database is open for:', statement);
        return throwError(() => new Error('No database is open.'));
      }
      return from(this.ask({ statement, parameters })).pipe(
        filter(() => this.open === open),
        catchError((error: unknown) => {
          if (this.open === open && UNREADABLE.test(String(error))) this.broken.next();
          // The statement failed because the file was taken away. It is tried again if the database that is open now is the
          // same member's, and dropped otherwise.
          return this.open?.file === open.file ? throwError(() => error) : EMPTY;
        }),
      );
    });
  }

  /** Reads until it succeeds or the database closes: what can't be read for a moment must not pass for empty. */
  read(statement: string, parameters?: readonly SqlValue[]): Observable<SqlResult> {
    return defer(() => {
      const { open } = this;
      const answer = this.execSql(statement, parameters);
      return open ? answer.pipe(retry({ delay: TRY_AGAIN_AFTER }), takeUntil(open.closed)) : answer;
    });
  }

  /**
   * Queues a write, and tells `then` its result. While nothing at all can be written, the queue stands still: so no
   * acknowledgement goes out for a message that isn't stored. If only this one can't be written, it is given up, and
   * `leftOut` is called. When the database is closed, what still waits is dropped.
   * What `then` or `leftOut` starts goes before the rest of the queue: a new room has its row before its next message is
   * counted there.
   */
  start<Result>(write: Observable<Result>, then: (result: Result) => void = () => undefined, leftOut: () => void = () => undefined): void {
    const whole = write.pipe(
      retry({ delay: (error, tries) => this.untilNextTry(error, tries) }),
      map((result) => () => then(result)),
      catchError(() => of(leftOut)),
      concatMap((follow) => {
        const following = (this.following = []);
        follow();
        this.following = null;
        return concat(...following);
      }),
    );
    if (this.following) this.following.push(whole);
    else this.open?.writes.next(whole);
  }

  /**
   * For deletions. They run before the queue, since the writes in it may be waiting for the room that this makes. If one
   * fails, it joins the queue.
   */
  free(write: Observable<unknown>): void {
    write.subscribe({ error: () => this.start(write) });
  }

  /** Does this when everything before it is written. What it starts goes to the end of the queue. */
  afterwards(act: () => void): void {
    this.start(of(null), () => {
      this.following = null;
      act();
    });
  }

  /**
   * Waits for the next try of a failed write. If a trial write succeeds meanwhile, the fault lies in this one, and it is
   * given up.
   */
  private untilNextTry(error: unknown, tries: number): Observable<unknown> {
    const later = timer(TRY_AGAIN_AFTER);
    const full = FULL.test(String(error));
    if (!full && tries === 1) return later;
    const others = full || UNREADABLE.test(String(error)) ? of(false) : this.execSql(SOME_WRITE).pipe(catchError(() => of(false)));
    return others.pipe(
      switchMap((written) => {
        if (written) return throwError(() => error);
        this.unstored.next(full ? 'full' : 'unknown');
        return later;
      }),
    );
  }

  private ask(request: Ask): Promise<SqlResult> {
    this.worker ??= this.createWorker();
    const full = { ...request, id: ++this.lastID } as SqlRequest;
    this.worker.postMessage(full);
    return new Promise((resolve, reject) => {
      const take = (answer: SqlAnswer) => {
        if ('res' in answer) resolve(answer.res);
        else reject(new Error(answer.err));
      };
      this.waiting.set(full.id, { request: full, take });
    });
  }

  private createWorker(patience = SILENT_FOR): Worker {
    // Else a phone that runs full may throw the files away, and no server has these chats any more.
    void navigator.storage?.persist?.().catch(() => undefined);
    const worker = new Worker(new URL('./sql.worker', import.meta.url), { type: 'module' });
    const startAnewIn = (pause: number, next?: number) => timer(pause, inSteps).subscribe(() => this.startAnew(next));
    // A slow line needs longer.
    let missing = startAnewIn(patience, 2 * patience);
    // Answered as soon as its code is there. To open a file may take any time.
    worker.postMessage({ id: 0, close: true } satisfies SqlRequest);
    worker.onmessage = ({ data }: MessageEvent<SqlAnswer>) => {
      missing.unsubscribe();
      this.waiting.get(data.id)?.take(data);
      this.waiting.delete(data.id);
    };
    worker.onerror = (event) => {
      // An error event without a message means that the worker's code couldn't be loaded.
      if (event.message) return;
      missing.unsubscribe();
      missing = startAnewIn(UNREACHABLE_FOR);
    };
    return worker;
  }

  private startAnew(patience?: number): void {
    this.worker?.terminate();
    this.worker = this.createWorker(patience);
    for (const { request } of this.waiting.values()) this.worker.postMessage(request);
  }
}

/**
 * Each member has a file, and another one for the test area, which is another server. The name is encoded, so that no two
 * of them give the same file.
 */
function fileOf(userName: string): string {
  const name = encodeURIComponent(userName).replace(/[*.]/g, (sign) => `%${sign.charCodeAt(0).toString(16)}`);
  return `${name}_${AppIdentity.DB_PREFIX}data_${getDomainMode() === DomainMode.TEST ? 'test1' : 'real1'}.db`;
}
