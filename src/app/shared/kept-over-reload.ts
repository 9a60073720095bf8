import { effect, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { Observable, from, fromEvent, of } from 'rxjs';
import { addressOf } from '../core/nav/page-address';
import { onPageRemoved } from '../core/nav/page-life';
import { PageStack } from '../core/nav/page-stack';
import { getSession } from '../store/login/selectors';

/** Encrypted, behind what it was encrypted with. */
type Sealed = number[];

const IV_LENGTH = 12;
const KEPT = 'kept-over-reload';

/**
 * For what no request brings again, as the account that a deposit is paid into: phones throw a page away while the member
 * is in another app. It stays with the page's entry in the browser until the page is left, and only the same session can
 * read it. Gives what was kept when the page was loaded anew, or null.
 */
export function keptOverReload<T>(what: () => T | null): Observable<T | null> {
  const { top } = inject(PageStack);
  const address = top && addressOf(top.page, top.params);
  const session = inject(Store).selectSignal(getSession)();
  const secret = `${session} ${address}`;
  const stands = () => history.state !== null && location.hash === address;
  const former: Sealed | undefined = stands() ? (history.state.kept ?? keptByTab()) : undefined;
  let kept = former;
  let latest: T | null = null;
  const write = () => {
    keepByTab(kept);
    if (stands()) history.replaceState({ ...history.state, kept }, '');
  };
  keepByTab(kept);

  effect(() => {
    const value = what();
    if (value === latest) return;
    latest = value;
    void seal(value, secret).then((sealed) => {
      if (value !== latest) return;
      kept = sealed;
      write();
    });
  });
  // Whoever goes back while something is sent stays, but for a moment the browser stood elsewhere.
  fromEvent(window, 'popstate').pipe(takeUntilDestroyed()).subscribe(write);
  onPageRemoved(() => {
    latest = null;
    kept = undefined;
    write();
  });
  return former ? from(unseal<T>(former, secret)) : of(null);
}

/**
 * Chromium empties the entry of a page that can't be loaded, as on a line that is only waking up. What the tab remembers is
 * meant for the page with which the app starts anew, and no other.
 */
function keptByTab(): Sealed | undefined {
  try {
    const [start] = performance.getEntriesByType('navigation');
    return start.name === location.href ? JSON.parse(sessionStorage.getItem(KEPT)!) : undefined;
  } catch {
    return undefined;
  }
}

function keepByTab(kept: Sealed | undefined): void {
  try {
    if (kept) sessionStorage.setItem(KEPT, JSON.stringify(kept));
    else sessionStorage.removeItem(KEPT);
  } catch {
    // Some browsers refuse: then only the entry knows.
  }
}

async function keyOf(secret: string): Promise<CryptoKey> {
  const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(secret));
  return crypto.subtle.importKey('raw', digest, 'AES-GCM', false, ['encrypt', 'decrypt']);
}

/** Without encryption (a page without https) no session outlasts a reload either. */
async function seal(value: unknown, secret: string): Promise<Sealed | undefined> {
  if (value === null || !crypto.subtle) return undefined;
  const iv = crypto.getRandomValues(new Uint8Array(IV_LENGTH));
  const data = new TextEncoder().encode(JSON.stringify(value));
  return [...iv, ...new Uint8Array(await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await keyOf(secret), data))];
}

/** Null for what another session has left. */
async function unseal<T>(sealed: Sealed, secret: string): Promise<T | null> {
  try {
    const [iv, data] = [sealed.slice(0, IV_LENGTH), sealed.slice(IV_LENGTH)].map((part) => Uint8Array.from(part));
    return JSON.parse(new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await keyOf(secret), data)));
  } catch {
    return null;
  }
}
