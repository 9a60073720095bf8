import { effect, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { md5 } from 'js-md5';
import { serverTime } from '../core/clock';
import { onPageRemoved } from '../core/nav/page-life';
import { CREDENTIALS, TokenProvider } from '../core/token.provider';
import { attempt } from '../device/memory';
import { getSession } from '../store/login/selectors';
import { heldLocks } from '../store/unanswered';

/**
 * For what no request brings again, as the account that a deposit is paid into: phones end the app while the member is in
 * another one. The device keeps what `what` gives, sealed as the login is, until that is null or the member leaves the
 * page. The answer finds it again, for the same member in the same place: the tab's own, else the latest. What another tab
 * shows is found by new tabs only.
 */
export function keptForMember<T>(place: () => string, what: () => T | null): () => Promise<T | null> {
  const { store } = inject(CREDENTIALS);
  const session = inject(Store).selectSignal(getSession);
  const member = inject(TokenProvider).getMember();
  const here = () => `shown-once ${member} ${place()} `;
  /** Where the tab keeps when its own was made. Whose it is can't be read there. */
  const own = () => md5(here());
  const left = new Promise<void>((resolve) => onPageRemoved(resolve));
  let name: string | null = null;
  let kept: string | null = null;
  let written: Promise<unknown> = Promise.resolve();
  let held: Promise<unknown> | undefined;

  // One after the other: what is still being encrypted must not outlast its removal.
  const next = (step: () => unknown) => (written = written.then(step).catch(() => undefined));
  /** Each window that shows it holds it, and lets go by itself when it ends. */
  const hold = (shown: string) => {
    held = navigator.locks?.request(shown, { mode: 'shared' }, () => left).catch(() => undefined);
    attempt(() => sessionStorage.setItem(own(), shown.slice(here().length)));
    return shown;
  };

  const keep = () => {
    const value = what();
    const text = value && JSON.stringify(value);
    // Whoever is logged out finds it after the next login.
    if (session() === null || text === kept) return;
    kept = text;
    const shown = name ?? hold(here() + serverTime());
    name = text && shown;
    void next(() => (text === null ? store.remove(shown) : store.write(shown, text)));
  };
  const watching = effect(keep);
  onPageRemoved(() => {
    keep();
    watching.destroy();
    const shown = name;
    if (session() === null || shown === null) return;
    // Who comes back wants a new form, at once, though another tab may still show the old one.
    attempt(() => sessionStorage.setItem(own(), `${shown.slice(here().length)} left`));
    // The last one to leave forgets it.
    void next(async () => {
      await held;
      const forget = (free: unknown) => free && store.remove(shown);
      await (navigator.locks?.request(shown, { ifAvailable: true }, forget) ?? forget(true));
    });
  });

  return async () => {
    const last = attempt(() => sessionStorage.getItem(own()));
    try {
      const entries = await store.readAll();
      const others = last ? await heldLocks() : [];
      // A browser that was killed may know an earlier one than the tab's last.
      const mine = here() + last;
      const isFree = (each: string) => `${each} left` !== mine && !others.includes(each);
      const names = Object.keys(entries).filter((each) => each.startsWith(here()) && isFree(each));
      const found = mine in entries ? mine : names.sort().pop();
      if (!found || name !== null) return null;
      name = hold(found);
      kept = entries[found];
      // Its page shows it at once, or never: then it goes, and lends no new one its name.
      setTimeout(keep);
      return JSON.parse(kept);
    } catch {
      return null;
    }
  };
}
