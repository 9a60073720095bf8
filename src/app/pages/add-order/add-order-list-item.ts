/*
 * Draws one issue of a chase as a row: a check box button, the number, amount and closing time,
 * and a field for the multiple. It changes nothing itself. Its two outputs do not name the issue,
 * so the parent has to bind them row by row and work out from there which one is meant.
 */
import { Component, input, output } from '@angular/core';
import type { AddInfo } from '../../services/order.provider';
import { CheckComponent } from '../../shared/components/check';
import { MoneyPipe } from '../../shared/pipes/money';
import { CountFieldComponent } from './count-field';

/** One issue of a chase. */
@Component({
  selector: 'add-order-list-item',
  imports: [CheckComponent, CountFieldComponent, MoneyPipe],
  template: `
    <button
      type="button"
      role="checkbox"
      [attr.aria-checked]="item().isChecked"
      [attr.aria-label]="item().issueNO"
      (click)="toggleSelectIssue.emit()"
    >
      <cc-check [on]="item().isChecked" />
    </button>
    <div class="grow">
      <div class="issue">
        期数：<span>{{ item().issueNO }}</span>
      </div>
      <div>金额：{{ item().betAmount | money }}元</div>
      <div class="s muted end">截止时间：{{ item().endTime }}</div>
    </div>
    <count-field label="倍数：" unit="倍" [value]="item().multiCount" (changeValue)="changeMultiCount.emit($event)" />
  `,
  host: { class: 'row' },
  styles: `
    :host {
      align-items: flex-start;
      padding: 10px 0;
      font-size: 14px;
      line-height: 20px;
    }
    button {
      display: grid;
      place-items: center;
      align-self: stretch;
      width: 44px;
      margin: 0 -6px 0 -12px;
    }
    .issue span {
      display: inline-block;
    }
    /* On narrow phones it reaches under the field. */
    .end {
      white-space: nowrap;
    }
    /* A bet of 0.002 is doubled to millions. */
    count-field {
      flex: none;
      min-width: 110px;
      margin-top: -4px;
    }
  `,
})
export class AddOrderListItemComponent {
  readonly item = input.required<AddInfo>();
  /**
   * Passes on what the field emits, null included. Typing 12 digit by digit emits 1 and then 12;
   * 1.5 ends in null.
   */
  readonly changeMultiCount = output<number | null>();
  /**
   * Asks for a switch without saying to which value, so two presses cancel each other out.
   */
  readonly toggleSelectIssue = output();
}
