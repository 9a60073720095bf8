import { Injectable } from '@angular/core';
import { delMany, get, keys, set } from 'idb-keyval';
import { holdUntilReload, untilReload } from './local-texts';
import { DATABASE_TIMEOUT, within } from './within';

/** A database that comes too late stays unused until the next start: what couldn't be read would be overwritten. */
let opened: Promise<unknown> | undefined;
const open = () => (opened ??= within(DATABASE_TIMEOUT, keys()));

/** JSON values that outlive the app's run. */
@Injectable({ providedIn: 'root' })
export class AppStorage {
  /** Null when nothing is stored. */
  async get<T>(key: string): Promise<T | null> {
    return (untilReload.has(key) ? (untilReload.get(key) as T) : await open().then(() => get<T>(key))) ?? null;
  }

  /** What cannot be written holds until the next reload. */
  async set(key: string, value: unknown): Promise<void> {
    try {
      await open();
      await set(key, value);
      untilReload.delete(key);
    } catch (error) {
      holdUntilReload(key, value, error);
    }
  }

  /** Removes whatever is stored under a key that begins like one of these. */
  async removeAll(beginnings: readonly string[]): Promise<void> {
    const areOurs = (key: string) => beginnings.some((beginning) => key.startsWith(beginning));
    [...untilReload.keys()].filter(areOurs).forEach((key) => untilReload.delete(key));
    await delMany((await keys<string>()).filter(areOurs));
  }
}
