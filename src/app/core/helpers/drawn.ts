/** Whether it takes up room on its page, be it in sight or not. */
export const isDrawn = (element: Element): boolean => element.getClientRects().length > 0;

/** When the screen shows the page, or after a second: a tab in the background is never drawn. */
export function whenDrawn(page: Promise<unknown> = Promise.resolve()): Promise<unknown> {
  const drawn = page.then(() => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve))));
  return Promise.race([drawn, new Promise((resolve) => setTimeout(resolve, 1000))]);
}
