import { ChangeDetectionStrategy, Component, input, signal } from '@angular/core';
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
        <img class="code" [src]="address" alt="二维码" (error)="lost.set(true)" />
      }
    }
    <pay-sign [app]="app()" [saved]="saved()">！</pay-sign>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'card' },
  styleUrl: './code-result.scss',
})
export class PayQrResultComponent {
  readonly form = input.required<PayQrState>();
  readonly app = input.required<string>();
  readonly saved = input.required<boolean | null>();
  protected readonly lost = signal(false);
}
