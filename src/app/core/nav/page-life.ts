import { ChangeDetectorRef, DestroyRef, ElementRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Subject, fromEvent, merge, switchMap, timer } from 'rxjs';
import { isDrawn } from '../helpers/drawn';

/** What is to be cleared when a page is taken off its stack, by the element of the page or component that asked. */
const farewells = new Map<HTMLElement, (() => void)[]>();

/**
 * Runs once when the page that calls it is removed, before the page that follows is created or entered: so whatever
 * that page loads is not wiped by the one that goes. The leaving page keeps its last look while it slides away.
 */
export function onPageRemoved(clear: () => void): void {
  const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const view = inject(ChangeDetectorRef);
  const own = farewells.get(element) ?? [];
  farewells.set(element, [
    ...own,
    () => {
      view.detach();
      clear();
    },
  ]);
  inject(DestroyRef).onDestroy(() => sayFarewell(element));
}

/** For pages with nothing to clear: what arrives while one slides away must not change it before the member's eyes. */
export function keepLastLook(): void {
  onPageRemoved(() => undefined);
}

/** Runs when the member comes back to the page from another window: a game goes on there by itself. */
export function onWindowBack(look: () => void): void {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  merge(fromEvent(window, 'focus'), fromEvent(document, 'visibilitychange'))
    .pipe(
      switchMap(() => timer(100)),
      takeUntilDestroyed(),
    )
    .subscribe(() => {
      // What only wraps others has no box of its own.
      const page = host.closest('.ion-page') ?? host;
      if (document.visibilityState === 'visible' && isDrawn(page)) look();
    });
}

/** A page or window is being left for good. */
export const pageRemoved = new Subject<void>();

/** Tells a page, and every page inside it, that it is removed. While it slides away, no key reaches it either: Enter would log in again. */
export function removePage(page: HTMLElement): void {
  page.inert = true;
  pageRemoved.next();
  for (const element of [...farewells.keys()]) if (page.contains(element)) sayFarewell(element);
}

function sayFarewell(element: HTMLElement): void {
  const clears = farewells.get(element) ?? [];
  farewells.delete(element);
  for (const clear of clears) clear();
}
