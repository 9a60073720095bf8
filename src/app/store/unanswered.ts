import { Injectable, inject } from '@angular/core';
import { md5 } from 'js-md5';
import { Observable, defer, filter, finalize, firstValueFrom, from, of, switchMap, takeUntil, tap } from 'rxjs';
import { ApiResponse, wasAnswered } from '../core/api-response';
import { HTTP_TIMEOUT } from '../core/constants';
import { TokenProvider } from '../core/token.provider';
import { back } from '../core/wakes';
import { memory } from '../device/memory';
import { within } from '../device/within';

/** What was sent and has no answer yet. The device knows it again, but nobody reads there who has paid whom. */
interface Entry {
  /** Its own name in the memory: another window, or a device that has forgotten some, takes none away. So is called its lock. */
  id: string;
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

/** Before the name of what was answered while nobody looked: as long as its window stands, it isn't lost. */
const UNREAD = 'unread ';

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
    { name, called, what }: { name: string; called?: string; what?: string },
    ended: Observable<unknown>,
    sure: () => Observable<boolean>,
    send: (watched: Watched<A>) => Observable<T>,
  ): Observable<T> {
    return defer(() => {
      const since = Date.now();
      const entry: Entry = { id: `${this.idOf(name, called)}${since} ${Math.random()}`, what, since };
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
      let release = hold(entry.id);
      const written = memory.set(entry.id, entry);
      return (globalThis.indexedDB ? from(written.then(heldLocks)) : of([])).pipe(
        switchMap((locks) => {
          const isSettled = ({ id, since, seen }: Entry) =>
            seen || locks.includes(UNREAD + id) || (locks.includes(id) && entry.since - since < LONGEST);
          lost = this.entries(name, called).filter((each) => each.id !== entry.id && (each.what === what || !isSettled(each)));
          if (!lost.length) return of(true);
          // Whoever is asked looks into other windows first, and those wait for what is just being sent.
          release();
          return sure().pipe(tap((agreed) => agreed && (release = hold(entry.id))));
        }),
        takeUntil(ended),
        filter((agreed) => agreed),
        switchMap(() => send(watched)),
        finalize(() => {
          // Where another window has sent the same meanwhile, that one has settled it.
          if (!over.length) return void memory.set(entry.id, entry).then(release);
          if (!document.hidden) return void settle().then(release);
          // Nobody has read the answer yet, and a phone may end the app before the member is back.
          release();
          const read = hold(UNREAD + entry.id);
          void firstValueFrom(back).then(settle).then(read);
        }),
      );
    });
  }

  /** When no window is sending it any more. */
  async elsewhere(name: string): Promise<void> {
    const own = this.idOf(name);
    const isOnItsWay = (id: string) => id.startsWith(own) && Date.now() - parseInt(id.slice(own.length)) < LONGEST;
    const sent = (await heldLocks()).filter(isOnItsWay);
    await within(LONGEST, Promise.all(sent.map((id) => navigator.locks.request(id, () => undefined)))).catch(() => undefined);
  }

  private entries(name: string, called?: string): Entry[] {
    return memory
      .names(this.idOf(name, called))
      .map((id) => memory.get<Entry>(id)!)
      .filter(({ since }) => Date.now() - since < A_MONTH);
  }

  /** How each begins. */
  private readonly idOf = (name: string, called = '') => `unanswered ${md5(`${this.token.getMember()} ${name} ${called}`)} `;
}

/** The names of all locks that windows of this browser hold. One that keeps nothing refuses to tell. */
export const heldLocks = async (): Promise<string[]> =>
  ((await navigator.locks?.query().catch(() => null))?.held ?? []).map(({ name }) => name!);

/** Gives what lets go. */
function hold(name: string): () => void {
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  navigator.locks?.request(name, { mode: 'shared' }, () => released).catch(() => undefined);
  return release;
}
