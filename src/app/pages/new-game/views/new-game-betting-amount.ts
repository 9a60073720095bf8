import { Component, computed, input, output } from '@angular/core';
import { sum, times } from '../../../core/helpers/numbers';
import { PrizeModeComponent } from './prize-mode';

/** How much is bet, which the page puts in, and for which prize. */
@Component({
  selector: 'new-game-betting-amount',
  imports: [PrizeModeComponent],
  template: `
    <ng-content />
    <prize-mode
      above
      [mode]="game().mode"
      [minMode]="minMode()"
      [maxMode]="maxMode()"
      [isDragMode]="isDragMode()"
      [balanceAmount]="balanceAmount()"
      [text]="label()"
      (changeModel)="changeModel.emit($event)"
    />
  `,
  host: { class: 'row' },
  styles: `
    :host {
      gap: 16px;
      padding: 6px 12px 4px;
    }
  `,
})
export class NewGameBettingAmountComponent {
  readonly game = input.required<{ mode: number | null }>();
  readonly minMode = input<number | null>();
  readonly maxMode = input<number | null>();
  /** The member's own prize mode: what a lower one leaves of it comes back as a rebate. */
  readonly userMode = input<number | null>();
  readonly isDragMode = input<number>();
  readonly balanceAmount = input<number | null>(null);
  readonly changeModel = output<number>();

  protected readonly label = computed(() => {
    const { mode } = this.game();
    const userMode = this.userMode();
    const known = typeof mode === 'number' && typeof userMode === 'number';
    return `${mode ?? ''} / ${known ? times(sum([userMode, -mode]), 0.05) : '--'}%`;
  });
}
