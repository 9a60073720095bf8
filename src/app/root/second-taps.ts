interface Tap {
  tap: MouseEvent;
  within: Element | null;
  answers: boolean;
}

const dialogs = 'ion-alert, ion-action-sheet, ion-modal';
const DOUBLE = 300;
const CLOSING = 1000;
const NEAR = 40;

/**
 * A dialog or menu gives one answer. A finger that taps twice must not give another one while it closes, nor press what
 * lies beneath it, nor answer what its first tap has just opened.
 */
export function ignoreSecondTaps(): void {
  let last: Tap | undefined;
  document.addEventListener(
    'click',
    (tap) => {
      const target = tap.target as Element;
      const within = target.closest(dialogs);
      const byKey = tap.isTrusted && tap.detail === 0;
      if (byKey && isCovered(within)) {
        tap.preventDefault();
        tap.stopPropagation();
        return;
      }
      if (last && isSecond(tap, within, last)) {
        tap.preventDefault();
        tap.stopPropagation();
        last.tap = tap;
        return;
      }
      const answers = target.closest('button') !== null && within?.matches('ion-alert, ion-action-sheet') === true;
      last = { tap, within, answers };
    },
    { capture: true },
  );
}

/** What lies over everything else, and the overlay of a request, stops fingers by itself, but not the keyboard. */
function isCovered(within: Element | null): boolean {
  const open = [...document.querySelectorAll(`:is(${dialogs}):not(.overlay-hidden)`)];
  return (open.at(-1) ?? null) !== within || document.querySelector('cc-loading:not([hidden], .reads)') !== null;
}

function isSecond(tap: MouseEvent, within: Element | null, last: Tap): boolean {
  const closing = last.answers && last.within?.isConnected === true;
  if (within === last.within) return closing;
  const near = Math.hypot(tap.clientX - last.tap.clientX, tap.clientY - last.tap.clientY) < NEAR;
  return near && tap.timeStamp - last.tap.timeStamp < (closing ? CLOSING : DOUBLE);
}
