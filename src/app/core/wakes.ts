import { defer, filter, fromEvent, interval, merge } from 'rxjs';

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
  defer(() => interval(LOOK_EVERY).pipe(filter(hasSlept()))),
).pipe(filter(() => !document.hidden));

function hasSlept(): () => boolean {
  let looked = Date.now();
  return () => {
    const before = looked;
    looked = Date.now();
    return looked - before > SLEPT;
  };
}
