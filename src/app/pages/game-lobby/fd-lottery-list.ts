/*
 * The lottery list with two answers changed: chips is true for each lottery, and a choice opens
 * the game in credit mode. Loading and refreshing are inherited, but component metadata isn't, so
 * the template is named again.
 */
import { Component } from '@angular/core';
import { GameMode, Lottery } from '../../services/lottery.provider';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { LotteryItemComponent } from './lottery-item';
import { LotteryListPage } from './lottery-list';

/** The lotteries for those who look for chip play. */
@Component({
  selector: 'page-fd-lottery-list',
  imports: [LoadStateComponent, LotteryItemComponent, PageComponent],
  templateUrl: './lottery-list.html',
})
export class FdLotteryListPage extends LotteryListPage {
  protected override readonly chips = () => true;

  protected override toGamePage(lottery: Lottery): void {
    this.entrance.open(lottery, { gameMode: GameMode.CREDIT });
  }
}
