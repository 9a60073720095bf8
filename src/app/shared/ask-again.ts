import { ElementRef, Signal, afterNextRender, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { Observable, asapScheduler, filter, first, fromEvent, merge, observeOn, skip, switchMap } from 'rxjs';
import type { Load } from '../core/loads';
import { NetworkWatcher } from '../core/network-watcher';
import { getDomainHealthTarget } from '../store/domain-health/selectors';

/**
 * Returns what asks once more for something that couldn't be had. On another line, with a network again, and when its page
 * is shown again, that happens by itself.
 */
export function askAgain(load: Signal<Load>, missing: () => boolean): () => void {
  const store = inject(Store);
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const again = () => {
    const asked = load().asked();
    if (asked) store.dispatch(asked);
  };
  const line = store.select(getDomainHealthTarget).pipe(skip(1));
  const page = (moment: string) =>
    fromEvent(document, moment, { capture: true }).pipe(filter(({ target }) => (target as Node).contains(host)));
  // What is covered asks when it is shown again: its failure would be told on the page that is seen.
  const seen = <T>(moments: Observable<T>) => moments.pipe(filter(() => !host.closest('.ion-page-hidden')));
  const shown = page('ionViewWillLeave').pipe(switchMap(() => seen(page('ionViewWillEnter')).pipe(first())));
  // One after the other: what several components miss, or their page asks for anyway, is asked for once.
  const moments = merge(seen(merge(line, inject(NetworkWatcher).connects)), shown).pipe(
    observeOn(asapScheduler),
    filter(missing),
    takeUntilDestroyed(),
  );
  // Before it is drawn it doesn't know its inputs.
  afterNextRender(() => moments.subscribe(again));
  return again;
}
