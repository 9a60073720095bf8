import { Injectable, inject } from '@angular/core';
import { UseStore, promisifyRequest } from 'idb-keyval';
import { Observable, catchError, defer, filter, finalize, firstValueFrom, from, map, of, switchMap, takeUntil, tap } from 'rxjs';
import { ApiResponse, wasAnswered } from '../core/api-response';
import { HTTP_TIMEOUT } from '../core/constants';
import { storeJson, storedJson } from '../core/stored-json';
import { TokenProvider } from '../core/token.provider';
import { back } from '../core/wakes';
import { localTexts } from '../device/local-texts';
import { DATABASE_TIMEOUT } from '../device/database';
import { within } from '../device/within';

/** What was sent and has no answer yet: whose it is, what, and since when. */
interface Entry {
  id: string;
  member: string;
  name: string;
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

/** Where there is no database. */
const KEY = 'unanswered';
const kept = () => storedJson<Entry[]>(KEY) ?? [];

/** Who logged in last, whose cart and odds the device keeps. Former versions kept names alone here, and meant that member. */
export const MEMBER_KEY = 'betting-member';

/** The name of all bets, whichever button places them. */
export const BETS = 'bet';

/** Watches for the answer to what is sent. */
export type Watched<T> = (answers: Observable<ApiResponse<T>>) => Observable<ApiResponse<T>>;

/**
 * What must happen once is remembered from before it leaves until its own answer, however the app ends: whoever starts it
 * anew, has another window open or logs in again would send it again unasked. It stands in a database, since browsers
 * write local storage up to a minute late.
 */
@Injectable({ providedIn: 'root' })
export class Unanswered {
  private readonly token = inject(TokenProvider);
  private silent = !globalThis.indexedDB;
  private readonly opened = this.silent ? null : openDatabase();
  private readonly store: UseStore = async (mode, act) =>
    act((await this.opened!).transaction(STORE, mode, { durability: 'strict' }).objectStore(STORE));
  /** What this window sends, with what ends its lock. By the locks windows know what another one is just sending. */
  private readonly own = new Map<string, () => void>();

  constructor() {
    // Found out before anybody waits for it.
    if (this.opened) within(DATABASE_TIMEOUT, this.opened).catch(() => (this.silent = true));
    const former = storedJson<(Entry | string)[]>(KEY) ?? [];
    if (!former.some((entry) => typeof entry === 'string')) return;
    const member = this.token.getMember(localTexts.get(MEMBER_KEY));
    const entryOf = (name: string) => ({ id: name, member, name, since: Date.now() });
    storeJson(
      KEY,
      former.map((entry) => (typeof entry === 'string' ? entryOf(entry) : entry)),
    );
  }

  /**
   * Sends something once: after an answer that got lost, the same again only when the member is `sure`. `send` begins when
   * it stands on the disk, and gets what watches for the answer. Until then, `ended` ends it.
   */
  once<T, A>(
    { name, what }: Pick<Entry, 'name' | 'what'>,
    ended: Observable<unknown>,
    sure: () => Observable<boolean>,
    send: (watched: Watched<A>) => Observable<T>,
  ): Observable<T> {
    return defer(() => {
      const since = Date.now();
      const entry: Entry = { id: `${this.idOf(name)}${since} ${Math.random()}`, member: this.token.getMember(), name, what, since };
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
      return this.begin(entry).pipe(
        tap((before) => (lost = before)),
        switchMap(() => {
          if (!lost.length) return of(true);
          // Whoever is asked looks into other windows first, and those wait for what is just being sent.
          this.own.get(entry.id)?.();
          return sure().pipe(tap((agreed) => agreed && void this.lock(entry.id)));
        }),
        takeUntil(ended),
        filter((agreed) => agreed),
        switchMap(() => send(watched)),
        finalize(() => {
          const release = this.own.get(entry.id);
          const settle = () =>
            this.settle(
              over.filter((each) => each.what === what),
              over.filter((each) => each.what !== what),
            );
          // Other windows look at the disk as soon as it is free.
          if (!document.hidden) return void settle().then(release);
          // Nobody has read the answer yet, and a phone may end the app before the member is back.
          release?.();
          void firstValueFrom(back).then(settle);
        }),
      );
    });
  }

  /** When no other window is sending it any more. */
  async elsewhere(name: string): Promise<void> {
    const beginning = this.idOf(name);
    const others = (await locked()).filter((id) => id.startsWith(beginning) && !this.own.has(id));
    const free = Promise.all(others.map((id) => navigator.locks.request(id, { mode: 'shared' }, () => undefined)));
    await within(LONGEST, free).catch(() => undefined);
  }

  private readonly idOf = (name: string) => `${this.token.getMember()} ${name} `;

  /** Gives what got lost of the same before. */
  private begin(entry: Entry): Observable<Entry[]> {
    const isSame = ({ id, member, name, what, since, seen }: Entry) =>
      id !== entry.id && member === entry.member && name === entry.name && (what === entry.what || !seen) && entry.since - since < A_MONTH;
    const beside = () => {
      this.silent = true;
      storeJson(KEY, [...kept(), entry]);
      return of([]);
    };
    const writing = this.opened && this.toDisk(entry);
    writing?.then(
      () => (this.silent = false),
      () => undefined,
    );
    const stored: Observable<Entry[]> = this.silent ? beside() : from(within(PATIENCE, writing!)).pipe(catchError(beside));
    return stored.pipe(map((entries) => [...entries, ...kept()].filter(isSame)));
  }

  private async toDisk(entry: Entry): Promise<Entry[]> {
    await this.lock(entry.id);
    const entries = await this.store('readwrite', async (stored) => {
      stored.put(entry, entry.id);
      const all = promisifyRequest<Entry[]>(stored.getAll());
      await promisifyRequest(stored.transaction);
      return all;
    });
    const sending = await locked();
    const isSent = ({ id, since }: Entry) => sending.includes(id) && entry.since - since < LONGEST;
    return entries.filter((each) => this.own.has(each.id) || !isSent(each));
  }

  private lock(id: string): Promise<void> {
    return new Promise((granted) => {
      // It may be released before it is granted.
      const released = new Promise<void>((release) => this.own.set(id, release));
      const held = navigator.locks?.request(id, () => {
        granted();
        return released;
      });
      if (held) held.catch(granted);
      else granted();
    });
  }

  private async settle(over: Entry[], seen: Entry[]): Promise<void> {
    const marked = seen.map((entry): Entry => ({ ...entry, seen: true }));
    over.forEach(({ id }) => this.own.delete(id));
    if (kept().length) {
      const known = new Map([...kept(), ...marked].map((entry) => [entry.id, entry]));
      over.forEach(({ id }) => known.delete(id));
      storeJson(KEY, [...known.values()]);
    }
    if (!this.opened) return;
    const written = this.store('readwrite', (stored) => {
      over.forEach(({ id }) => stored.delete(id));
      marked.forEach((entry) => stored.put(entry, entry.id));
      return promisifyRequest(stored.transaction);
    });
    await within(PATIENCE, written).catch(() => undefined);
  }
}

/** The names of all locks that windows of this browser hold. */
export const locked = async (): Promise<string[]> => ((await navigator.locks?.query())?.held ?? []).map(({ name }) => name!);

const STORE = 'entries';

async function openDatabase(): Promise<IDBDatabase> {
  const opening = indexedDB.open('unanswered');
  opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
  return promisifyRequest(opening);
}
