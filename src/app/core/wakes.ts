import { defer, filter, fromEvent, interval, merge, tap, throttleTime } from 'rxjs';

const LOOK_EVERY = 1000;
/** Busy pages are late as well, but not by so much. */
const SLEPT = 5000;
/** Who comes back to a hidden window also brings it to the front. */
const ONE_RETURN = 100;

/**
 * The member comes back, also from a window beside this one, the phone has slept, or there is a network again. A connection
 * may have died meanwhile without a word, and what was announced on it is missing.
 */
export const wakes = defer(() => {
  let looked = Date.now();
  const hasSlept = () => {
    const before = looked;
    looked = Date.now();
    return looked - before > SLEPT;
  };
  const isBack = merge(fromEvent(document, 'visibilitychange'), fromEvent(window, 'focus')).pipe(filter(() => !document.hidden));
  // Whatever else tells that the phone is awake, the clock needn't tell once more.
  const told = merge(isBack.pipe(throttleTime(ONE_RETURN)), fromEvent(window, 'online')).pipe(tap(hasSlept));
  return merge(told, interval(LOOK_EVERY).pipe(filter(hasSlept))).pipe(filter(() => !document.hidden));
});
