/*
 * A row of tabs for choosing one status. It keeps no choice itself: a tap only emits, and the mark
 * moves once the holder passes the new value back in.
 */
import { Component, input, output } from '@angular/core';
import type { Option } from '../../core/option';

@Component({
  selector: 'cc-order-status',
  template: `
    <div class="strip myTrans menu_box" role="tablist">
      @for (option of orderStatusList(); track option.value) {
        <button
          type="button"
          class="chip"
          role="tab"
          [class.on]="option.value === orderStatus()"
          [attr.aria-selected]="option.value === orderStatus()"
          (click)="choose(option.value)"
        >
          {{ option.name }}
        </button>
      }
    </div>
  `,
  styles: `
    div {
      gap: 8px;
      padding: 6px 12px;
      background: var(--card);
    }
    .chip {
      flex: 1;
      padding: 0 4px;
    }
  `,
})
export class OrderStatusComponent {
  readonly orderStatus = input<number>();
  /**
   * Values must differ from each other, as they track the buttons and decide which one is marked.
   */
  readonly orderStatusList = input<readonly Option<number>[]>([]);
  readonly change = output<number>();

  protected choose(value: number): void {
    // Tapping the marked tab again emits nothing.
    if (value !== this.orderStatus()) this.change.emit(value);
  }
}
