import { Component, computed } from '@angular/core';
import { PayPageType } from '../../services/pay.provider';
import { PayQrActions } from '../../store/pay-qr/actions';
import { getPayQrState } from '../../store/selectors';
import { codeSaved } from './code-album';
import { DepositPage } from './deposit-page';
import { depositParts } from './deposit-steps';
import { PayQrResultComponent } from './pay-qr-result';
import { PayToBrowserComponent } from './pay-to-browser';

/** The app in which a method's code is paid. */
const apps: Record<string, string> = {
  2: '微信',
  21: '微信',
  3: '支付宝',
  22: '支付宝',
  4: 'QQ',
  9: '京东',
  10: '银联',
  11: '快捷支付',
};

@Component({
  selector: 'page-pay-qr',
  imports: [depositParts, PayQrResultComponent, PayToBrowserComponent],
  template: `
    <cc-page [title]="method()?.pfName ?? ''">
      @if (method(); as method) {
        <deposit-steps [answered]="answered()" [late]="late()" [handled]="handled()">
          <pay-qr-input
            ask
            bonus
            submit="确    定"
            [method]="method"
            [form]="form()"
            [remark]="method.remark"
            (changeRequestAmount)="handleChangeAmount($event)"
            (deposit)="handleDeposit()"
          />
          @if (form().payUrl; as payUrl) {
            <pay-to-browser [payUrl]="payUrl" />
          } @else {
            <pay-qr-result [form]="form()" [app]="app()" [saved]="saved()" />
          }
        </deposit-steps>
      } @else {
        <cc-load-state of="payList" />
      }
    </cc-page>
  `,
})
export class PayQrPage extends DepositPage {
  protected readonly pageType = PayPageType.QR;
  protected readonly actions = PayQrActions;
  protected readonly form = this.store.selectSignal(getPayQrState);
  protected readonly saved = codeSaved();
  protected readonly app = computed(() => apps[this.method()?.type ?? ''] ?? this.method()?.pfName ?? '');
}
