import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { QrCodeComponent } from '../../shared/components/qr-code';
import type { PayQrState } from '../../store/pay-qr/reducer';
import { PaySignComponent } from './pay-sign';

@Component({
  selector: 'pay-qr-result',
  imports: [PaySignComponent, QrCodeComponent],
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
      <img class="code" [src]="address" alt="二维码" />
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
  readonly saved = input.required<boolean>();
}
