/*
 * Draws the text as a QR code into a data URL, anew whenever the input changes.
 */
import { Component, effect, input, signal } from '@angular/core';
import qrCode from 'qrcode';

/** A text that another device reads with its camera. */
@Component({
  selector: 'cc-qr-code',
  template: `
    @if (picture(); as picture) {
      <img [src]="picture" alt="二维码" />
    }
  `,
  styles: `
    :host {
      display: block;
      width: 180px;
      height: 180px;
    }
    img {
      width: 100%;
    }
  `,
})
export class QrCodeComponent {
  readonly text = input('');
  protected readonly picture = signal<string | null>(null);

  constructor() {
    effect(() => void this.draw(this.text()));
  }

  private async draw(text: string): Promise<void> {
    // The old code goes at once, lest it be scanned for the new text.
    this.picture.set(null);
    if (!text) return;
    const picture = await qrCode.toDataURL(text, { width: 540, margin: 1 }).catch(() => null);
    // Drawing is asynchronous: a result that comes after the text has changed is dropped. A failed
    // one is null and shows no image.
    if (text === this.text()) this.picture.set(picture);
  }
}
