import { type UseStore, promisifyRequest } from 'idb-keyval';
import { within } from './within';

const STORE = 'keyval';

/** A busy disk takes seconds. What takes longer may never come, and would hold up all that is asked after it. */
const LONGEST = 10_000;

let opened: Promise<IDBDatabase> | undefined;

/**
 * It is written at once, and outlasts its connection: phones close those of apps in the background, and tell nobody. Then
 * it is opened anew.
 */
export const database: UseStore = async (mode, act) => {
  const used = (opened ??= open());
  const begin = async () => {
    const store = (await opened!).transaction(STORE, mode, { durability: 'strict' }).objectStore(STORE);
    return within(LONGEST, Promise.resolve(act(store))).catch((error) => {
      store.transaction.abort();
      throw error;
    });
  };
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
