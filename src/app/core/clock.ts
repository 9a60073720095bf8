import { signal } from '@angular/core';
import { distinctUntilChanged, fromEvent, interval, map, merge, share } from 'rxjs';

const LOOK_EVERY = 1000;
const MINUTE = 60000;

const begun = () => Math.floor(Date.now() / MINUTE);

/** Tells each minute that begins, within a second, also to who comes back after a sleep. Every day begins with one, wherever it does. */
export const minutes = merge(fromEvent(document, 'visibilitychange'), interval(LOOK_EVERY)).pipe(
  map(begun),
  distinctUntilChanged(),
  share(),
);

const minute = signal(begun());
minutes.subscribe((begins) => minute.set(begins));

/**
 * The time, for whatever says "today": what a page computes from it follows the clock. A `createSelector` doesn't: it looks
 * at the state alone, and would keep yesterday.
 */
export function now(): number {
  minute();
  return Date.now();
}

let told = { time: Date.now(), clock: Date.now(), steady: performance.now() };

/**
 * The servers' time, for what is paid by a time. Phones set their clocks, and `performance.now()` stands still while they
 * sleep: the longer of both has passed since an answer told it.
 */
export function serverTime(time = NaN): number {
  const clock = Date.now();
  const steady = performance.now();
  if (time) told = { time, clock, steady };
  return told.time + Math.max(clock - told.clock, steady - told.steady);
}
