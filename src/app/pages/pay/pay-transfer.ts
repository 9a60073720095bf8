import { Component, computed, inject } from '@angular/core';
import { dispatches } from '../../core/dispatches';
import { PageCode } from '../../core/nav/page-code';
import { UtilProvider } from '../../core/util.provider';
import { PayPageType } from '../../services/pay.provider';
import { SelectFieldComponent } from '../../shared/components/select-field';
import { TextFieldComponent } from '../../shared/components/text-field';
import type { DepositMethod } from '../../store/deposit/deposit-form';
import type { PayPageArg } from '../../store/deposit/pay-page-arg';
import { PayTransferActions } from '../../store/pay-transfer/actions';
import { getBankOptionsByGroup, getPayTransferState } from '../../store/selectors';
import { DeclaredDepositPage } from './deposit-page';
import { depositParts } from './deposit-steps';
import { PayTransferResultComponent } from './pay-transfer-result';

@Component({
  selector: 'page-pay-transfer',
  imports: [depositParts, PayTransferResultComponent, SelectFieldComponent, TextFieldComponent],
  templateUrl: './pay-transfer.html',
})
export class PayTransferPage extends DeclaredDepositPage {
  private readonly util = inject(UtilProvider);
  protected readonly pageType = PayPageType.TRANSFER;
  protected readonly actions = PayTransferActions;
  protected readonly form = this.store.selectSignal(getPayTransferState);
  protected readonly bankOptions = computed(() => this.store.selectSignal(getBankOptionsByGroup(`${this.method()?.pfID}`))());

  protected readonly handleSelectBank = dispatches(PayTransferActions.SelectBankCode);
  protected readonly handleCopySuccess = dispatches(PayTransferActions.Copy);
  protected readonly handleToBrowser = (address: string): void => this.util.toBrowser(address);

  constructor() {
    super();
    inject(PageCode).prepare('PayTransferPopPage');
  }

  protected override methodOf(method: PayPageArg): DepositMethod {
    return { ...super.methodOf(method), randomDecimal: Number(method.randomDecimal ?? 0), payTypeName: method.payTypeName ?? '' };
  }
}
