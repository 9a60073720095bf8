import { Component, booleanAttribute, input, output } from '@angular/core';
import { BalanceComponent } from '../../../shared/components/balance';
import { SliderComponent } from '../../../shared/components/slider';
import { DecimalsPipe } from '../../../shared/pipes/decimals';

/** A slider for the prize mode, or the mode that the lottery fixes, with the member's balance. */
@Component({
  selector: 'prize-mode',
  imports: [BalanceComponent, DecimalsPipe, SliderComponent],
  template: `
    @if (isDragMode()) {
      <cc-slider
        name="奖金"
        [above]="above()"
        [text]="text()"
        [min]="minMode() ?? 0"
        [max]="maxMode() ?? 0"
        [step]="2"
        [value]="mode() ?? 0"
        (changeValue)="changeModel.emit($event)"
      />
    } @else if (isDragMode() !== undefined) {
      <div>奖金：{{ mode() }}</div>
      <div class="s muted">
        余额(元) <cc-balance [amount]="balanceAmount()">￥{{ balanceAmount() | decimals: 0 : 0 }}</cc-balance>
      </div>
    }
  `,
  styles: `
    :host {
      flex: 1;
      min-width: 0;
    }
  `,
})
export class PrizeModeComponent {
  readonly mode = input<number | null>();
  readonly minMode = input<number | null>();
  readonly maxMode = input<number | null>();
  readonly isDragMode = input<number>();
  readonly balanceAmount = input<number | null>(null);
  /** The mode as the slider shows it, behind its bar or above. */
  readonly text = input<string | number>('');
  readonly above = input(false, { transform: booleanAttribute });
  readonly changeModel = output<number>();
}
