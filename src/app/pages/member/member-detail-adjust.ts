/*
 * Shows a value between a minus and a plus button and emits on a press. It neither computes nor
 * limits anything: the parent owns the value and passes the new one back in.
 */
import { Component, input, output } from '@angular/core';

/** A value with a step down and a step up. */
@Component({
  selector: 'member-detail-adjust',
  template: `
    <button type="button" aria-label="减少" (click)="decAdjust.emit()">-</button>
    <output>{{ multiCount() }}</output>
    <button type="button" aria-label="增加" (click)="incAdjust.emit()">+</button>
  `,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      border-radius: var(--r-s);
      background: var(--quiet);
    }
    button {
      width: 44px;
      height: 44px;
      font-size: 20px;
      color: var(--brand-text);
    }
    output {
      min-width: 44px;
      font-weight: 600;
      text-align: center;
    }
  `,
})
export class MemberDetailAdjustComponent {
  /**
   * Text is allowed too, for a value that a pipe has already formatted, as in the rebate card.
   */
  readonly multiCount = input.required<number | string>();
  readonly decAdjust = output();
  readonly incAdjust = output();
}
