/*
 * Shows one quota line, with what the agent and the junior have left, and a stepper for the
 * junior's share. Steps are merely emitted: the offset on screen is the one in the item, so it
 * moves when the parent passes a changed line.
 */
import { Component, input, output } from '@angular/core';
import type { QuotaLine } from '../../store/member-detail/actions';
import { MemberDetailAdjustComponent } from './member-detail-adjust';

@Component({
  selector: 'member-detail-quota-item',
  imports: [MemberDetailAdjustComponent],
  template: `
    <p><span class="muted">开 户 级 别：</span>{{ item().rebateLevel }}</p>
    <p class="row">
      <span class="grow"><span class="muted">我的剩余开户额：</span>{{ item().quotaLeft }}</span>
      <span class="grow"><span class="muted">下级剩余开户额：</span>{{ item().subQuotaLeft }}</span>
    </p>
    <div class="row">
      <span class="muted">调整下级开户额：</span>
      <member-detail-adjust [multiCount]="item().quotaOffset" (decAdjust)="decQuota.emit()" (incAdjust)="incQuota.emit()" />
      <span class="muted">({{ item().subQuotaLeft }} ~ {{ item().quotaLeft }})</span>
    </div>
  `,
  host: { class: 'card' },
  styles: `
    :host {
      font-size: clamp(12px, 3.8vw, 14px);
    }
    p {
      margin: 0 0 8px;
    }
    div {
      flex-wrap: wrap;
    }
  `,
})
export class MemberDetailQuotaItemComponent {
  readonly item = input.required<QuotaLine>();
  /**
   * Neither output names the line, so the parent must bind them per item to know which one to
   * change.
   */
  readonly decQuota = output();
  readonly incQuota = output();
}
