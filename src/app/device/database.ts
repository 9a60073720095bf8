import { type UseStore, promisifyRequest } from 'idb-keyval';
import { within } from './within';

const STORE = 'keyval';

/** After a crash, a phone's database may say nothing for so long, or at all. Then the app starts without. */
export const DATABASE_TIMEOUT = 3000;

let opened: Promise<IDBDatabase> | undefined;
let isSilent = false;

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

/** Null for what fails, or comes too late. Once the database has said nothing, nobody waits for it again until it does. */
export function soon<T>(answer: Promise<T>, patience = 1000): Promise<T | null> {
  const heard = answer.catch(() => null).finally(() => (isSilent = false));
  return within(isSilent ? 0 : patience, heard).catch(() => {
    isSilent = true;
    return null;
  });
}
