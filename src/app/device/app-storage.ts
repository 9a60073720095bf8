import { Injectable } from '@angular/core';
import { del, delMany, get, keys, set } from 'idb-keyval';

/** JSON values that outlive the app's run. */
@Injectable({ providedIn: 'root' })
export class AppStorage {
  /** Null when nothing is stored. */
  async get<T>(key: string): Promise<T | null> {
    return (await get<T>(key)) ?? null;
  }

  set(key: string, value: unknown): Promise<void> {
    return set(key, value);
  }

  remove(key: string): Promise<void> {
    return del(key);
  }

  /** Removes whatever is stored under a key that begins like one of these. */
  async removeAll(beginnings: readonly string[]): Promise<void> {
    const stored = await keys<string>();
    await delMany(stored.filter((key) => beginnings.some((beginning) => key.startsWith(beginning))));
  }
}
