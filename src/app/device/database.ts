import { type UseStore, promisifyRequest } from 'idb-keyval';

const STORE = 'keyval';

let opened: Promise<IDBDatabase> | undefined;

/**
 * It is written at once, and outlasts its connection: phones close those of apps in the background, and tell nobody. Then
 * it is opened anew.
 */
export const database: UseStore = async (mode, act) => {
  const used = (opened ??= open());
  const begin = async () => act((await opened!).transaction(STORE, mode, { durability: 'strict' }).objectStore(STORE));
  try {
    return await begin();
  } catch {
    if (opened === used) opened = open();
    return begin();
  }
};

async function open(): Promise<IDBDatabase> {
  const opening = indexedDB.open('keyval-store');
  opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
  return promisifyRequest(opening);
}
