/** A tap of our own where the browser makes none. Unlike a finger's, it would press what is disabled, too. */
export function press(
  target: Element | null,
  { clientX, clientY }: Pick<Touch, 'clientX' | 'clientY'>,
  timeStamp = performance.now(),
): void {
  if (!target || target.closest(':disabled')) return;
  const click = new MouseEvent('click', { bubbles: true, cancelable: true, detail: 1, clientX, clientY });
  target.dispatchEvent(Object.defineProperty(click, 'timeStamp', { value: timeStamp }));
}
