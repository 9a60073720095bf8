import { get, getMany, promisifyRequest, set } from 'idb-keyval';
import { DATABASE_TIMEOUT, database } from './database';
import { formerTimes } from './former-places';
import { within } from './within';

/** Beside what is kept, in both places: when each name was last written, or removed (below 0). */
type Times = Record<string, number>;
const TIMES = 'kept-at';
const TAKEN_OVER = 'former-places';

/** So long, local storage may still hold what has been removed. */
const AN_HOUR = 60 * 60 * 1000;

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
    const kept = value ?? null;
    const at = Math.max(Date.now(), age(timesHere(), name) + 1);
    const time = kept === null ? -at : at;
    keepHere(name, kept, time);
    // What the database has told by then may be newer.
    const written = (comparing ?? Promise.resolve()).catch(() => undefined).then(() => toDatabase([[name, kept, time]]));
    return within(DATABASE_TIMEOUT, written).catch(() => undefined);
  },

  names: (beginning: string): string[] =>
    [...held.keys(), ...(attempt(() => Object.keys(localStorage)) ?? [])].filter((name) => name.startsWith(beginning)),

  /** Has both places hold the newer. Who waits for it doesn't wait for a database that says nothing. */
  refresh: (): Promise<void> =>
    within(DATABASE_TIMEOUT, (comparing ??= compare().finally(() => (comparing = undefined)))).catch(() => undefined),
};

let comparing: Promise<void> | undefined;

async function compare(): Promise<void> {
  let theirs = (await get<Times>(TIMES, database)) ?? {};
  if (!theirs[TAKEN_OVER]) {
    theirs = { ...theirs, ...(await formerTimes(read)), [TAKEN_OVER]: 1 };
    await set(TIMES, theirs, database);
  }
  const names = newer(theirs, timesHere());
  const values = await getMany(names, database);
  for (const [index, name] of names.entries()) {
    // It may have been written meanwhile.
    if (age(theirs, name) > age(timesHere(), name)) keepHere(name, values[index] ?? null, theirs[name]);
  }
  // What former versions kept here alone has no time.
  const ours: Times = { ...Object.fromEntries(memory.names('').map((name) => [name, 1])), ...timesHere(), [TIMES]: 0 };
  const missing = newer(ours, theirs);
  if (missing.length) await toDatabase(missing.map((name) => [name, read(name), ours[name]]));
}

const age = (times: Times, name: string) => Math.abs(times[name] ?? 0);
const newer = (one: Times, other: Times) => Object.keys(one).filter((name) => age(one, name) > age(other, name));
const lasting = (times: Times): Times =>
  Object.fromEntries(Object.entries(times).filter(([, time]) => time > 0 || -time > Date.now() - AN_HOUR));

const timesHere = () => (read(TIMES) ?? {}) as Times;

function keepHere(name: string, value: unknown, time: number): void {
  write(name, value);
  write(TIMES, lasting({ ...timesHere(), [name]: time }));
}

const toDatabase = (changes: [name: string, value: unknown, time: number][]): Promise<void> =>
  database('readwrite', async (kept) => {
    const times = (await promisifyRequest<Times | undefined>(kept.get(TIMES))) ?? {};
    for (const [name, value, time] of changes) {
      // Another window was quicker.
      if (age(times, name) > Math.abs(time)) continue;
      if (value === null) kept.delete(name);
      else kept.put(value, name);
      times[name] = time;
    }
    kept.put(lasting(times), TIMES);
    return promisifyRequest(kept.transaction);
  });

function read(name: string): unknown {
  return held.has(name) ? held.get(name) : decoded(attempt(() => localStorage.getItem(name)));
}

function write(name: string, value: unknown): void {
  held.delete(name);
  try {
    if (value === null) localStorage.removeItem(name);
    else localStorage.setItem(name, encoded(value));
  } catch (error) {
    // Nothing older may stay in its place.
    attempt(() => localStorage.removeItem(name));
    if (value === null) return;
    held.set(name, value);
    console.warn(`Kept until the next reload only: ${name}.`, error);
  }
}

/** Texts stand there as they are, unless they would be taken for something else. */
const encoded = (value: unknown) => (typeof value === 'string' && decoded(value) === value ? value : JSON.stringify(value));

function decoded(text: string | null): unknown {
  try {
    return JSON.parse(text!);
  } catch {
    return text;
  }
}

function attempt<T>(act: () => T): T | null {
  try {
    return act();
  } catch {
    return null;
  }
}
