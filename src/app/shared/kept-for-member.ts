import { effect, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { md5 } from 'js-md5';
import { onPageRemoved } from '../core/nav/page-life';
import { CREDENTIALS, TokenProvider } from '../core/token.provider';
import { within } from '../device/within';
import { getSession } from '../store/login/selectors';

/** A page that is opened by its address shows nothing until the device has told. */
const PATIENCE = 3000;

/**
 * For what no request brings again, as the account that a deposit is paid into: phones end the app while the member is in
 * another one. The device keeps what `what` gives, sealed as the login is, until that is null or the member leaves the
 * page. The answer finds it again, for the same member in the same place. Windows share it, and the newest counts.
 */
export function keptForMember<T>(place: () => string, what: () => T | null): () => Promise<T | null> {
  const { store, entries } = inject(CREDENTIALS);
  const session = inject(Store).selectSignal(getSession);
  const token = inject(TokenProvider);
  const member = token.getMember();
  // Whose it is can't be read there.
  const name = () => `shown-once ${md5(`${member} ${place()}`)}`;
  let kept: string | null = null;

  const keep = (value = what()) => {
    const text = value && JSON.stringify(value);
    // Whoever is logged out finds it after the next login.
    if (session() === null || text === kept) return;
    kept = text;
    token.keep(name(), text);
    // Who has left it here wants a new form, though the disk may still be busy with it.
    if (text === null) entries[name()] = '';
  };
  const watching = effect(() => keep());
  onPageRemoved(() => {
    watching.destroy();
    keep(null);
  });

  return async () => {
    try {
      // The device may have told nothing yet at the start, and another window may have left it since.
      const found = entries[name()] !== '' && (await within(PATIENCE, store.readAll()).catch(() => entries))[name()];
      if (!found || kept !== null) return null;
      kept = found;
      // Its page shows it at once, or never: then it goes.
      setTimeout(keep);
      return JSON.parse(kept);
    } catch {
      return null;
    }
  };
}
