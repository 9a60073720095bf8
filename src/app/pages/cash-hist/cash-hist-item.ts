/*
 * Draws one record of money moved as a card, with its type, amount, balances and order number. The
 * history pages of members and teams use it directly, and the casino item wraps it, adding rows of
 * its own through the content slot above the order number.
 */
import { Component, computed, input } from '@angular/core';
import type { CashRecord } from '../../services/cash.provider';
import { IconComponent } from '../../shared/components/icon';
import { MoneyPipe } from '../../shared/pipes/money';

/** Prizes and cancelled bets, then bets; everything else looks like the rest. */
const looks: Record<number, string> = { 11: '', 12: '', 17: 'wait' };

/** One movement of money. */
@Component({
  selector: 'cash-hist-item',
  imports: [IconComponent, MoneyPipe],
  template: `
    <div class="row head">
      @if (isTeam()) {
        <cc-icon name="user" size="16" /><span class="cut">{{ item().userName }}</span>
      }
      <span class="grow faint">{{ item().createTime }}</span>
      @if (item().cashTypeName) {
        <span class="tag {{ look() }}"><b>·</b>{{ item().cashTypeName }}</span>
      }
    </div>
    <div class="money">￥{{ item().cashAmount | money }}</div>
    <div class="row balances">
      @if (tells(item().beforeCashAmount)) {
        <span>变前：{{ item().beforeCashAmount | money }} 元</span>
      }
      @if (tells(item().afterCashAmount)) {
        <span>变后：{{ item().afterCashAmount | money }} 元</span>
      }
    </div>
    <ng-content />
    <div>订单号：{{ item().cashID }}</div>
  `,
  host: { class: 'card' },
  styles: `
    :host {
      display: block;
      font-size: 13px;
      line-height: 1.8;
    }
    .head {
      flex-wrap: wrap;
    }
    .head .faint {
      flex: 1 0 auto;
    }
    .tag {
      margin-left: auto;
    }
    .tag b {
      margin-right: 2px;
    }
    .money {
      font-size: min(20px, 6.2vw);
    }
    .balances {
      flex-wrap: wrap;
      gap: 0 8px;
    }
    .balances > span {
      min-width: calc(50% - 4px);
    }
  `,
})
export class CashHistItemComponent {
  readonly item = input.required<CashRecord>();
  /**
   * True shows the user's name, which the pages of a member's own records switch off.
   */
  readonly isTeam = input(true);
  /** A balance of 0 is told too. */
  readonly zeros = input(false);
  /**
   * The fallback has to be ?? and not ||: types 11 and 12 map to an empty string, which || would
   * turn into 'ok'. So 12 gives '', 17 gives 'wait' and a type that isn't listed, say 5, gives
   * 'ok'.
   */
  protected readonly look = computed(() => looks[this.item().cashType] ?? 'ok');

  /**
   * Decides whether a balance gets its line. Null and undefined never do, 0 does only with zeros
   * set, and any other amount does, a negative one too.
   */
  protected tells(balance: number | null | undefined): boolean {
    return balance === 0 ? this.zeros() : !!balance;
  }
}
