import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PageCode } from '../../core/nav/page-code';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { PayPageType } from '../../services/pay.provider';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { SelectFieldComponent } from '../../shared/components/select-field';
import { TextFieldComponent } from '../../shared/components/text-field';
import type { DepositMethod } from '../../store/deposit/deposit-form';
import type { PayPageArg } from '../../store/deposit/pay-page-arg';
import { PayTransferActions } from '../../store/pay-transfer/actions';
import { getBankOptionsByGroup, getPayTransferState } from '../../store/selectors';
import { DepositInputComponent } from './deposit-input';
import { DepositPage } from './deposit-page';
import { DepositStepsComponent } from './deposit-steps';
import { PayTransferResultComponent } from './pay-transfer-result';

@Component({
  selector: 'page-pay-transfer',
  imports: [
    DepositInputComponent,
    DepositStepsComponent,
    LoadStateComponent,
    PageComponent,
    PayTransferResultComponent,
    SelectFieldComponent,
    TextFieldComponent,
  ],
  templateUrl: './pay-transfer.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PayTransferPage extends DepositPage {
  private readonly util = inject(UtilProvider);
  private readonly view = inject(ViewProvider);
  protected readonly pageType = PayPageType.TRANSFER;
  protected readonly actions = PayTransferActions;
  protected readonly form = this.store.selectSignal(getPayTransferState);
  protected readonly answered = computed(() => !!this.form().result);
  protected override readonly declares = true;
  private readonly banks = computed(() => this.store.selectSignal(getBankOptionsByGroup(`${this.method()?.pfID}`)));
  protected readonly bankOptions = computed(() => this.banks()());

  constructor() {
    super();
    inject(PageCode).prepare('PayTransferPopPage');
  }

  protected override methodOf(method: PayPageArg): DepositMethod {
    return { ...super.methodOf(method), randomDecimal: Number(method.randomDecimal ?? 0), payTypeName: method.payTypeName ?? '' };
  }

  protected handleSelectBank(bankCode: string): void {
    this.store.dispatch(PayTransferActions.SelectBankCode(bankCode));
  }

  protected handleChangeRemark(name: string): void {
    this.store.dispatch(PayTransferActions.ChangeRemark(name));
  }

  protected handleCopySuccess(): void {
    this.store.dispatch(PayTransferActions.Copy());
  }

  protected handleToSubmitOrder(orderID: string | number): void {
    this.store.dispatch(PayTransferActions.SubmitOrder(orderID));
  }

  protected handleToCancelOrder(orderID: string | number): void {
    void this.view.createConfirm('确认', '确认要取消该订单吗?', () => this.store.dispatch(PayTransferActions.CancelOrder(orderID)));
  }

  protected handleToBrowser(address: string): void {
    this.util.toBrowser(address);
  }
}
