import { get } from 'idb-keyval';
import { AppStorage } from './app-storage';
import { database } from './database';
import { held, memory } from './memory';
import { useDatabase } from './testing/use-database';

const databases = useDatabase();

/** What browsers write late, or a phone short of room clears. */
function setLocal(texts: Record<string, string>): void {
  localStorage.clear();
  held.clear();
  Object.assign(localStorage, texts);
}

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
  vi.useFakeTimers({ toFake: ['Date'] });
  await memory.set('cart', 'old');
  const late = { ...localStorage };
  vi.setSystemTime(Date.now() - 3_600_000);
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

it('two windows that write at once keep both', async () => {
  await memory.set('cart', 'old');
  const before: Record<string, string> = { ...localStorage };
  /** What a window writes that hasn't heard of the other yet. */
  const written = (name: string) => {
    setLocal(before);
    void memory.set(name, 'new');
    return Object.entries({ ...localStorage }).filter(([key, text]) => before[key] !== text);
  };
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

it('what nobody has kept is absent, also when the database refuses', async () => {
  databases.refuse(true);
  expect(await new AppStorage().get('unit')).toBeNull();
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
  setLocal({ ...localStorage });
  await memory.refresh();
  expect(memory.get('cart')).toBe('new');
});

it('a connection that was closed is opened anew', async () => {
  await memory.set('line', 'a');
  databases.close();
  await memory.set('line', 'b');
  expect(await get('line', database)).toBe('b');
});
