import { Injectable } from '@angular/core';
import { get, set } from 'idb-keyval';
import { database } from './database';
import { memory, soon } from './memory';

/** JSON values that outlive the app's run: the device's memory, and large ones that the server brings again, in the database alone. */
@Injectable({ providedIn: 'root' })
export class AppStorage {
  /** The large ones of this run, as the database may refuse them. */
  private readonly large = new Map<string, unknown>();

  /** Null when nothing is stored, or can be read. */
  async get<T>(key: string): Promise<T | null> {
    return memory.get<T>(key) ?? (this.large.get(key) as T) ?? (await soon(get<T>(key, database))) ?? null;
  }

  set(key: string, value: unknown, size?: 'large'): Promise<void> {
    if (size) this.large.set(key, value);
    return size ? set(key, value, database).catch(() => undefined) : memory.set(key, value);
  }
}
