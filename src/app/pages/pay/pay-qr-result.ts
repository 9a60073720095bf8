import { Component, ElementRef, effect, input, signal, viewChild } from '@angular/core';
import { timer } from 'rxjs';
import { HTTP_TIMEOUT } from '../../core/constants';
import { inSteps } from '../../device/within';
import { IconComponent } from '../../shared/components/icon';
import { QrCodeComponent } from '../../shared/components/qr-code';
import type { PayQrState } from '../../store/pay-qr/reducer';
import { PaySignComponent } from './pay-sign';

@Component({
  selector: 'pay-qr-result',
  imports: [IconComponent, PaySignComponent, QrCodeComponent],
  template: `
    @if (form().randomDecimal === 1) {
      <p>
        应支付金额：<b class="money plus">{{ form().ranAmount }}</b
        >元
      </p>
    }
    @if (form().qrUrl; as text) {
      <cc-qr-code class="code" [text]="text" />
    }
    @if (form().imageUrl; as address) {
      @if (lost()) {
        <button type="button" class="code lost" (click)="lost.set(false)"><cc-icon name="refresh" />获取二维码失败，请重试！</button>
      } @else {
        <img #picture class="code" [src]="address" alt="二维码" (error)="lost.set(true)" />
      }
    }
    <pay-sign [app]="app()" [saved]="saved()">！</pay-sign>
  `,
  host: { class: 'card' },
  styleUrl: './code-result.scss',
})
export class PayQrResultComponent {
  readonly form = input.required<PayQrState>();
  readonly app = input.required<string>();
  readonly saved = input.required<boolean | null>();
  protected readonly lost = signal(false);
  private readonly picture = viewChild<ElementRef<HTMLImageElement>>('picture');

  constructor() {
    // A dead line says nothing for minutes, and a second picture would wait for the same answer.
    effect((ended) => {
      const picture = this.picture()?.nativeElement;
      if (!picture) return;
      const patience = timer(HTTP_TIMEOUT, inSteps).subscribe(() => {
        if (picture.complete) return;
        picture.src = '';
        this.lost.set(true);
      });
      ended(() => patience.unsubscribe());
    });
  }
}
