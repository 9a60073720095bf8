/** Lets a mouse drag a strip sideways, as a finger does anyway. The click that ends a drag chooses nothing. */
export function dragToScroll(strip: HTMLElement): void {
  let dragged = 0;
  strip.addEventListener('pointerdown', () => (dragged = 0));
  strip.addEventListener('pointermove', ({ pointerType, buttons, movementX }) => {
    if (pointerType !== 'mouse' || buttons !== 1) return;
    dragged += Math.abs(movementX);
    strip.scrollLeft -= movementX;
  });
  strip.addEventListener('click', (event) => dragged > 6 && event.stopPropagation(), { capture: true });
}
