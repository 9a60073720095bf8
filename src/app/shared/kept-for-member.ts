import { effect, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { onPageRemoved } from '../core/nav/page-life';
import { CREDENTIALS, TokenProvider } from '../core/token.provider';
import { getSession } from '../store/login/selectors';

/**
 * For what no request brings again, as the account that a deposit is paid into: phones end the app while the member is in
 * another one. The device keeps what `what` gives, sealed as the login is, until that is null or the member leaves the
 * page. The answer finds it again, for the same member in the same place.
 */
export function keptForMember<T>(place: () => string, what: () => T | null): () => Promise<T | null> {
  const { store } = inject(CREDENTIALS);
  const session = inject(Store).selectSignal(getSession);
  const member = inject(TokenProvider).getMember();
  const name = () => `shown-once ${member} ${place()}`;
  const left = new Promise<void>((resolve) => onPageRemoved(resolve));
  let kept: string | null = null;
  let written: Promise<unknown> = Promise.resolve();
  let held: Promise<unknown> | undefined;

  // One after the other: what is still being encrypted must not outlast its removal.
  const next = (step: () => Promise<unknown> | undefined) => (written = written.then(step).catch(() => undefined));
  /** Each window that shows it holds it, and lets go by itself when it ends. */
  const hold = () => (held ??= navigator.locks?.request(name(), { mode: 'shared' }, () => left).catch(() => undefined));
  const forget = () => store.remove(name());

  const keep = () => {
    const value = what();
    const text = value && JSON.stringify(value);
    // Whoever is logged out finds it after the next login.
    if (session() === null || text === kept) return;
    kept = text;
    if (text !== null) void hold();
    void next(() => (text === null ? forget() : store.write(name(), text)));
  };
  const watching = effect(keep);
  onPageRemoved(() => {
    keep();
    watching.destroy();
    if (session() === null || kept === null) return;
    // The last one to leave forgets it.
    void next(async () => {
      await held;
      await (navigator.locks ? navigator.locks.request(name(), { ifAvailable: true }, (free) => (free ? forget() : undefined)) : forget());
    });
  });

  return async () => {
    try {
      kept = (await store.readAll())[name()] ?? null;
      if (kept !== null) void hold();
      return kept === null ? null : JSON.parse(kept);
    } catch {
      return null;
    }
  };
}
