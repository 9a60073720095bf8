const NOTHING = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7';

/**
 * A picture that cannot be had leaves its place empty; the browser would put a sign there. Those with a text show it.
 * When the network is back, all are asked for again.
 */
export function hideMissingPictures(): void {
  const replace = ({ target }: Event) => {
    if (!(target instanceof HTMLImageElement) || target.src === NOTHING) return;
    target.dataset['missing'] = target.src;
    if (!target.alt) target.src = NOTHING;
  };
  // Pictures report to nobody above them.
  document.addEventListener('error', replace, { capture: true });
  addEventListener('online', () => {
    for (const picture of document.querySelectorAll<HTMLImageElement>('img[data-missing]')) {
      const address = picture.dataset['missing']!;
      delete picture.dataset['missing'];
      if (picture.src === NOTHING || picture.src === address) picture.src = address;
    }
  });
}
