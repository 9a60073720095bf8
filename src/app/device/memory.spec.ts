import 'fake-indexeddb/auto';
import { get, set } from 'idb-keyval';
import { database } from './database';
import { held, memory } from './memory';

/** What browsers write late, or a phone short of room clears. */
const local = () => ({ ...localStorage });
const setLocal = (texts: Record<string, string>) => {
  localStorage.clear();
  held.clear();
  Object.assign(localStorage, texts);
};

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
  vi.useFakeTimers({ toFake: ['Date'], now: 1_700_000_000_000 });
  await memory.set('cart', 'old');
  const late = local();
  vi.setSystemTime(1_600_000_000_000);
  await memory.set('cart', 'new');
  setLocal(late);
  await memory.refresh();
  expect(memory.get('cart')).toBe('new');
  await memory.set('cart', null);
  setLocal(late);
  await memory.refresh();
  expect(memory.get('cart')).toBeNull();
  vi.useRealTimers();
});

it('what a database was too late for reaches it later', async () => {
  const open = vi.spyOn(indexedDB, 'open').mockImplementation(() => {
    throw new Error('busy');
  });
  const { transaction } = IDBDatabase.prototype;
  IDBDatabase.prototype.transaction = () => {
    throw new DOMException('The connection is closed.', 'InvalidStateError');
  };
  await memory.set('line', 'a');
  expect(memory.get('line')).toBe('a');
  open.mockRestore();
  IDBDatabase.prototype.transaction = transaction;
  await memory.refresh();
  expect(await get('line', database)).toBe('a');
});

it('where local storage is full, the database has it', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  await memory.set('cart', 'old');
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('No room.', 'QuotaExceededError');
  });
  await memory.set('cart', 'new');
  expect(memory.get('cart')).toBe('new');
  full.mockRestore();
  setLocal(local());
  await memory.refresh();
  expect(memory.get('cart')).toBe('new');
});

it('a connection that was closed is opened anew', async () => {
  const { open } = indexedDB;
  const opened: IDBDatabase[] = [];
  vi.spyOn(indexedDB, 'open').mockImplementation((...asked) => {
    const request = open.apply(indexedDB, asked);
    request.addEventListener('success', () => opened.push(request.result));
    return request;
  });
  const { transaction } = IDBDatabase.prototype;
  IDBDatabase.prototype.transaction = function (...asked) {
    opened.push(this);
    return transaction.apply(this, asked);
  };
  await set('warm', 1, database);
  opened.forEach((connection) => connection.close());
  await memory.set('line', 'b');
  expect(await get('line', database)).toBe('b');
  IDBDatabase.prototype.transaction = transaction;
});
