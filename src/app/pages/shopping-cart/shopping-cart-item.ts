/*
 * Shows one bet of the cart with its game, numbers, mode, count and price, and a button to delete
 * it. The bet comes in from the parent and is never changed here; the button only emits.
 */
import { Component, computed, input, output } from '@angular/core';
import type { OrderRequest } from '../../services/order.provider';
import { IconComponent } from '../../shared/components/icon';
import { MoneyPipe } from '../../shared/pipes/money';
import { BetNumbersComponent } from '../order/bet-numbers';

/** Here members see what they are about to pay for. But some paste 100,000 numbers, which nobody reads. */
const MOST_SHOWN = 1000;

/** One bet of the cart. */
@Component({
  selector: 'shopping-cart-item',
  imports: [BetNumbersComponent, IconComponent, MoneyPipe],
  template: `
    <div class="row">
      <div class="grow numbers">
        [{{ item().gameName }}]&nbsp;&nbsp;&nbsp;&nbsp; <b><bet-numbers [text]="numbers()" /></b>
      </div>
      <button type="button" class="tap" aria-label="删除" (click)="removeOrder.emit()"><cc-icon name="closeCircle" /></button>
    </div>
    <div class="muted">
      {{ item().mode }}&nbsp;&nbsp;&nbsp;{{ item().betCount }} 注&nbsp;&nbsp;&nbsp;&nbsp;共计
      <b class="amount">{{ item().betAmount | money }}</b> 元
    </div>
  `,
  styles: `
    :host {
      display: block;
      padding: 10px 0;
      font-size: 14px;
    }
    .row {
      align-items: flex-start;
    }
    .numbers {
      overflow-wrap: anywhere;
      line-height: 22px;
    }
    .tap {
      margin: -10px -12px 0 0;
      color: var(--text-3);
    }
    .amount {
      font-weight: 600;
      color: var(--brand-text);
    }
  `,
})
export class ShoppingCartItemComponent {
  readonly item = input.required<OrderRequest>();
  /**
   * Carries no payload, so the parent has to know which bet this row stands for.
   */
  readonly removeOrder = output();

  /**
   * Cuts only what is displayed. The limit counts characters, not bets: a text of 1000 is shown
   * whole, one of 1001 as its first 1000 and an ellipsis. Count and amount still come from the
   * full order.
   */
  protected readonly numbers = computed(() => {
    const { originalBetNum } = this.item();
    return originalBetNum.length > MOST_SHOWN ? `${originalBetNum.slice(0, MOST_SHOWN)}…` : originalBetNum;
  });
}
