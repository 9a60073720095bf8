/*
 * Puts memory, and the logins that browserSecrets keeps, through what phones do to storage: late
 * writes, cleared or full local storage, clocks that jump, databases that are busy, closed or
 * silent. A test writes, then swaps local storage by setLocal or disturbs the database through the
 * handle from useDatabase, and reads again. What comes back shows which of the two places counted
 * as newer.
 */
import { IDBDatabase as Connection, IDBObjectStore as Store } from 'fake-indexeddb';
import { get, promisifyRequest } from 'idb-keyval';
import { AppStorage } from './app-storage';
import { browserSecrets } from './browser-secrets';
import { database } from './database';
import { readDevice } from './device';
import { held, memory } from './memory';
import { useDatabase } from './testing/use-database';

const databases = useDatabase();

/** What browsers write late, or a phone short of room clears. */
function setLocal(texts: Record<string, string>): void {
  localStorage.clear();
  // read looks in held first, so a value left there would hide what local storage says.
  held.clear();
  Object.assign(localStorage, texts);
}

// Text stays bare unless decoding would change it: 0123 is no valid JSON and is kept as it is,
// while 123 would come back as a number and is stored with quotes.
it.each<[what: string, value: unknown]>([
  ['text', 'https://line'],
  ['text that looks like a number', '0123'],
  ['text that is one', '123'],
  ['switch', false],
  ['list', [{ id: 1 }]],
])('a %s comes back as it was, from either place', async (_, value) => {
  await memory.set('thing', value);
  expect([memory.get('thing'), await get('thing', database)]).toEqual([value, value]);
  setLocal({});
  await memory.refresh();
  expect(memory.get('thing')).toEqual(value);
});

it('of two places the newer counts, also when something was removed, or the clock was set back', async () => {
  // Only Date is faked: the timers behind soon must go on running.
  vi.useFakeTimers({ toFake: ['Date'] });
  await memory.set('cart', 'old');
  const late = { ...localStorage };
  vi.setSystemTime(Date.now() - 3_600_000);
  // With the old cart kept at T, the clock says T minus an hour, but set takes T + 1 as the
  // larger. So the database beats the T in the late copy.
  await memory.set('cart', 'new');
  setLocal(late);
  await memory.refresh();
  expect(memory.get('cart')).toBe('new');
  // A removal is kept as a time below 0, here -(T + 2). Times are compared without their sign, so
  // it still beats T.
  await memory.set('cart', null);
  setLocal(late);
  await memory.refresh();
  expect(memory.get('cart')).toBeNull();
  vi.useRealTimers();
});

describe('a login that has ended, on a phone whose clock is put right by a day', () => {
  const turn = (hours: number) => vi.setSystemTime(Date.now() + hours * 3_600_000);
  beforeEach(() => vi.useFakeTimers({ toFake: ['Date'] }));
  afterEach(() => vi.useRealTimers());

  it('doesn’t come back with a local storage that was written late', async () => {
    await memory.set('sealed token', 'former');
    const late = { ...localStorage };
    await memory.set('sealed token', null);
    turn(24);
    // compare rewrites its table of times, without removals older than an hour, only when it has
    // something to put. This write makes it do so, and the login's removal must stay because of
    // its SEALED name.
    await memory.set('line', 'a');
    setLocal(late);
    await memory.refresh();
    expect(memory.get('sealed token')).toBeNull();
  });

  it('doesn’t end the next one', async () => {
    await memory.set('sealed token', 'former');
    await memory.set('sealed token', null);
    turn(2);
    await memory.refresh();
    turn(-24);
    // The removal stands at T + 1, the clock at T minus 22 hours. As the mark is still in local
    // storage, set picks T + 2; the clock's time would lose to the removal in the database.
    await memory.set('sealed token', 'new');
    expect(memory.get('sealed token')).toBe('new');
  });
});

it('two windows that write at once keep both', async () => {
  await memory.set('cart', 'old');
  const before: Record<string, string> = { ...localStorage };
  /** What a window writes that hasn't heard of the other yet. */
  const written = (name: string) => {
    setLocal(before);
    void memory.set(name, 'new');
    return Object.entries({ ...localStorage }).filter(([key, text]) => before[key] !== text);
  };
  // Each name has its time under a key of its own, so neither window's entries overwrite the
  // other's.
  setLocal({ ...before, ...Object.fromEntries([...written('cart'), ...written('line')]) });
  await memory.refresh();
  setLocal({});
  await memory.refresh();
  expect([memory.get('cart'), memory.get('line')]).toEqual(['new', 'new']);
});

it('what a database was too busy for reaches it later', async () => {
  databases.refuse(true);
  await memory.set('line', 'a');
  expect(memory.get('line')).toBe('a');
  databases.refuse(false);
  await memory.refresh();
  expect(await get('line', database)).toBe('a');
});

it('a request that the database never answers holds up none that come after it', async () => {
  const { get: answered } = Store.prototype;
  const ask = vi.spyOn(Store.prototype, 'get').mockImplementationOnce(() => ({}) as never);
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  void memory.set('line', 'a');
  await vi.waitFor(() => expect(ask).toHaveBeenCalled());
  // The first comparison has begun by now, so this write queues a new one behind it instead of
  // joining it.
  void memory.set('cart', 'b');
  ask.mockImplementation(answered);
  await vi.waitFor(async () => {
    vi.advanceTimersByTime(1000);
    expect(await get('cart', database)).toBe('b');
  });
  vi.useRealTimers();
});

it('what nobody has kept is absent, also when the database refuses', async () => {
  databases.refuse(true);
  expect(await new AppStorage().get('unit')).toBeNull();
});

it.each([
  ['nothing', 0],
  ['its time alone', 20],
])('where local storage has room for %s, the database has it', async (_, room) => {
  vi.spyOn(console, 'warn').mockReturnValue();
  await memory.set('cart', 'old');
  const { setItem } = Storage.prototype;
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(function (this: Storage, name, text) {
    if (text.length > room) throw new DOMException('No room.', 'QuotaExceededError');
    setItem.call(this, name, text);
  });
  // These 36 characters fit neither room, while a time of 13 digits fits into 20. A time without
  // its value would pass for the newest, and the database would lose the cart.
  const value = 'new '.repeat(9);
  await memory.set('cart', value);
  expect(memory.get('cart')).toBe(value);
  full.mockRestore();
  setLocal({ ...localStorage });
  await memory.refresh();
  expect(memory.get('cart')).toBe(value);
});

it('what changes at each step, as a slider, is written once', async () => {
  await memory.set('mode', 0);
  const writes = vi.spyOn(Connection.prototype, 'transaction');
  // The loop never yields, so all 79 values are set before the comparison that the first one asked
  // for begins.
  for (let mode = 1; mode < 80; mode++) void memory.set('mode', mode);
  await memory.refresh();
  // Counted before the get below, which opens a transaction itself.
  const written = writes.mock.calls.length;
  expect([written, await get('mode', database)]).toEqual([1, 79]);
});

it('a connection that was closed is opened anew', async () => {
  await memory.set('line', 'a');
  // A connection closed by such a call fires no close event; the next transaction on it just
  // throws.
  databases.close();
  await memory.set('line', 'b');
  expect(await get('line', database)).toBe('b');
});

/** Another app does it to the disk. */
function keepBusy(): void {
  const until = Date.now() + 1500;
  void database('readwrite', async (kept) => {
    // A transaction stays open while requests follow one another, and others that write to the
    // same store queue behind it. Its 1500 ms outlast soon's usual 1000, but not the 3000 of
    // atStart.
    while (Date.now() < until) await promisifyRequest(kept.get(''));
  });
}

type Texts = Record<string, string>;
const late = (before: Texts) => before;

// left gets local storage as it was before and after the login, and returns what the start finds.
// Despite the silent mark in the third row, atStart allows 3000, as the login is there too.
it.each<[what: string, holds: string, left: (before: Texts, now: Texts) => Texts, phone?: object]>([
  ['web build', 'has not got yet', late],
  ['web build', 'has lost', () => ({})],
  ['web build', 'holds since a start without a database', (_, now) => ({ ...now, 'silent-database': 'yes' })],
  ['installed app', 'has not got yet', late, { secrets: { readAll: async () => ({ token: 't0ken' }) } }],
])('the %s starts with what local storage %s, though the database is busy', async (_, __, left, phone) => {
  await memory.set('line', 'a');
  const before = { ...localStorage };
  await browserSecrets().write('token', 't0ken');
  await memory.set('auto-login', false);
  setLocal(left(before, { ...localStorage }));
  keepBusy();
  vi.stubGlobal('phone', phone);
  const { credentials } = await readDevice();
  expect([credentials.entries, memory.get('auto-login')]).toEqual([{ token: 't0ken' }, false]);
});

it('whoever logs in for the first time while the database is busy stays so', async () => {
  const { store } = (await readDevice()).credentials;
  await new Promise((typed) => setTimeout(typed, 100));
  keepBusy();
  await store.write('token', 't0ken');
  expect(await store.readAll()).toEqual({ token: 't0ken' });
});

it('whoever logs in when nothing can be sealed is not taken for the former member at the next start', async () => {
  await browserSecrets().write('token', 'former');
  databases.refuse(true);
  await browserSecrets().write('token', 'new');
  databases.refuse(false);
  expect(await browserSecrets().readAll()).toEqual({});
});

it('two windows that make a key at once both keep their login', async () => {
  await Promise.all(['token', 'password'].map((name) => browserSecrets().write(name, 'kept')));
  expect(await browserSecrets().readAll()).toEqual({ token: 'kept', password: 'kept' });
});

it('whoever has logged out hardly waits for a database that has said nothing before', async () => {
  // It outlasts a logout.
  await browserSecrets().write('username', 'anan');
  databases.silence();
  // With this mark and no token, atStart gives 500 instead of 3000, which keeps the start below
  // 1500.
  localStorage.setItem('silent-database', 'yes');
  const since = performance.now();
  await readDevice();
  expect(performance.now() - since).toBeLessThan(1500);
});

it('nobody waits twice for a database that says nothing, nor at the next start', async () => {
  const timed = async (act: Promise<unknown>) => {
    const since = performance.now();
    await act;
    return performance.now() - since;
  };
  databases.silence();
  // soon waits its 1000 ms once and sets isSilent, so the next write waits 0. For a start without
  // a login, atStart then gives 500.
  expect(await timed(memory.set('line', 'a'))).toBeLessThan(1500);
  expect(await timed(memory.set('line', 'b'))).toBeLessThan(300);
  expect(await timed(readDevice())).toBeLessThan(1000);
});

it.each([
  ['answers that it is empty', () => undefined, true],
  ['says nothing', databases.silence, false],
])('after a phone has cleared all, it is known that nothing is kept when the database %s', async (_, strike, whole) => {
  strike();
  await memory.refresh();
  // With no times in local storage, this rests on isRead, which is true only after a comparison
  // that ran to its end.
  expect(memory.isWhole()).toBe(whole);
});
