import { Component, OnInit, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { dispatches } from '../../core/dispatches';
import { WindowComponent } from '../../shared/components/window';
import { PayTransferActions } from '../../store/pay-transfer/actions';
import { toPayList } from './deposit-page';

/** Shows once more what is to be paid, before an order is made of it. */
@Component({
  selector: 'page-pay-transfer-pop',
  imports: [WindowComponent],
  template: `
    @if (payTypeName() !== undefined) {
      <cc-window label="确认充值金额">
        <h2 class="h">确认充值金额</h2>
        <p class="amount">{{ ranAmount() }}元</p>
        <p>支付方式: {{ payTypeName() }}</p>
        <p class="s muted">提示(必看): 17:00以后以及非工作日时间，每笔请拆分5万以内进行转账，否则将延迟到账</p>
        <div class="row">
          <button class="btn grow" type="button" (click)="handleSubmit()">确&nbsp;&nbsp;&nbsp;&nbsp;定</button>
          <button class="btn grey grow" type="button" (click)="handleClose()">取&nbsp;&nbsp;&nbsp;&nbsp;消</button>
        </div>
      </cc-window>
    }
  `,
  styles: `
    cc-window {
      text-align: center;
    }
    .amount {
      margin: 12px 0;
      font-size: 28px;
      font-weight: 600;
      color: var(--brand-text);
    }
    .row {
      margin-top: 16px;
    }
  `,
})
export class PayTransferPopPage implements OnInit {
  readonly ranAmount = input<string | number>('');
  /** Only the deposit form says it: an address names nothing to be confirmed. */
  readonly payTypeName = input<string>();
  private readonly store = inject(Store);

  protected readonly handleClose = dispatches(AppActions.ModalDismiss);

  ngOnInit(): void {
    if (this.payTypeName() === undefined) toPayList(this.store);
  }

  protected handleSubmit(): void {
    this.handleClose();
    this.store.dispatch(PayTransferActions.SubmitPay());
  }
}
