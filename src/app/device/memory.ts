import { promisifyRequest } from 'idb-keyval';
import { database } from './database';
import { within } from './within';

/** When each name was last written, or removed (below 0). Here each time stands by itself: two windows may write at once. */
type Times = Record<string, number>;
const TIMES = 'kept-at';
const AT = `${TIMES} `;

/** So long, local storage may still hold what has been removed. */
const AN_HOUR = 60 * 60 * 1000;

/** There while the database says nothing. */
const SILENT = 'silent-database';

/** Before the name of what is kept encrypted, as a login. */
export const SEALED = 'sealed ';

/**
 * After a crash, a phone's database may say nothing for so long, or at all. Then the app starts without. Whoever has waited in
 * vain before, and has no login here, sees the first page sooner.
 */
export const atStart = () => (attempt(() => localStorage.getItem(SILENT)) && !memory.get(`${SEALED}token`) ? 500 : 3000);

/** What the browser refuses to keep, or has no room for: it holds until the next reload. */
export const held = new Map<string, unknown>();

/**
 * Small things that outlive the app's run, at hand at once, also in other windows. They stand in local storage and in a
 * database, and the newer counts: browsers write local storage up to a minute late, phones short of room clear it, and a
 * database may be busy or late.
 */
export const memory = {
  get: <T>(name: string): T | null => read(name) as T | null,

  /** Null removes it. Tells when the database has it, too, or can't have it for now. */
  set(name: string, value: unknown): Promise<void> {
    keepHere(name, value ?? null, Math.max(Date.now(), ageHere(name) + 1));
    return memory.refresh();
  },

  names: (beginning: string): string[] =>
    [...held.keys(), ...(attempt(() => Object.keys(localStorage)) ?? [])].filter((name) => name.startsWith(beginning)),

  /** Whether what it doesn't have isn't kept: a phone may have cleared its local storage, while the database says nothing. */
  isWhole: (): boolean => isRead || memory.names(AT).length > 0,

  /** Has both places hold the newer. Who waits for it doesn't wait for a database that says nothing. */
  async refresh(patience?: number): Promise<void> {
    coming ??= last = last.then(compare).catch(() => {
      coming = undefined;
      return false;
    });
    isRead = (await soon(coming, patience)) ?? false;
  },
};

let isRead = false;
let last = Promise.resolve(false);
/** The comparison that hasn't begun yet serves all who ask. */
let coming: Promise<boolean> | undefined;

async function compare(): Promise<boolean> {
  await database('readwrite', async (kept) => {
    coming = undefined;
    const theirs = (await promisifyRequest<Times | undefined>(kept.get(TIMES))) ?? {};
    for (const name of newer(theirs, timesHere())) {
      const value = await promisifyRequest(kept.get(name));
      // It may have been written meanwhile.
      if (age(theirs, name) > ageHere(name)) keepHere(name, value ?? null, age(theirs, name));
    }
    const ours = timesHere();
    const missing = newer(ours, theirs);
    for (const name of missing) {
      const value = read(name);
      if (value === null) kept.delete(name);
      else kept.put(value, name);
      theirs[name] = ours[name];
    }
    if (missing.length) kept.put(Object.fromEntries(Object.entries(theirs).filter(lasts)), TIMES);
    await promisifyRequest(kept.transaction);
    for (const [name, time] of Object.entries(timesHere())) if (!lasts([name, time])) forget(AT + name);
  });
  return true;
}

const age = (times: Times, name: string) => Math.abs(times[name] ?? 0);
const newer = (one: Times, other: Times) => Object.keys(one).filter((name) => age(one, name) > age(other, name));
/** That a login has ended lasts for good: the next one has the same name, and phones set their clocks. */
const lasts = ([name, time]: [string, number]) => time > 0 || name.startsWith(SEALED) || -time > Date.now() - AN_HOUR;

const ageHere = (name: string) => Math.abs((read(AT + name) as number | null) ?? 0);
const timesHere = (): Times => Object.fromEntries(memory.names(AT).map((name) => [name.slice(AT.length), read(name) as number]));

function read(name: string): unknown {
  return held.has(name) ? held.get(name) : decoded(attempt(() => localStorage.getItem(name)));
}

/** Both or none: beside its time, an older value or a missing one would count as the newest. */
function keepHere(name: string, value: unknown, time: number): void {
  const both = Object.entries({ [name]: value, [AT + name]: value === null ? -time : time });
  both.forEach(([key]) => held.delete(key));
  try {
    for (const [key, part] of both) {
      if (part === null) localStorage.removeItem(key);
      else localStorage.setItem(key, encoded(part));
    }
  } catch (error) {
    both.forEach(([key]) => forget(key));
    for (const [key, part] of both) if (part !== null) held.set(key, part);
    console.warn(`Kept until the next reload only: ${name}.`, error);
  }
}

function forget(key: string): void {
  held.delete(key);
  attempt(() => localStorage.removeItem(key));
}

/** Texts stand there as they are, unless they would be taken for something else. */
const encoded = (value: unknown) => (typeof value === 'string' && decoded(value) === value ? value : JSON.stringify(value));

/** In lists, as null is a value, too. */
const decoded = (text: string | null): unknown => (attempt(() => [JSON.parse(text!)]) ?? [text])[0];

let isSilent = false;

/** Null for what fails, or comes too late. Once the database has said nothing, nobody waits for it again until it does. */
export function soon<T>(answer: Promise<T>, patience = 1000): Promise<T | null> {
  const heard = answer
    .catch(() => null)
    .finally(() => {
      isSilent = false;
      forget(SILENT);
    });
  return within(isSilent ? 0 : patience, heard).catch(() => {
    isSilent = true;
    attempt(() => localStorage.setItem(SILENT, 'yes'));
    return null;
  });
}

/** Some browsers throw when a storage is touched. */
export function attempt<T>(act: () => T): T | null {
  try {
    return act();
  } catch {
    return null;
  }
}
