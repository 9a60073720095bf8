import { ChangeDetectorRef, DestroyRef, ElementRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Observable, Subject, filter, fromEvent, merge, switchMap, tap, timer } from 'rxjs';
import { minutes } from '../clock';
import { DateUtil } from '../helpers/date-util';
import { isDrawn } from '../helpers/drawn';
import { back } from '../wakes';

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

/** What only wraps others has no box of its own. */
const pageOf = (element: Element) => element.closest('.ion-page') ?? element;

function whileShown(moments: Observable<unknown>, look: () => void): void {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const rested = moments.pipe(switchMap(() => timer(100)));
  rested.pipe(takeUntilDestroyed()).subscribe(() => {
    if (document.visibilityState === 'visible' && isDrawn(pageOf(host))) look();
  });
}

/** Runs when the member comes back to the page from another window: a game goes on there by itself. */
export function onWindowBack(look: () => void): void {
  whileShown(back, look);
}

/**
 * Renews what the page shows of a day that is over: when it is shown anew, and at its top at once. Further
 * down the member reads on.
 */
export function renewOnceOver(isOver: () => boolean, renew: () => void): void {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const own = <E extends Event>(name: string) =>
    fromEvent<E>(document, name, { capture: true }).pipe(filter(({ target }) => pageOf(target as Element) === pageOf(host)));
  let offset = 0;
  const scrolled = own<CustomEvent<{ scrollTop: number }>>('ionScroll').pipe(tap(({ detail }) => (offset = detail.scrollTop)));
  const atTop = merge(minutes, scrolled).pipe(filter(() => offset <= 0));
  whileShown(merge(atTop, own('ionViewWillEnter'), back), () => isOver() && renew());
}

/** Renews what the server counts for a day: on the next one, and after another window, where the member may have used it up. */
export function renewCounts(renew: () => void): void {
  let day = DateUtil.format();
  const look = () => {
    day = DateUtil.format();
    renew();
  };
  onWindowBack(look);
  renewOnceOver(() => day !== DateUtil.format(), look);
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
