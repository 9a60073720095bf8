/*
 * Keeps one result in sight and folds the other figures away under a button. A single signal
 * drives the button's `aria-expanded`, the detail's `inert` and the host's `open` class, so they
 * can't disagree.
 */
import { Component, input, signal } from '@angular/core';
import { Figure, FiguresComponent } from './figures';
import { IconComponent } from './icon';

/** A report's total at the foot of its page: the result, and the other figures when it is opened. */
@Component({
  selector: 'cc-report-total',
  imports: [FiguresComponent, IconComponent],
  template: `
    <div class="bar">
      <button type="button" class="row" [attr.aria-expanded]="isShowTotal()" (click)="isShowTotal.set(!isShowTotal())">
        合计 <cc-icon name="down" size="16" />
      </button>
      <cc-figures [of]="of()" [figures]="[result()]" />
    </div>
    <div class="detail" [inert]="!isShowTotal()"><cc-figures [of]="of()" [figures]="figures()" /></div>
  `,
  styleUrl: './report-total.scss',
  host: { '[class.open]': 'isShowTotal()' },
})
export class ReportTotalComponent<R> {
  readonly of = input.required<R | null | undefined>();
  readonly result = input.required<Figure<R>>();
  readonly figures = input.required<readonly Figure<R>[]>();
  /**
   * Closed at first. The detail is rendered even then, but `inert` keeps it from focus and taps.
   */
  protected readonly isShowTotal = signal(false);
}
