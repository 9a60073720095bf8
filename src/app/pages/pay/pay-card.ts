/*
 * Page for a deposit by card: the common deposit form with a choice of bank, then the part that is
 * given payUrl. The base class decides when method() is set and when the form counts as answered;
 * until there is a method, the load state of the list is shown. What the member enters goes to the
 * slice as an action and comes back through form().
 */
import { Component, computed } from '@angular/core';
import { dispatches } from '../../core/dispatches';
import { PayPageType } from '../../services/pay.provider';
import { SelectFieldComponent } from '../../shared/components/select-field';
import { PayCardActions } from '../../store/pay-card/actions';
import { getBankOptionsByGroup, getPayCardState } from '../../store/selectors';
import { DepositPage } from './deposit-page';
import { depositParts } from './deposit-steps';
import { PayToBrowserComponent } from './pay-to-browser';

@Component({
  selector: 'page-pay-card',
  imports: [depositParts, PayToBrowserComponent, SelectFieldComponent],
  template: `
    <cc-page [title]="method()?.pfName ?? ''">
      @if (method(); as method) {
        <deposit-steps [answered]="answered()" [late]="late()" [handled]="handled()">
          <pay-card-input
            ask
            [method]="method"
            [form]="form()"
            [remark]="method.remark"
            [titled]="false"
            (changeRequestAmount)="handleChangeAmount($event)"
            (deposit)="handleDeposit()"
          >
            <cc-select-field
              inline
              label="选择银行："
              hint="请选择银行"
              [options]="bankOptions()"
              [value]="form().bankCode"
              (choose)="handleSelectBank($event)"
            />
          </pay-card-input>
          <pay-to-browser [payUrl]="form().payUrl" />
        </deposit-steps>
      } @else {
        <cc-load-state of="payList" />
      }
    </cc-page>
  `,
})
export class PayCardPage extends DepositPage {
  /**
   * Also part of the key under which an order is kept, so one made here isn't found by the page of
   * another type.
   */
  protected readonly pageType = PayPageType.CARD;
  protected readonly actions = PayCardActions;
  protected readonly form = this.store.selectSignal(getPayCardState);
  /**
   * The selector depends on pfID, so it is built anew when method() changes. Before a method is
   * known, it is asked for the text "undefined".
   */
  protected readonly bankOptions = computed(() => this.store.selectSignal(getBankOptionsByGroup(`${this.method()?.pfID}`))());

  protected readonly handleSelectBank = dispatches(PayCardActions.SelectBankCode);
}
