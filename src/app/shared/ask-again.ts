import { Signal, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { asapScheduler, filter, observeOn, skip } from 'rxjs';
import type { Load } from '../core/loads';
import { getDomainHealthTarget } from '../store/domain-health/selectors';

/** Returns what asks once more for something that couldn't be had. On another line that happens by itself. */
export function askAgain(load: Signal<Load>, missing: () => boolean): () => void {
  const store = inject(Store);
  const again = () => {
    const asked = load().asked();
    if (asked) store.dispatch(asked);
  };
  // One after the other: what several components miss is asked for once.
  const lines = store.select(getDomainHealthTarget).pipe(skip(1), observeOn(asapScheduler), filter(missing), takeUntilDestroyed());
  lines.subscribe(again);
  return again;
}
