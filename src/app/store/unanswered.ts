import { Injectable, inject } from '@angular/core';
import { md5 } from 'js-md5';
import { Observable, catchError, defer, filter, finalize, firstValueFrom, from, of, switchMap, takeUntil, tap } from 'rxjs';
import { ApiResponse, wasAnswered } from '../core/api-response';
import { HTTP_TIMEOUT } from '../core/constants';
import { TokenProvider } from '../core/token.provider';
import { back } from '../core/wakes';
import { memory } from '../device/memory';
import { within } from '../device/within';

/** What was sent and has no answer yet. The device knows it again, but nobody reads there who has paid whom. */
interface Entry {
  id: string;
  /** Whose it is, and its name. */
  called: string;
  /** What exactly, where one name stands for much. */
  what?: string;
  since: number;
  /** The member has looked for it, and sent something else since. */
  seen?: true;
}

/** As former versions kept it; the oldest had names alone, of whoever had logged in last. */
type Former = string | (Omit<Entry, 'called'> & { member: string; name: string });

/** Nobody looks through older records to see whether it has happened. */
const A_MONTH = 30 * 24 * 60 * 60 * 1000;

/** No request is on its way for longer: whoever still holds its lock then is a window that sleeps, and hears no answer. */
const LONGEST = 2 * HTTP_TIMEOUT;

/** Whoever has tapped waits no longer for the disk. */
const PATIENCE = 1000;

const KEY = 'unanswered';

/** Who logged in last, whose cart and odds the device keeps. */
export const MEMBER_KEY = 'betting-member';

/** The name of all bets, whichever button places them. */
export const BETS = 'bet';

/** Watches for the answer to what is sent. */
export type Watched<T> = (answers: Observable<ApiResponse<T>>) => Observable<ApiResponse<T>>;

/**
 * What must happen once is remembered from before it leaves until its own answer, however the app ends: whoever starts it
 * anew, has another window open or logs in again would send it again unasked.
 */
@Injectable({ providedIn: 'root' })
export class Unanswered {
  private readonly token = inject(TokenProvider);

  /**
   * Sends something once: as long as nobody knows what became of it, the same again only when the member is `sure`. `send`
   * begins when it stands on the disk, and gets what watches for the answer. Until then, `ended` ends it.
   */
  once<T, A>(
    { name, what }: { name: string; what?: string },
    ended: Observable<unknown>,
    sure: () => Observable<boolean>,
    send: (watched: Watched<A>) => Observable<T>,
  ): Observable<T> {
    return defer(() => {
      const since = Date.now();
      const entry: Entry = { id: `${since} ${Math.random()}`, called: md5(this.nameOf(name)), what, since };
      const lost = this.entries().filter(({ called, what, seen }) => called === entry.called && (what === entry.what || !seen));
      let over = [entry];
      const watched: Watched<A> = (answers) => {
        over = [];
        return answers.pipe(
          tap({
            // The member has looked before sending again, so a success settles what was lost. A refusal tells nothing of it.
            next: ({ success }) => (over = success ? [entry, ...lost] : [entry]),
            complete: () => over.length || (over = [entry]),
            error: (error) => wasAnswered(error) && (over = [entry]),
          }),
        );
      };
      const settle = () =>
        memory.set(
          KEY,
          this.entries().flatMap((each): Entry[] => {
            if (!over.some(({ id }) => id === each.id)) return [each];
            return each.what === what ? [] : [{ ...each, seen: true }];
          }),
        );
      const written = memory.set(KEY, [...this.entries(), entry]);
      let release = () => {};
      return (globalThis.indexedDB ? from(within(PATIENCE, written)).pipe(catchError(() => of(null))) : of(null)).pipe(
        switchMap(() => (lost.length ? sure() : of(true))),
        takeUntil(ended),
        filter((agreed) => agreed),
        switchMap(() => {
          release = this.hold(name);
          return send(watched);
        }),
        finalize(() => {
          if (!document.hidden) return void settle().then(release);
          // Nobody has read the answer yet, and a phone may end the app before the member is back.
          release();
          void firstValueFrom(back).then(settle);
        }),
      );
    });
  }

  /** When no window is sending it any more. */
  async elsewhere(name: string): Promise<void> {
    const waiting = new AbortController();
    setTimeout(() => waiting.abort(), LONGEST);
    await navigator.locks?.request(this.nameOf(name), { signal: waiting.signal }, () => undefined).catch(() => undefined);
  }

  /** Gives what lets go. */
  private hold(name: string): () => void {
    let release = () => {};
    const released = new Promise<void>((resolve) => (release = resolve));
    navigator.locks?.request(this.nameOf(name), { mode: 'shared' }, () => released).catch(() => undefined);
    return release;
  }

  private entries(): Entry[] {
    const known = (memory.get<(Entry | Former)[]>(KEY) ?? []).map((entry): Entry => {
      if (typeof entry === 'string') {
        return { id: entry, called: md5(this.nameOf(entry, memory.get<string>(MEMBER_KEY))), since: Date.now() };
      }
      if ('called' in entry) return entry;
      const { member, name, ...same } = entry;
      return { ...same, called: md5(`${member} ${name}`) };
    });
    return known.filter(({ since }) => Date.now() - since < A_MONTH);
  }

  private readonly nameOf = (name: string, member?: string | null) => `${this.token.getMember(member)} ${name}`;
}
