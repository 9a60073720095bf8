import { Injectable, InjectionToken, inject } from '@angular/core';
import type { Credentials } from '../device/device';
import { within } from '../device/within';
import { PASSWORD_KEY, TOKEN_KEY, USERNAME_KEY } from './constants';
import { getDomainMode } from './stored-lines';

/** Read before the app is created: at hand at once. */
export const CREDENTIALS = new InjectionToken<Credentials>('credentials', {
  factory: () => ({ store: { readAll: async () => ({}), write: async () => undefined, remove: async () => undefined }, entries: {} }),
});

/** For each step: what a phone never answers must hold up no logout. */
const PATIENCE = 3000;

@Injectable({ providedIn: 'root' })
export class TokenProvider {
  private readonly credentials = inject(CREDENTIALS);
  /** By name, when what was set last has reached the device. */
  private readonly written: Record<string, Promise<unknown>> = {};

  getToken = (): string | null => this.read(TOKEN_KEY);
  setToken = (token: string | null): void => this.keep(TOKEN_KEY, token);
  removeToken = (every?: 'every'): void => this.remove(TOKEN_KEY, every);

  getUsername = (): string | null => this.read(USERNAME_KEY);
  setUsername = (username: string | null): void => this.keep(USERNAME_KEY, username);

  /** Whose something on this device is. Each server mode has members of its own. */
  getMember = (): string => `${getDomainMode()} ${this.getUsername()}`;

  getPwd = (): string | null => this.read(PASSWORD_KEY);
  setPwd = (password: string | null): void => this.keep(PASSWORD_KEY, password);
  removePwd = (every?: 'every'): void => this.remove(PASSWORD_KEY, every);

  /** For this run alone: nobody knows yet whether it is a login. */
  setTyped = (username: string | null, password: string | null): void =>
    void Object.assign(this.credentials.entries, { [USERNAME_KEY]: username, [PASSWORD_KEY]: password });

  /**
   * Also for the restart that a new version needs, which takes the password off the device again; only the name for a phone
   * that ends the app while its member fetches a code from another one.
   */
  async keepTyped(only?: 'name'): Promise<void> {
    const kept = await within(PATIENCE, this.credentials.store.readAll()).catch(() => ({}));
    const { username, password } = this.remembered();
    // Whoever has logged in in another window since is who the restart finds: under another's name, no logout would reach them.
    if (password === null || TOKEN_KEY in kept) return;
    this.setUsername(username);
    if (!only) this.setPwd(password);
    await this.stored();
  }

  /** What the next login begins with, or the next start goes on with. */
  remembered = () => ({ username: this.getUsername(), password: this.getPwd(), token: this.getToken() });

  /** Whatever was set by now has reached the device. */
  stored = (): Promise<unknown> => Promise.all(Object.values(this.written));

  /** Also for anything else that is sealed as the login is. Null removes it. */
  keep(key: string, value: string | null): void {
    const { store, entries } = this.credentials;
    if (value === null) delete entries[key];
    else entries[key] = value;
    this.next(key, () => (value === null ? store.remove(key) : store.write(key, value)));
  }

  private read(key: string): string | null {
    return this.credentials.entries[key] ?? null;
  }

  /** Somebody may have logged in in another window since: what that one stored stays, unless the member wants every login gone. */
  private remove(key: string, every?: 'every'): void {
    if (every) return this.keep(key, null);
    const { store, entries } = this.credentials;
    const known = this.read(key);
    delete entries[key];
    this.next(key, async () => {
      const kept = await store.readAll().catch(() => null);
      if ((kept?.[key] ?? known) === known) await store.remove(key);
    });
  }

  /** One after the other: a token that is still being encrypted must not outlast its removal. Another name's don't wait for it. */
  private next(key: string, step: () => Promise<void>): void {
    this.written[key] = Promise.resolve(this.written[key])
      .then(() => within(PATIENCE, step()))
      .catch(() => console.error(`The credential store did not take "${key}".`));
  }
}
