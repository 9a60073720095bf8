/*
 * Draws one group of lotteries as a titled card of tiles. It chooses the pictures itself, while
 * the question of chips and what a tap does are left to the parent.
 */
import { Component, input, output } from '@angular/core';
import type { Lottery, LotteryGroup } from '../../services/lottery.provider';
import { LotteryTilesComponent } from '../../shared/components/lottery-tiles';

/** A group of lotteries with the app's own pictures. */
@Component({
  selector: 'lottery-item',
  imports: [LotteryTilesComponent],
  template: `
    <h2 class="h">{{ item().lotteryGroupName }}</h2>
    <cc-lottery-tiles [lotteries]="item().lotteries" [picture]="picture" [chips]="chips()" (choose)="toPage.emit($event)" />
  `,
  host: { class: 'card' },
  styles: `
    :host {
      padding: 14px 8px 8px;
    }
    h2 {
      margin: 0 0 4px;
      text-align: center;
    }
  `,
})
export class LotteryItemComponent {
  readonly item = input.required<LotteryGroup>();
  /**
   * A function, not a flag, so that the answer may differ by lottery. The template's chips() just
   * reads the input and hands the function on to the tiles.
   */
  readonly chips = input.required<(lottery: Lottery) => boolean>();
  readonly toPage = output<Lottery>();

  /** The app has none of outside games. */
  protected readonly picture = ({ lotteryID, casinoPfCode, imgURL }: Lottery) =>
    casinoPfCode ? imgURL : `assets/imgs/cty/${lotteryID}.png`;
}
