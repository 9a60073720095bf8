/*
 * Shows one bet as a card of labelled figures, described by a table at module level that all cards
 * share. The button below hands the record's `checkTxURL` to UtilProvider to be opened in the
 * browser.
 */
import { Component, computed, inject, input } from '@angular/core';
import { UtilProvider } from '../../core/util.provider';
import type { CoinOrderRecord } from '../../services/lottery.provider';
import { Figure, FiguresComponent, plain } from '../../shared/components/figures';

/**
 * A code that is not listed is shown as '-' by the table below: 3 gives '已中奖', 9 gives '-'.
 */
const statuses: Record<number, string> = { 1: '未开奖', 2: '未中奖', 3: '已中奖', 4: '已撤单' };

/**
 * Each entry holds the label, the field of the record and the function that turns its value into
 * text.
 */
const figures: Figure<CoinOrderRecord>[] = [
  ['玩法：', 'gameName', plain],
  ['TxHash：', 'txHash', plain],
  ['投注金额：', 'betAmount', plain],
  ['中奖金额：', 'bonusAmount', plain],
  ['盈亏：', 'plAmount', plain],
  ['状态：', 'orderStatus', (status: number) => statuses[status] ?? '-'],
  ['时间：', 'createTime', plain],
];

/** One bet on a hash, with the way to check its transfer. */
@Component({
  selector: 'coin-order-item',
  imports: [FiguresComponent],
  template: `
    <cc-figures [of]="item()" [figures]="figures" />
    <button type="button" class="btn small outline" [disabled]="!address()" (click)="check()">验证</button>
  `,
  host: { class: 'card' },
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 8px;
    }
    button {
      align-self: end;
    }
  `,
})
export class CoinOrderItemComponent {
  readonly item = input.required<CoinOrderRecord>();
  private readonly util = inject(UtilProvider);
  protected readonly figures = figures;
  /**
   * Without a URL this is empty, which disables the button, so a tap cannot reach `check` with
   * nothing to open.
   */
  protected readonly address = computed(() => this.item().checkTxURL ?? '');

  protected check(): void {
    this.util.toBrowserBlank(this.address());
  }
}
