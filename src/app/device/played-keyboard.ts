import type { Phone } from './phone';

const HEIGHT = 300;
const typed = 'textarea, [contenteditable="true"], input:not([type="checkbox"], [type="radio"], [type="range"], [type="file"], [readonly])';
const takesText = (target: EventTarget | null) => target instanceof Element && target.matches(typed);

/** A keyboard that stands at the bottom while a field has the focus, in the height of a real one. It types nothing. */
export function playedKeyboard(platform: Phone['platform'], shown: boolean): Phone['keyboard'] {
  const panel = document.createElement('div');
  panel.style.cssText = `position: fixed; inset: auto 0 0; height: ${HEIGHT}px; z-index: 100000; background: #c9ced6; display: grid; place-items: center;`;
  panel.textContent = '键盘';
  // Whoever taps a key stays in the field.
  panel.addEventListener('pointerdown', (event) => event.preventDefault());
  panel.addEventListener('mousedown', (event) => event.preventDefault());

  const events = new EventTarget();
  const listenTo = (event: string, handler: () => void) => {
    // The same function may listen twice.
    const own = () => handler();
    events.addEventListener(event, own);
    return () => events.removeEventListener(event, own);
  };
  const open = (show: boolean) => {
    // Phones report it again at each field.
    if (!show && !panel.isConnected) return;
    if (show) document.documentElement.append(panel);
    else panel.remove();
    // Android shrinks the app's view by itself.
    if (platform === 'android') document.body.style.height = show ? `calc(100% - ${HEIGHT}px)` : '';
    events.dispatchEvent(new Event(show ? 'show' : 'hide'));
  };
  let leaving: ReturnType<typeof setTimeout> | undefined;
  const follow = (target: EventTarget | null) => {
    clearTimeout(leaving);
    if (takesText(target)) open(true);
    // A tap on a button has reached it before the room comes back.
    else leaving = setTimeout(() => open(false), 200);
  };
  if (shown) {
    document.addEventListener('focusin', ({ target }) => follow(target));
    document.addEventListener('focusout', ({ relatedTarget }) => follow(relatedTarget));
  }

  return {
    isOpen: () => panel.isConnected,
    close: () => (document.activeElement as HTMLElement | null)?.blur(),
    disableScroll: () => undefined,
    onShow: (handler) => listenTo('show', () => handler(HEIGHT)),
    onHide: (handler) => listenTo('hide', handler),
  };
}
