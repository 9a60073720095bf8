import { get, update } from 'idb-keyval';
import { database } from './database';
import { SEALED, atStart, memory, soon } from './memory';
import type { SecretStore } from './phone';

const KEY = 'secret-key';
const IV_LENGTH = 12;

/**
 * The credential store of a browser: the device's memory, sealed with a key that cannot leave it. Where the browser offers
 * no encryption (a page without https), nothing is kept and the member logs in again.
 */
export function browserSecrets(): SecretStore {
  const subtle = globalThis.crypto?.subtle;

  // Read once: the disk may be busy just when something has to be kept.
  let key: CryptoKey | null = null;
  const makeKey = async () => {
    const made = await subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
    // Another window may have made one just now.
    await update<CryptoKey>(KEY, (kept) => (key = kept ?? made), database);
  };

  return {
    async readAll() {
      // Only the database knows whether somebody has logged in: local storage is written late, or was cleared.
      const kept = subtle && soon(get<CryptoKey>(KEY, database), atStart());
      await memory.refresh(atStart());
      const names = memory.names(SEALED);
      // Who isn't logged in waits for none. It is made before the login, when the disk may be busy.
      if (names.length) key ??= (await kept) ?? null;
      else if (subtle && !key) void soon(makeKey());
      const found: Record<string, string> = {};
      for (const name of key ? names : []) {
        const sealed = fromText(memory.get<string>(name)!);
        const [iv, data] = [sealed.slice(0, IV_LENGTH), sealed.slice(IV_LENGTH)];
        try {
          found[name.slice(SEALED.length)] = new TextDecoder().decode(await subtle.decrypt({ name: 'AES-GCM', iv }, key!, data));
        } catch {
          // Sealed with a key that is gone: as good as absent.
        }
      }
      return found;
    },
    async write(name, value) {
      if (!subtle) return;
      if (!key) await soon(makeKey());
      // Without one, the former would be what the next start finds.
      if (!key) return memory.set(SEALED + name, null);
      const iv = crypto.getRandomValues(new Uint8Array(IV_LENGTH));
      const data = await subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(value));
      await memory.set(SEALED + name, toText(iv, new Uint8Array(data)));
    },
    remove: (name) => memory.set(SEALED + name, null),
  };
}

const toText = (...parts: Uint8Array[]) => btoa(parts.flatMap((part) => Array.from(part, (byte) => String.fromCharCode(byte))).join(''));
const fromText = (text: string) => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));
