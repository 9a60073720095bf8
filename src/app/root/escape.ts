interface Overlay extends HTMLElement {
  backdropDismiss: boolean;
  dismiss(data: undefined, role: string): Promise<boolean>;
}

/** Escape closes what lies open over the pages. While a message is shown, Ionic would give the key to the message, which ignores it. */
export function closeBelowMessages(): void {
  document.addEventListener('keydown', ({ key }) => {
    if (key !== 'Escape' || !document.querySelector('ion-toast:not(.overlay-hidden)')) return;
    const open = document.querySelectorAll<Overlay>(':is(ion-action-sheet, ion-alert, ion-modal, ion-popover):not(.overlay-hidden)');
    const top = [...open].at(-1);
    if (top?.backdropDismiss) void top.dismiss(undefined, 'backdrop');
  });
}
