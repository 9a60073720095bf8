/** What lies over the pages: dialogs, menus and windows. */
export const windows = 'ion-action-sheet, ion-alert, ion-modal, ion-popover';

/** The topmost stands last. */
export const openWindows = () => [...document.querySelectorAll<HTMLIonModalElement>(`:is(${windows}):not(.overlay-hidden)`)];
