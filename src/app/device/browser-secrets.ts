import { del, entries, get, set } from 'idb-keyval';
import { DATABASE_TIMEOUT, lastingStore } from './database';
import { memory } from './memory';
import type { SecretStore } from './phone';
import { within } from './within';

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const KEY = 'key';
/** In local storage while something is kept: without it, the first page need not wait for the database. */
const KEPT = 'secrets-kept';

/**
 * The credential store of a browser: entries are encrypted with a key that cannot leave it. Where the browser offers
 * no encryption (a page without https), nothing is kept and the member logs in again.
 */
export function browserSecrets(): SecretStore {
  const keys = lastingStore('secret-keys', 'keys');
  const sealed = lastingStore('secrets', 'entries');
  const subtle = globalThis.crypto?.subtle;

  const ownKey = async (): Promise<CryptoKey> => {
    const kept = await get<CryptoKey>(KEY, keys);
    if (kept) return kept;
    const made = await subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
    await set(KEY, made, keys);
    return made;
  };

  return {
    async readAll() {
      // A phone short of room may have cleared that alone.
      if (!memory.get(KEPT)) await memory.refresh();
      if (!subtle || !memory.get(KEPT)) return {};
      const [key, kept] = await within(DATABASE_TIMEOUT, Promise.all([ownKey(), entries<string, Sealed>(sealed)]));
      const found: Record<string, string> = {};
      for (const [name, { iv, data }] of kept) {
        try {
          found[name] = new TextDecoder().decode(await subtle.decrypt({ name: 'AES-GCM', iv }, key, data));
        } catch {
          // Sealed with a key that is gone: as good as absent.
        }
      }
      return found;
    },
    async write(name, value) {
      if (!subtle) return;
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const data = await subtle.encrypt({ name: 'AES-GCM', iv }, await ownKey(), new TextEncoder().encode(value));
      await set(name, { iv, data } satisfies Sealed, sealed);
      void memory.set(KEPT, 'yes');
    },
    async remove(name) {
      await del(name, sealed);
    },
  };
}
