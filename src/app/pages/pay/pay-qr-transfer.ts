import { Component, computed } from '@angular/core';
import { PayPageType } from '../../services/pay.provider';
import { TextFieldComponent } from '../../shared/components/text-field';
import { PayQrTransferActions } from '../../store/pay-qr-transfer/actions';
import { getPayQrTransferState } from '../../store/selectors';
import { codeSaved } from './code-album';
import { DeclaredDepositPage } from './deposit-page';
import { depositParts } from './deposit-steps';
import { PayQrTransferResultComponent } from './pay-qr-transfer-result';

/** The app in which a method's code is paid, and the name it goes by. */
const apps: Record<string, { app: string; label: string; hint: string } | undefined> = {
  19: { app: '微信', label: '微信昵称：', hint: '请输入微信昵称' },
  20: { app: '支付宝', label: '实名/昵称：', hint: '请输入真实姓名或者支付宝昵称' },
};

@Component({
  selector: 'page-pay-qr-transfer',
  imports: [depositParts, PayQrTransferResultComponent, TextFieldComponent],
  template: `
    <cc-page [title]="method()?.pfName ?? ''">
      @if (method(); as method) {
        <deposit-steps [answered]="answered()" [late]="late()" [handled]="handled()">
          <pay-qr-transfer-input
            ask
            submit="确    定"
            [method]="method"
            [form]="form()"
            (changeRequestAmount)="handleChangeAmount($event)"
            (deposit)="handleDeposit()"
          >
            @if (payer(); as payer) {
              <!-- Beside its label, the longer hint has no room on a narrow phone. -->
              <cc-text-field [label]="payer.label" [hint]="payer.hint" [value]="form().remark" (valueChange)="handleChangeRemark($event)" />
            }
          </pay-qr-transfer-input>
          <pay-qr-transfer-result
            declared
            [form]="form()"
            [late]="late()"
            [app]="payer()?.app ?? method.pfName ?? ''"
            [saved]="saved()"
            (submitOrder)="handleToSubmitOrder($event)"
            (cancelOrder)="handleToCancelOrder($event)"
          />
        </deposit-steps>
      } @else {
        <cc-load-state of="payList" />
      }
    </cc-page>
  `,
})
export class PayQrTransferPage extends DeclaredDepositPage {
  protected readonly pageType = PayPageType.QR_TRANSFER;
  protected readonly actions = PayQrTransferActions;
  protected readonly form = this.store.selectSignal(getPayQrTransferState);
  protected readonly saved = codeSaved();
  protected readonly payer = computed(() => apps[this.method()?.type ?? '']);
}
