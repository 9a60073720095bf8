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
  /** Its own name in the memory: another window, or a device that has forgotten some, takes none away. */
  id: string;
  /** Whose it is, and its name. */
  called: string;
  /** What exactly, where one name stands for much. */
  what?: string;
  since: number;
  /** The member has looked for it, and sent something else since. */
  seen?: true;
}

/** Nobody looks through older records to see whether it has happened. */
const A_MONTH = 30 * 24 * 60 * 60 * 1000;

/** No request is on its way for longer: whoever still holds its lock then is a window that sleeps, and hears no answer. */
const LONGEST = 2 * HTTP_TIMEOUT;

/** Whoever has tapped waits no longer for the disk. */
const PATIENCE = 1000;

const KEY = 'unanswered ';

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
      const entry: Entry = { id: `${KEY}${since} ${Math.random()}`, called: md5(this.nameOf(name)), what, since };
      let lost: Entry[] = [];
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
        Promise.all(over.map((each) => memory.set(each.id, each.what === what ? null : memory.get(each.id) && { ...each, seen: true })));
      const written = memory.set(entry.id, entry);
      let release = () => {};
      return (globalThis.indexedDB ? from(within(PATIENCE, written)).pipe(catchError(() => of(null))) : of(null)).pipe(
        switchMap(() => {
          lost = this.entries().filter(
            ({ id, called, what, seen }) => id !== entry.id && called === entry.called && (what === entry.what || !seen),
          );
          return lost.length ? sure() : of(true);
        }),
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
    await within(LONGEST, Promise.resolve(navigator.locks?.request(this.nameOf(name), () => undefined))).catch(() => undefined);
  }

  /** Gives what lets go. */
  private hold(name: string): () => void {
    let release = () => {};
    const released = new Promise<void>((resolve) => (release = resolve));
    navigator.locks?.request(this.nameOf(name), { mode: 'shared' }, () => released).catch(() => undefined);
    return release;
  }

  private entries(): Entry[] {
    return memory
      .names(KEY)
      .map((id) => memory.get<Entry>(id)!)
      .filter(({ since }) => Date.now() - since < A_MONTH);
  }

  private readonly nameOf = (name: string) => `${this.token.getMember()} ${name}`;
}
