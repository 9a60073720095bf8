import { Component, OnInit, booleanAttribute, computed, input, output } from '@angular/core';
import { times } from '../../core/helpers/numbers';
import { ConfirmFormComponent } from '../../shared/components/confirm-form';
import { CueBarComponent } from '../../shared/components/cue-bar';
import { TextFieldComponent } from '../../shared/components/text-field';
import { FeePipe } from '../../shared/pipes/fee';
import { MoneyPipe } from '../../shared/pipes/money';
import type { DepositForm } from '../../store/deposit/deposit-form';
import type { PayPageArg } from '../../store/deposit/pay-page-arg';

/** The form of every deposit: limits and fee, what the method itself asks for, and the amount. */
@Component({
  selector: 'pay-card-input, pay-h5-input, pay-qr-input, pay-transfer-input, pay-qr-transfer-input',
  imports: [ConfirmFormComponent, CueBarComponent, FeePipe, MoneyPipe, TextFieldComponent],
  templateUrl: './deposit-input.html',
  styleUrl: './deposit-input.scss',
  host: { class: 'stack' },
})
export class DepositInputComponent implements OnInit {
  readonly method = input.required<PayPageArg>();
  readonly form = input.required<DepositForm>();
  /** Fixed amounts joined by ",", instead of a field. */
  readonly remark = input<string | number | null>();
  /** The amount chosen stands in the title of the fixed ones. */
  readonly titled = input(true);
  readonly bonus = input(false, { transform: booleanAttribute });
  readonly submit = input('确定');
  readonly changeRequestAmount = output<string | number>();
  readonly deposit = output();

  protected readonly fixed = computed(() =>
    String(this.remark() ?? '')
      .split(',')
      .filter(Boolean),
  );
  protected readonly extra = computed(() => (this.bonus() ? times(this.method().extraAmount, 100) : 0));
  protected readonly Number = Number;
  /** Whatever can still become an amount while it is typed. */
  protected readonly yuan = /^\d*\.?\d{0,2}$/;

  ngOnInit(): void {
    const [first] = this.fixed();
    if (first && this.form().requestAmount === null) this.changeRequestAmount.emit(Number(first));
  }
}
