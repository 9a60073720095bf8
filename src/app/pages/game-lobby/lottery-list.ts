/*
 * Shows the enabled lotteries by group and opens the one that is chosen. The groups come from the
 * store, which is asked to load as the page enters and again on a refresh. The page for chip play
 * extends this class and replaces chips and toGamePage.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { LOBBY_REFRESHER_EVENT } from '../../core/app-events';
import { dispatches } from '../../core/dispatches';
import type { Lottery } from '../../services/lottery.provider';
import { LoadStateComponent } from '../../shared/components/load-state';
import { PageComponent } from '../../shared/components/page';
import { isInTab } from '../../shared/components/page-tabs';
import { LotteryActions } from '../../store/lottery/actions';
import { LotteryEntrance } from '../../store/lottery/lottery-entrance';
import { getEnabledLotteryGroups } from '../../store/selectors';
import { LotteryItemComponent } from './lottery-item';

@Component({
  selector: 'page-lottery-list',
  imports: [LoadStateComponent, LotteryItemComponent, PageComponent],
  templateUrl: './lottery-list.html',
})
export class LotteryListPage {
  /**
   * Protected, as the subclass opens its games through it too.
   */
  protected readonly entrance = inject(LotteryEntrance);
  private readonly store = inject(Store);

  protected readonly groups = this.store.selectSignal(getEnabledLotteryGroups);
  protected readonly refreshed = LOBBY_REFRESHER_EVENT;
  protected readonly chips = (): boolean => false;
  /**
   * Settled once, when the page is created.
   */
  protected readonly alone = !isInTab();

  protected readonly doRefresh = dispatches(LotteryActions.Refresher);

  /**
   * Ionic calls this by its name as the page is about to enter, so the load is tried again on a
   * return to a page that was kept, when ngOnInit wouldn't run.
   */
  ionViewWillEnter(): void {
    this.store.dispatch(LotteryActions.TryLoad());
  }

  protected toGamePage(lottery: Lottery): void {
    this.entrance.open(lottery);
  }
}
