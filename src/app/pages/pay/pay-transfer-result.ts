import { Component, computed, input, output } from '@angular/core';
import { copyText } from '../../device/clipboard';
import { CueBarComponent } from '../../shared/components/cue-bar';
import type { PayTransferResult } from '../../store/pay-transfer/actions';

const rows = [
  ['存入银行: ', 'bankName'],
  ['真实姓名: ', 'bankUserName'],
  ['存入金额: ', 'depositMoney'],
  ['银行卡号: ', 'bankCardNo'],
  ['附言: ', 'postScript'],
] as const;

/** The account that the member pays into, with what belongs into the transfer. */
@Component({
  selector: 'pay-transfer-result',
  imports: [CueBarComponent],
  templateUrl: './pay-transfer-result.html',
  styleUrl: './pay-transfer-result.scss',
  host: { class: 'stack' },
})
export class PayTransferResultComponent {
  readonly result = input.required<PayTransferResult>();
  /** Nobody should pay any more: the account goes, and whatever else invites to it. */
  readonly late = input.required<boolean>();
  readonly type = input.required<string>();
  readonly payTypeGroupName = input.required<string>();
  readonly min = input<number>();
  readonly cancelOrder = output<string | number>();
  readonly submitOrder = output<string | number>();
  readonly copySuccess = output();
  readonly toBrowser = output<string>();

  protected readonly rows = computed(() => (this.late() ? rows.filter(([, field]) => !field.startsWith('bank')) : rows));

  protected async copy(text: string | number): Promise<void> {
    if (await copyText(`${text ?? ''}`)) this.copySuccess.emit();
  }
}
