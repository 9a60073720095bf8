/*
 * Shows the total and the balance of a chase, with two choices and the bet button. What it shows
 * comes in through inputs, and its outputs carry no value: they only tell what was pressed. The
 * parent turns them into changes of its state, which return through the inputs, so a check mark
 * moves only after that state has changed.
 */
import { Component, input, output } from '@angular/core';
import { BalanceComponent } from '../../shared/components/balance';
import { CheckComponent } from '../../shared/components/check';
import { DebounceClickDirective } from '../../shared/directives/debounce-click';
import { MoneyPipe } from '../../shared/pipes/money';

/** What the chase costs, and whether it ends with a win. */
@Component({
  selector: 'add-order-footer',
  imports: [BalanceComponent, CheckComponent, DebounceClickDirective, MoneyPipe],
  template: `
    <div class="row">
      <span class="grow"
        >共 <b>{{ totalBetAmount() | money }}</b> 元</span
      >
      <span class="s muted">余额 <cc-balance [amount]="balanceAmount()" /> 元</span>
    </div>
    <div class="row">
      <button type="button" class="choice" role="checkbox" [attr.aria-checked]="isAllChecked()" (click)="toggleSelectAll.emit()">
        <cc-check [on]="isAllChecked()" />全选
      </button>
      <button type="button" class="choice grow" role="checkbox" [attr.aria-checked]="overType() === 1" (click)="toggleOverType.emit()">
        <cc-check [on]="overType() === 1" />中奖后停止追号
      </button>
      <button type="button" class="btn" [disabled]="waits()" app-reads="issue" app-debounce-click (debounceClick)="createAddOrders.emit()">
        立即投注
      </button>
    </div>
  `,
  styles: `
    :host {
      display: block;
      padding: 8px 12px;
    }
    b {
      color: var(--brand-text);
    }
    /* With large letters the button stands below. */
    .row {
      flex-wrap: wrap;
      justify-content: flex-end;
    }
    .choice {
      display: flex;
      min-width: max-content;
      align-items: center;
      gap: 6px;
      height: 48px;
      padding-right: 8px;
      font-size: 13px;
      white-space: nowrap;
    }
    @media (max-width: 350px) {
      .row {
        gap: 4px;
      }
      .choice {
        padding-right: 4px;
      }
      .btn {
        padding: 0 14px;
      }
    }
  `,
})
export class AddOrderFooterComponent {
  readonly isAllChecked = input(false);
  /**
   * 1 means that the chase stops after a win and sets the second check mark; with any other number
   * it is unchecked.
   */
  readonly overType = input(1);
  readonly totalBetAmount = input(0);
  /**
   * Null is passed on to cc-balance as it is, so a missing balance is not mixed up with 0.
   */
  readonly balanceAmount = input<number | null>(null);
  /**
   * While it is true the bet button is disabled; both check boxes still work.
   */
  readonly waits = input(false);
  readonly toggleSelectAll = output();
  readonly toggleOverType = output();
  /**
   * Emitted from debounceClick, not from the plain click that the toggles use, because a quick
   * double press here would ask for the bets twice.
   */
  readonly createAddOrders = output();
}
