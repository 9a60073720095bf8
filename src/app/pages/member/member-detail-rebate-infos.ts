/*
 * Shows a rebate in a stepper with a range beside it that ends at the agent's own. Presses go out
 * as events, and the parent passes the new rebate back in.
 */
import { Component, input, output } from '@angular/core';
import { DecimalsPipe } from '../../shared/pipes/decimals';
import { MemberDetailAdjustComponent } from './member-detail-adjust';

@Component({
  selector: 'member-detail-rebate-infos',
  imports: [DecimalsPipe, MemberDetailAdjustComponent],
  template: `
    <p><span class="muted">升点类型：</span>配额升点</p>
    <div class="row">
      <span class="muted">升 点 为：</span>
      <member-detail-adjust [multiCount]="rebate() | decimals: 1 : 3" (decAdjust)="decRebate.emit()" (incAdjust)="incRebate.emit()" />
      <span class="muted">({{ rebate() | decimals: 1 : 3 }}~{{ maxRebate() | decimals: 1 : 3 }})</span>
    </div>
  `,
  host: { class: 'card' },
  styles: 'p { margin: 0 0 8px; } .row { flex-wrap: wrap; }',
})
export class MemberDetailRebateInfosComponent {
  /**
   * Formatted for display only, so the parent's number keeps its full precision.
   */
  readonly rebate = input.required<number>();
  /** The agent's own. */
  readonly maxRebate = input<number>();
  /**
   * Emitted on a press whatever the rebate is; keeping it in range is up to the receiver.
   */
  readonly decRebate = output();
  readonly incRebate = output();
}
