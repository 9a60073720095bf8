/*
 * Shows a rebate either as a disabled number input or as a slider in steps of 0.1, depending on
 * the level it is given.
 */
import { Component, input, output } from '@angular/core';
import { formatNumber } from '../../core/helpers/numbers';
import { SliderComponent } from '../../shared/components/slider';

/** The rebate of a new account: fixed by its level, or the agent's choice. */
@Component({
  selector: 'rebate-field',
  imports: [SliderComponent],
  template: `
    <span class="label">彩票返点：</span>
    @if (level().disable) {
      <input type="number" disabled aria-label="彩票返点" [value]="level().rebate" />
    } @else {
      <cc-slider
        class="grow"
        name="彩票返点"
        [text]="formatNumber(level().rebate, 1, 3)"
        [max]="level().maxRebate ?? 0"
        [step]="0.1"
        [value]="level().rebate"
        (changeValue)="changeRebate.emit($event)"
      />
    }
  `,
  host: { class: 'field' },
})
export class RebateFieldComponent {
  /**
   * With disable set, only rebate is read. Otherwise maxRebate bounds the slider, and null counts
   * as 0, which leaves no range to choose from.
   */
  readonly level = input.required<{ rebate: number; maxRebate: number | null; disable: boolean }>();
  /**
   * Emits only from the slider. Nothing is kept here, so the parent has to pass the new rebate
   * back in through level.
   */
  readonly changeRebate = output<number>();
  protected readonly formatNumber = formatNumber;
}
