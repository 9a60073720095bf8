import { defer, filter, fromEvent, interval, map, merge, throttleTime } from 'rxjs';

const LOOK_EVERY = 1000;
/** Busy pages are late as well, but not by so much. */
const SLEPT = 5000;
/** Who comes back to a hidden window also brings it to the front. */
const ONE_RETURN = 100;

/** The member comes back to this window: from another app, from another tab, or from a window beside it. */
export const back = merge(fromEvent(document, 'visibilitychange'), fromEvent(window, 'focus')).pipe(
  filter(() => !document.hidden),
  throttleTime(ONE_RETURN),
);

/**
 * The member comes back, or the phone has slept with the app on its screen. True after a sleep: a connection may have died
 * meanwhile without a word, and what was announced on it is missing.
 */
export const wakes = defer(() => {
  let looked = Date.now();
  const hasSlept = () => {
    const slept = Date.now() - looked > SLEPT;
    // A hidden window tells it later, when the member is back.
    if (!slept || !document.hidden) looked = Date.now();
    return slept;
  };
  const clock = interval(LOOK_EVERY).pipe(map(hasSlept));
  // After a sleep the clock may tell first: the return that follows is the same one.
  return merge(back.pipe(map(hasSlept)), clock.pipe(filter((slept) => slept && !document.hidden))).pipe(throttleTime(LOOK_EVERY));
});
