import { openWindows } from '../core/open-windows';

/** Escape closes what lies open over the pages. While a message is shown, Ionic would give the key to the message, which ignores it. */
export function closeBelowMessages(): void {
  document.addEventListener('keydown', ({ key }) => {
    if (key !== 'Escape' || !document.querySelector('ion-toast:not(.overlay-hidden)')) return;
    const top = openWindows().at(-1);
    if (top?.backdropDismiss) void top.dismiss(undefined, 'backdrop');
  });
}
