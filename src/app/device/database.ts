import { type UseStore, promisifyRequest } from 'idb-keyval';

/**
 * A store that is written at once, and outlasts its connection: phones close those of apps in the background, and tell
 * nobody. Then it is opened anew.
 */
export function lastingStore(database: string, name: string): UseStore {
  let opened: Promise<IDBDatabase> | undefined;
  return async (mode, act) => {
    const used = (opened ??= open(database, name));
    const begin = async () => act((await opened!).transaction(name, mode, { durability: 'strict' }).objectStore(name));
    try {
      return await begin();
    } catch {
      if (opened === used) opened = open(database, name);
      return begin();
    }
  };
}

async function open(database: string, name: string): Promise<IDBDatabase> {
  const opening = indexedDB.open(database);
  opening.onupgradeneeded = () => opening.result.createObjectStore(name);
  return promisifyRequest(opening);
}

/** After a crash, a phone's database may say nothing for so long, or at all. Then the app starts without. */
export const DATABASE_TIMEOUT = 3000;

export const database = lastingStore('keyval-store', 'keyval');
