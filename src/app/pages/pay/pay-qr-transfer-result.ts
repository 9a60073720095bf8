import { Component, input, output } from '@angular/core';
import { QrCodeComponent } from '../../shared/components/qr-code';
import type { PayQrTransferState } from '../../store/pay-qr-transfer/reducer';
import { PaySignComponent } from './pay-sign';

@Component({
  selector: 'pay-qr-transfer-result',
  imports: [PaySignComponent, QrCodeComponent],
  template: `
    @if (form().result; as result) {
      @if (!late() && result.qrImg; as text) {
        <cc-qr-code class="code" [text]="text" />
      }
      <div class="facts">
        @if (!late()) {
          <p>请在付款页面的备注信息填写{{ result.remark }}</p>
        }
        <p>充值用户名：{{ form().remark }}</p>
        <p>充值金额：{{ form().ranAmount }}</p>
      </div>
      <div class="buttons">
        <button class="btn grey" type="button" (click)="cancelOrder.emit(result.orderID)">取消订单</button>
        <button class="btn" type="button" (click)="submitOrder.emit(result.orderID)">已支付提交订单</button>
      </div>
    }
    @if (!late()) {
      <pay-sign [app]="app()" [saved]="saved()">! 扫码付款后请联系在线客服，并提供充值订单号！</pay-sign>
    }
  `,
  host: { class: 'card' },
  styleUrl: './code-result.scss',
})
export class PayQrTransferResultComponent {
  readonly form = input.required<PayQrTransferState>();
  /** Nobody should pay any more: what invites to it goes. */
  readonly late = input.required<boolean>();
  readonly app = input.required<string>();
  readonly saved = input.required<boolean | null>();
  readonly cancelOrder = output<string | number>();
  readonly submitOrder = output<string | number>();
}
