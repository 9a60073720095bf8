const DOUBLE = 300;
const CLOSING = 1000;

/**
 * A dialog or menu gives one answer. A finger that taps twice must not give another one while it closes, nor press what
 * lies beneath it, nor answer what its first tap has just opened.
 */
export function ignoreSecondTaps(): void {
  let last: { time: number; within: Element | null; answers: boolean } | undefined;
  document.addEventListener(
    'click',
    (tap) => {
      const target = tap.target as Element;
      const within = target.closest('ion-alert, ion-action-sheet, ion-modal');
      const since = last ? tap.timeStamp - last.time : Infinity;
      const closing = last?.answers && last.within?.isConnected && (within === last.within || since < CLOSING);
      if (last && (closing || (within !== last.within && since < DOUBLE))) {
        tap.preventDefault();
        tap.stopPropagation();
        return;
      }
      const answers = target.closest('button') !== null && within?.matches('ion-alert, ion-action-sheet') === true;
      last = { time: tap.timeStamp, within, answers };
    },
    { capture: true },
  );
}
