/** Where the browser finds by itself what is to be scrolled. */
const own = 'ion-content, ion-modal, ion-alert, ion-action-sheet, cc-domain-health';

/** On a desk, the wheel and the keys scroll the page that is shown, wherever the mouse and the focus are. */
export function scrollFromAnywhere(): void {
  document.addEventListener('wheel', (event) => {
    if (!event.ctrlKey && !(event.target as Element).closest(own)) void scroll((area) => area.scrollBy(0, event.deltaY));
  });
  document.addEventListener('keydown', (event) => {
    const step = !(event.target as Element).closest(`${own}, input, textarea, cc-keyboard`) && !event.defaultPrevented && steps[event.key];
    if (step) void scroll((area) => area.scrollTo({ top: step(area), behavior: 'smooth' }));
  });
}

/** The mouse pulls a list by its games, too. */
export function pullByAnything(): void {
  let pulled = false;
  // The browser would drag pictures and links out of it. Text goes where the member wants it.
  document.addEventListener('dragstart', (event) => (event.target as Element).matches?.('img, a') && event.preventDefault());
  document.addEventListener('pointerdown', () => (pulled = false), { capture: true });
  document.addEventListener('ionPull', () => (pulled = true));
  // The game that is let go doesn't open.
  document.addEventListener('click', (event) => pulled && event.detail > 0 && event.stopImmediatePropagation(), { capture: true });
}

const steps: Record<string, (area: HTMLElement) => number> = {
  PageDown: ({ scrollTop, clientHeight }) => scrollTop + clientHeight * 0.9,
  PageUp: ({ scrollTop, clientHeight }) => scrollTop - clientHeight * 0.9,
  ArrowDown: ({ scrollTop }) => scrollTop + 60,
  ArrowUp: ({ scrollTop }) => scrollTop - 60,
  End: ({ scrollHeight }) => scrollHeight,
  Home: () => 0,
};

async function scroll(how: (area: HTMLElement) => void): Promise<void> {
  if (document.querySelector('ion-alert, ion-action-sheet')) return;
  const contents = [...document.querySelectorAll('ion-content')].filter(
    (content) => !content.closest('.ion-page-hidden, .ion-page-invisible'),
  );
  const area = await contents.at(-1)?.getScrollElement();
  // Something that lies over a page may hold it still.
  if (area && getComputedStyle(area).overflowY !== 'hidden') how(area);
}
