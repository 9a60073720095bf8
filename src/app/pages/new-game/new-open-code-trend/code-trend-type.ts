/*
 * Lists the trend tables of a lottery by group and marks the active one. It requests nothing
 * itself: the tables come from the trend state in the store, and until that state belongs to this
 * lottery the load state is shown in their place. A choice goes back by the store too, not as a
 * result of the window.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { sameCode } from '../../../core/helpers/numbers';
import { hexToStr } from '../../../core/helpers/text';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { leaving } from '../../../shared/components/page';
import { WindowComponent } from '../../../shared/components/window';
import { OpenCodeTrendActions } from '../../../store/open-code-trend/actions';
import { getActiveTrendOption, getOpenCodeTrendState, getOpenCodeTrendTrendConfigs } from '../../../store/selectors';

/** The window in which a trend table is chosen. */
@Component({
  selector: 'page-code-trend-type',
  imports: [LoadStateComponent, WindowComponent],
  template: `
    <cc-window label="选择走势">
      @for (group of groups(); track group.name) {
        <h2>{{ group.name }}：</h2>
        <div class="tiles">
          @for (option of group.items; track option.code) {
            <button
              type="button"
              [class.on]="option.code === active()?.code"
              [class.long]="option.name.length > 2"
              (click)="handleTrendSelectCode(option.code)"
            >
              {{ option.name }}
            </button>
          }
        </div>
      } @empty {
        <cc-load-state of="openCodeTrend" />
      }
    </cc-window>
  `,
  styleUrl: './code-trend-type.scss',
})
export class CodeTrendTypePage {
  /**
   * In hexadecimal, so it is decoded before it is compared with the ID in the state.
   */
  readonly lotteryID = input('');

  private readonly store = inject(Store);
  private readonly close = leaving();
  private readonly trend = this.store.selectSignal(getOpenCodeTrendState);
  private readonly configs = this.store.selectSignal(getOpenCodeTrendTrendConfigs);
  /** The last lottery's stay held until those of the next have arrived. */
  protected readonly groups = computed(() => (sameCode(this.trend().lotteryID, hexToStr(this.lotteryID())) ? this.configs() : []));
  /**
   * Not tied to the lottery, but that doesn't show: while the state belongs to another one, there
   * are no buttons to mark.
   */
  protected readonly active = this.store.selectSignal(getActiveTrendOption);

  /**
   * The choice is dispatched before the window starts to close, so the store has it by then.
   */
  protected handleTrendSelectCode(code: number): void {
    this.store.dispatch(OpenCodeTrendActions.SelectTrendType(code));
    this.close();
  }
}
