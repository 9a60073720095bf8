/*
 * Tries closeBelowMessages() on plain elements named like Ionic's overlays, whose dismiss() only
 * notes their name.
 */
import { closeBelowMessages } from './escape';

it('closes a window by Escape while a message stands over it, but no dialog that wants an answer', () => {
  closeBelowMessages();
  const dismissed: string[] = [];
  const open = (name: string, backdropDismiss: boolean) => {
    // By their index, Ionic knows them as its own, too: it may listen in the same document.
    const overlay = Object.assign(document.createElement(name), { backdropDismiss, overlayIndex: 1, dismiss: () => dismissed.push(name) });
    document.body.append(overlay);
    return overlay;
  };
  const press = (key: string) => document.body.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
  // The toast comes last, yet the modal beneath it must get the key.
  const all = [open('ion-modal', true), open('ion-toast', false)];
  press('Enter');
  press('Escape');
  expect(dismissed).toEqual(['ion-modal']);
  // The noted modal is still in the document, so it would be noted twice if the alert didn't stop
  // the key.
  all.push(open('ion-alert', false));
  press('Escape');
  expect(dismissed).toEqual(['ion-modal']);
  for (const overlay of all) overlay.remove();
});
