import { ElementRef, Signal, inject, signal } from '@angular/core';
import { QR_SCREENSHOT_EVENT, listen } from '../../core/app-events';
import { PHONE, Phone } from '../../device/phone';

const ALBUM = 'QR_DEPOSIT';

/**
 * For a page that shows a payment code: saves the screen into the phone's album when asked to. False where the member
 * has to do it, in a browser or when the phone refuses.
 */
export function codeSaved(): Signal<boolean> {
  const phone = inject(PHONE);
  const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const saved = signal(phone !== null);
  listen(QR_SCREENSHOT_EVENT, () => {
    if (phone) save(phone, page).catch(() => saved.set(false));
  });
  return saved.asReadonly();
}

async function save({ album, captureScreen }: Phone, page: HTMLElement): Promise<void> {
  await codeShown(page);
  const picture = await captureScreen(80);
  await album.authorize();
  await album.save(picture, ALBUM);
}

/** The code has loaded, and nothing moves any more. */
async function codeShown(page: HTMLElement): Promise<void> {
  for (let tries = 0; tries < 100; tries++) {
    const code = page.querySelector<HTMLImageElement>('img.code, .code img');
    const moves = page.getAnimations({ subtree: true }).some(({ playState }) => playState === 'running');
    if (code?.complete && code.naturalWidth > 0 && !moves) return;
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  throw new Error('The code did not load.');
}
