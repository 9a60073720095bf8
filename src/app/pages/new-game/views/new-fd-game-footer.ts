/*
 * Shows the number of bets, their sum and the balance, and turns taps on its two buttons into
 * outputs. It holds no bets itself: the parent passes the figures in and acts on what is emitted.
 * Both buttons share one waiting condition, and confirming also needs an issue, so a selection can
 * still be reset when there is none.
 */
import { Component, computed, input, output } from '@angular/core';
import { BalanceComponent } from '../../../shared/components/balance';
import { MoneyPipe } from '../../../shared/pipes/money';

/** What the selected odds come to, and the way to bet on them. */
@Component({
  selector: 'new-fd-game-footer',
  imports: [BalanceComponent, MoneyPipe],
  template: `
    <div class="grow">
      <div>
        <b>{{ betCount() }}</b> 注，共 <b class="amount">{{ betAmount() | money }}</b> 元
      </div>
      <div class="s muted">余额 <cc-balance [amount]="balanceAmount()" /> 元</div>
    </div>
    <button type="button" class="btn quiet" [disabled]="waits()" (click)="reset.emit()">重置</button>
    <button type="button" class="btn" [disabled]="waits() || !hasIssue()" app-reads="issue stake" (click)="createOrder.emit()">确定</button>
  `,
  host: { class: 'row' },
  styles: `
    :host {
      padding: 4px 12px 10px;
    }
    .amount {
      color: var(--brand-text);
    }
    @media (max-width: 350px) {
      :host {
        gap: 4px;
      }
      .btn {
        padding: 0 14px;
      }
    }
  `,
})
export class NewFdGameFooterComponent {
  readonly betCount = input(0);
  readonly betAmount = input(0);
  readonly balanceAmount = input<number | null>(null);
  /** There is an issue to bet on. */
  readonly hasIssue = input(true);
  /** The field that is being typed into. */
  readonly focus = input('');
  readonly reset = output();
  readonly createOrder = output();

  /**
   * True for 0 bets, or while focus names a field: 3 bets with 'betAmount' wait, 3 with '' do not.
   * An amount half typed thus cannot be sent.
   */
  protected readonly waits = computed(() => !this.betCount() || this.focus() !== '');
}
