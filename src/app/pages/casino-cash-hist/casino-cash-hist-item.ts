/*
 * Wraps the common cash item for casino records: it adds the platform and game types and blanks
 * the balances of certain platforms before passing the record on.
 */
import { Component, computed, input } from '@angular/core';
import type { CasinoCashRecord } from '../../services/cash.provider';
import { CashHistItemComponent } from '../cash-hist/cash-hist-item';

/** These platforms don't tell a balance that means anything. */
const withoutBalance = ['SPORT', 'PT'];

/** One movement of money on a casino platform. */
@Component({
  selector: 'casino-cash-hist-item',
  imports: [CashHistItemComponent],
  template: `
    <cash-hist-item [item]="shown()" [isTeam]="isTeam()" [zeros]="true">
      <div class="row">
        <span>平台类型：{{ item().pfTypeName }}</span
        ><span>游戏类型：{{ item().gameTypeName }}</span>
      </div>
    </cash-hist-item>
  `,
  styles: `
    .row {
      flex-wrap: wrap;
      gap: 0 8px;
    }
    span {
      min-width: calc(50% - 4px);
    }
  `,
})
export class CasinoCashHistItemComponent {
  readonly item = input.required<CasinoCashRecord>();
  readonly isTeam = input(true);
  /**
   * The balances become undefined and not 0, because zeros is on here and a 0 would be shown. The
   * spread makes a copy, so the record that was passed in keeps its balances.
   */
  protected readonly shown = computed(() =>
    withoutBalance.includes(this.item().pfType) ? { ...this.item(), beforeCashAmount: undefined, afterCashAmount: undefined } : this.item(),
  );
}
