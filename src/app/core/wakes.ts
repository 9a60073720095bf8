import { filter, fromEvent, interval, merge, timeInterval } from 'rxjs';

const LOOK_EVERY = 1000;
/** Busy pages are late as well, but not by so much. */
const SLEPT = 5000;

/**
 * The member comes back, the phone has slept, or there is a network again. A connection may have died meanwhile without
 * a word, and what was announced on it is missing.
 */
export const wakes = merge(
  fromEvent(document, 'visibilitychange'),
  fromEvent(window, 'online'),
  interval(LOOK_EVERY).pipe(
    timeInterval(),
    filter((since) => since.interval > SLEPT),
  ),
).pipe(filter(() => !document.hidden));
