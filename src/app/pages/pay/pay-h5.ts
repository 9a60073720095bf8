import { Component } from '@angular/core';
import { PayPageType } from '../../services/pay.provider';
import { PayH5Actions } from '../../store/pay-h5/actions';
import { getPayH5State } from '../../store/selectors';
import { DepositPage } from './deposit-page';
import { depositParts } from './deposit-steps';
import { PayToBrowserComponent } from './pay-to-browser';

@Component({
  selector: 'page-pay-h5',
  imports: [depositParts, PayToBrowserComponent],
  template: `
    <cc-page [title]="method()?.pfName ?? ''">
      @if (method(); as method) {
        <deposit-steps [answered]="answered()" [late]="late()" [handled]="handled()">
          <pay-h5-input
            ask
            [method]="method"
            [form]="form()"
            [remark]="method.remark"
            (changeRequestAmount)="handleChangeAmount($event)"
            (deposit)="handleDeposit()"
          />
          <pay-to-browser [payUrl]="form().payUrl" />
        </deposit-steps>
      } @else {
        <cc-load-state of="payList" />
      }
    </cc-page>
  `,
})
export class PayH5Page extends DepositPage {
  protected readonly pageType = PayPageType.H5;
  protected readonly actions = PayH5Actions;
  protected readonly form = this.store.selectSignal(getPayH5State);
}
