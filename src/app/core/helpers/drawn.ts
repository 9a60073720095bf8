/** Whether it takes up room on its page, be it in sight or not. */
export const isDrawn = (element: Element): boolean => element.getClientRects().length > 0;
