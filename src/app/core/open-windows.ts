import { isDrawn } from './helpers/drawn';

/** What lies over the pages: dialogs, menus and windows. */
export const windows = 'ion-action-sheet, ion-alert, ion-modal, ion-popover';

/** The topmost stands last. */
export const openWindows = () => [...document.querySelectorAll<HTMLIonModalElement>(`:is(${windows}):not(.overlay-hidden)`)];

/** Whether its page is the one that the member uses: no other one stands or lies over it. */
export const isInUse = (element: Element): boolean => isDrawn(element) && openWindows().length === 0;
