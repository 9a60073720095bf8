/*
 * Shows one payment record as a card: its numeric status is looked up for a label and a look, and
 * its remark can be folded and unfolded.
 */
import { Component, computed, input, signal } from '@angular/core';
import type { DwRecord } from '../../services/dw.provider';
import { IconComponent } from '../../shared/components/icon';
import { MoneyPipe } from '../../shared/pipes/money';

/** By `dwStatus`: still open, completed, or closed. */
const statuses: Record<number, readonly [label: string, look: 'wait' | 'ok' | '']> = {
  1: ['未支付', 'wait'],
  2: ['已支付', 'ok'],
  3: ['审核通过', 'ok'],
  4: ['审核中', 'wait'],
  5: ['已取消', ''],
  6: ['拒绝', ''],
  7: ['失败', ''],
  8: ['已锁定', 'wait'],
  9: ['异常', ''],
};

/** One deposit or withdrawal. */
@Component({
  selector: 'dw-hist-item',
  imports: [IconComponent, MoneyPipe],
  templateUrl: './dw-hist-item.html',
  styleUrl: './dw-hist-item.scss',
  host: { class: 'card' },
})
export class DwHistItemComponent {
  readonly item = input.required<DwRecord>();
  /** The remark is folded to one line. */
  protected readonly isShow = signal(true);
  /**
   * Follows the item input. A code outside 1 to 9 gives undefined, which the table's type doesn't
   * tell.
   */
  protected readonly status = computed(() => statuses[this.item().dwStatus]);

  protected hanselNoteDetail(): void {
    // True stands for folded, so the first call turns true into false and opens the remark.
    this.isShow.update((folded) => !folded);
  }
}
