/*
 * Shows lotteries as picture buttons and emits the one that is tapped. The `cc-more` at the end
 * holds the count that the slice draws, and raises it by 100 as its end comes near: of 250
 * lotteries 100 are drawn, then 200, then all.
 */
import { SlicePipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import type { Lottery } from '../../services/lottery.provider';
import { MoreComponent } from './more';

/** Lotteries side by side, to be tapped. */
@Component({
  selector: 'cc-lottery-tiles',
  imports: [MoreComponent, SlicePipe],
  template: `
    @for (lottery of lotteries() | slice: 0 : more.drawn(); track lottery.lotteryID) {
      <button type="button" (click)="choose.emit(lottery)">
        <span class="picture">
          <img [src]="picture()(lottery)" [class.wide]="lottery.casinoPfCode" alt="" loading="lazy" />
          @if (chips()(lottery)) {
            <img class="sign" src="assets/imgs/cty/fd_game_sign.png" alt="" />
          }
        </span>
        {{ lottery.lotteryName }}
      </button>
    }
    <cc-more #more [of]="lotteries()" />
  `,
  styleUrl: './lottery-tiles.scss',
})
export class LotteryTilesComponent {
  readonly lotteries = input.required<readonly Lottery[]>();
  /**
   * Called in the template for each drawn tile, so it should stay cheap and free of side effects.
   */
  readonly picture = input<(lottery: Lottery) => string>(({ imgURL }) => imgURL);
  /** Which lotteries carry the mark of chip play. */
  readonly chips = input<(lottery: Lottery) => boolean>(() => false);
  readonly choose = output<Lottery>();
}
