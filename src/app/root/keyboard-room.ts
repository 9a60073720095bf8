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
  keyboard.disableScroll(true);
  keyboard.onShow((height) => resize(app, `calc(100% - ${height}px)`, true));
  keyboard.onHide(() => resize(app, '100%', false));
}

/** The phone's lower edge needs no room of its own while the keyboard lies there. */
function resize(app: HTMLElement, height: string, isCovered: boolean): void {
  app.style.height = height;
  app.style.setProperty('--ion-safe-area-bottom', isCovered ? '0px' : null);
}

/** Many browsers lay their keyboard over the page, and move what is left of it. */
function fillWhatIsSeen(app: HTMLElement): void {
  const seen = visualViewport;
  if (!seen) return;
  const fill = () => {
    // Two fingers that enlarge the page leave it as high as it is.
    const height = seen.height * seen.scale;
    const isCovered = document.documentElement.clientHeight - height > 1;
    resize(app, isCovered ? `${height}px` : '', isCovered);
    app.style.top = isCovered && seen.scale === 1 ? `${seen.offsetTop}px` : '';
  };
  seen.addEventListener('resize', fill);
  seen.addEventListener('scroll', fill);
}
