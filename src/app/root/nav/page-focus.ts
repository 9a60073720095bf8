import { giveBackFocus } from '../../core/helpers/focus';

/** Who goes by keyboard finds a page that was covered by another one as they left it. */
export function rememberPageFocus(): void {
  const last = new WeakMap<EventTarget, Element | null>();
  const listen = (moment: string, act: (page: Element) => void) =>
    document.addEventListener(moment, ({ target }) => act(target as Element), { capture: true });
  listen('ionViewWillLeave', (page) => last.set(page, page.contains(document.activeElement) ? document.activeElement : null));
  listen('ionViewDidEnter', (page) => {
    const focused = document.activeElement;
    // Unless the member has gone on already, it is nowhere, or still on the page that is about to be removed.
    if (focused === document.body || (focused?.closest('ion-nav') && !page.contains(focused))) giveBackFocus(last.get(page));
  });
}
