import { Injectable, InjectionToken, inject } from '@angular/core';
import type { Credentials } from '../device/device';
import { PASSWORD_KEY, TOKEN_KEY, USERNAME_KEY } from './constants';
import { getDomainMode } from './stored-lines';

/** Read before the app is created: at hand at once. */
export const CREDENTIALS = new InjectionToken<Credentials>('credentials', {
  factory: () => ({ store: { readAll: async () => ({}), write: async () => undefined, remove: async () => undefined }, entries: {} }),
});

@Injectable({ providedIn: 'root' })
export class TokenProvider {
  private readonly credentials = inject(CREDENTIALS);
  private written: Promise<void> = Promise.resolve();

  getToken = (): string | null => this.read(TOKEN_KEY);
  setToken = (token: string | null): void => this.write(TOKEN_KEY, token);
  removeToken = (): void => this.write(TOKEN_KEY, null);

  getUsername = (): string | null => this.read(USERNAME_KEY);
  setUsername = (username: string | null): void => this.write(USERNAME_KEY, username);

  /** Whose something on this device is. Each server mode has members of its own. */
  getMember = (name = this.getUsername()): string => `${getDomainMode()} ${name}`;

  getPwd = (): string | null => this.read(PASSWORD_KEY);
  setPwd = (password: string | null): void => this.write(PASSWORD_KEY, password);
  removePwd = (): void => this.write(PASSWORD_KEY, null);

  /** What the next login begins with, or the next start goes on with. */
  remembered = () => ({ username: this.getUsername(), password: this.getPwd(), token: this.getToken() });

  /** Whatever was set by now has reached the device. */
  stored = (): Promise<void> => this.written;

  private read(key: string): string | null {
    return this.credentials.entries[key] ?? null;
  }

  /** Anything else that is sealed as the login is. Null removes it, whichever window has written it. */
  keep(key: string, value: string | null, remove = () => this.credentials.store.remove(key)): void {
    const { store, entries } = this.credentials;
    if (value === null) delete entries[key];
    else entries[key] = value;
    // One after the other: a token that is still being encrypted must not outlast its removal.
    this.written = this.written
      .then(() => (value === null ? remove() : store.write(key, value)))
      .catch(() => console.error(`The credential store did not take "${key}".`));
  }

  private write(key: string, value: string | null): void {
    const known = this.read(key);
    this.keep(key, value, () => this.forget(key, known));
  }

  /** Somebody may have logged in in another window since: what that one stored stays. */
  private async forget(key: string, known: string | null): Promise<void> {
    const { store } = this.credentials;
    const kept = await store.readAll().catch(() => null);
    if ((kept?.[key] ?? known) === known) await store.remove(key);
  }
}
