const NOTHING = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7';

/** A picture that cannot be had leaves its place empty; the browser would put a sign there. Those with a text show it. */
export function hideMissingPictures(): void {
  const replace = ({ target }: Event) => {
    if (target instanceof HTMLImageElement && !target.alt && target.src !== NOTHING) target.src = NOTHING;
  };
  // Pictures report to nobody above them.
  document.addEventListener('error', replace, { capture: true });
}
