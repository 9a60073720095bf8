import { openWindows } from '../core/open-windows';

/** Ionic locks the pages beneath a window. Of two that close together each leaves that to the other: the last one frees them. */
export function freePageBehindWindows(): void {
  for (const kind of ['ActionSheet', 'Alert', 'Modal', 'Popover'])
    document.addEventListener(`ion${kind}DidDismiss`, ({ target }) => {
      if (openWindows().some((window) => window !== target)) return;
      document.body.classList.remove('backdrop-no-scroll');
      document.querySelector('ion-app > ion-nav')?.removeAttribute('aria-hidden');
    });
}
