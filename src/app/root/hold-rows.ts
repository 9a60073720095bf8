import { arrives } from '../core/before-change';

/** What comes on top of a list would push away what somebody reads there. Most browsers hold it, Safari doesn't. */
export function holdRowsInView(): void {
  if (CSS.supports('overflow-anchor', 'auto')) return;
  arrives.subscribe(() => {
    const row = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
    const area = scrolledAround(row);
    if (!row || !area) return;
    const { scrollTop } = area;
    const { top } = row.getBoundingClientRect();
    // Tells once when the change is laid out, just before it is painted.
    const laidOut = new ResizeObserver(() => {
      laidOut.disconnect();
      // Whoever has been scrolled since then stands where they belong.
      if (row.isConnected && area.scrollTop === scrollTop) area.scrollTop += row.getBoundingClientRect().top - top;
    });
    laidOut.observe(area);
  });
}

/** At its beginning a list shows what is new. */
function scrolledAround(row: Element | null): Element | null {
  if (!row || row.scrollTop !== 0) return row;
  return scrolledAround(row.assignedSlot ?? row.parentElement ?? (row.getRootNode() as ShadowRoot).host ?? null);
}
