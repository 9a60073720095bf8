import { press } from './press';

/** Whoever holds a button longer than that presses nothing: thumbs rest on the screen's edge. */
const HELD = 500;

/** Of fingers that are down together browsers make no clicks: who types with both thumbs would lose digits. */
export function hearBothThumbs(): void {
  const since = new Map<number, number>();
  let together = false;
  const lands = ({ changedTouches, touches, timeStamp }: TouchEvent) => {
    for (const { identifier } of changedTouches) since.set(identifier, timeStamp);
    together = touches.length > 1;
  };
  const lifts = (event: TouchEvent) => {
    const { cancelable, changedTouches, timeStamp } = event;
    // What scrolls or zooms can't be cancelled.
    if (!together || !cancelable) return;
    for (const touch of changedTouches) {
      const button = (touch.target as Element).closest('button');
      const lifted = document.elementFromPoint(touch.clientX, touch.clientY);
      if (!button?.contains(lifted) || timeStamp - since.get(touch.identifier)! > HELD) continue;
      event.preventDefault();
      // A slow phone hears it late.
      press(button, touch, timeStamp);
    }
  };
  document.addEventListener('touchstart', lands, { passive: true });
  document.addEventListener('touchend', lifts, { passive: false });
}
