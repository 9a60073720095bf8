import { ElementRef, Signal, inject, signal } from '@angular/core';
import { QR_SCREENSHOT_EVENT, listen } from '../../core/app-events';
import { HTTP_TIMEOUT } from '../../core/constants';
import { PHONE, Phone } from '../../device/phone';
import { within } from '../../device/within';

const ALBUM = 'QR_DEPOSIT';

/**
 * For a page that shows a payment code: saves the screen into the phone's album when asked to. False where the member
 * has to do it, in a browser or when the phone refuses or says nothing; null until that is known.
 */
export function codeSaved(): Signal<boolean | null> {
  const phone = inject(PHONE);
  const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const saved = signal(phone ? null : false);
  listen(QR_SCREENSHOT_EVENT, () => {
    if (phone)
      codeShown(page)
        .then(() => within(HTTP_TIMEOUT, save(phone)))
        .then(
          () => saved.set(true),
          () => saved.set(false),
        );
  });
  return saved.asReadonly();
}

async function save({ album, captureScreen }: Phone): Promise<void> {
  const picture = await captureScreen(80);
  await album.authorize();
  await album.save(picture, ALBUM);
}

/** The code has loaded, if only at a second try, and a finger could touch it: it has risen, and nothing lies over it. */
async function codeShown(page: HTMLElement): Promise<void> {
  while (page.isConnected) {
    const code = page.querySelector<HTMLImageElement>('img.code, .code img');
    if (code && code.naturalWidth > 0) {
      const { x, y, width, height } = code.getBoundingClientRect();
      if (document.elementFromPoint(x + width / 2, y + height / 2) === code) return;
    }
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  throw new Error('The page has gone before its code came.');
}
