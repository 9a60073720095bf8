/*
 * Draws one group of lotteries as a card, with its name as the heading and its lotteries as tiles.
 * A chosen tile goes out through `toPage` as it is; nothing is opened here, so the parent decides
 * what follows.
 */
import { Component, input, output } from '@angular/core';
import type { Lottery, LotteryGroup } from '../../services/lottery.provider';
import { LotteryTilesComponent } from '../../shared/components/lottery-tiles';

/** A group of lotteries to choose from. */
@Component({
  selector: 'lottery-item',
  imports: [LotteryTilesComponent],
  template: `
    <h2 class="h">{{ item().lotteryGroupName }}</h2>
    <cc-lottery-tiles [lotteries]="item().lotteries" (choose)="toPage.emit($event)" />
  `,
  host: { class: 'card' },
  styles: `
    :host {
      padding: 14px 8px 8px;
    }
    h2 {
      margin: 0 8px 4px;
    }
  `,
})
export class LotteryItemComponent {
  readonly item = input.required<LotteryGroup>();
  readonly toPage = output<Lottery>();
}
