import { browserNetwork } from '../device/phone';

const NOTHING = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7';

/**
 * A picture that cannot be had leaves its place empty; the browser would put a sign there. Those with a text show it.
 * When the network is back, all are asked for again.
 */
export function hideMissingPictures(): void {
  const addresses = new WeakMap<HTMLImageElement, string>();
  const replace = ({ target }: Event) => {
    if (!(target instanceof HTMLImageElement) || target.src === NOTHING) return;
    addresses.set(target, target.src);
    if (!target.alt) target.src = NOTHING;
  };
  const askAgain = () => {
    for (const picture of document.images) {
      const address = addresses.get(picture);
      // It may have been given another picture since.
      if (address && [address, NOTHING].includes(picture.src)) picture.src = address;
    }
  };
  // Pictures report to nobody above them.
  document.addEventListener('error', replace, { capture: true });
  browserNetwork.onConnect(askAgain);
}
