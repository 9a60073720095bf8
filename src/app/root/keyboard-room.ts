import type { Phone } from '../device/phone';
import { fieldInUse } from '../core/helpers/focus';

/**
 * A phone's keyboard takes its room from the app, in which everything gives way by itself; the field in use stays in
 * sight. On Android the window becomes lower.
 */
export function giveKeyboardRoom(app: HTMLElement, phone: Phone | null): void {
  if (phone?.platform === 'ios') setIos(app, phone);
  else if (!phone) fillWhatIsSeen(app);
  new ResizeObserver(() => fieldInUse()?.scrollIntoView({ block: 'nearest' })).observe(app);
}

/** The view would be pushed up instead. */
function setIos(app: HTMLElement, { keyboard }: Phone): void {
  const height = app.clientHeight;
  keyboard.disableScroll(true);
  keyboard.onShow((keyboardHeight) => (app.style.height = `${height - keyboardHeight}px`));
  keyboard.onHide(() => (app.style.height = '100%'));
}

/** Many browsers lay their keyboard over the page, and move what is left of it. */
function fillWhatIsSeen(app: HTMLElement): void {
  const seen = visualViewport;
  if (!seen) return;
  const fill = () => {
    // Two fingers that enlarge the page leave it as high as it is.
    const height = seen.height * seen.scale;
    const isCovered = document.documentElement.clientHeight - height > 1;
    app.style.height = isCovered ? `${height}px` : '';
    app.style.top = isCovered && seen.scale === 1 ? `${seen.offsetTop}px` : '';
  };
  seen.addEventListener('resize', fill);
  seen.addEventListener('scroll', fill);
}
