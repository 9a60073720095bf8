/*
 * Loads the trend tables of the tab's lottery into the store and picks the one to show. Loading,
 * by the tab or after a new page size, goes through one private method that reads the lottery and
 * the size at that moment. The tables come back through the store's trend state and are shown only
 * while their lottery is the page's own. When the game page's event names this tab, the choice
 * returns to the first trend type.
 */
import { Component, computed, signal } from '@angular/core';
import { AppActions } from '../../../core/app-actions';
import { GAME_SELECT_EVENT, listen } from '../../../core/app-events';
import { sameCode } from '../../../core/helpers/numbers';
import { underWhite } from '../../../core/helpers/readable';
import { strToHex } from '../../../core/helpers/text';
import { IconComponent } from '../../../shared/components/icon';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { OpenCodeTrendActions } from '../../../store/open-code-trend/actions';
import { hasTrends } from '../../../store/open-code-trend/trend-configs';
import { TrendType } from '../../../store/open-code-trend/trend-table';
import { getActiveTrendOption, getOpenCodeTrendState } from '../../../store/selectors';
import { gameLotteryOfTab } from '../game-lottery';
import { GameTab } from '../game-tab';
import { HmfbTrendComponent } from './hmfb-trend';
import { NewFontSingleUnitComponent } from './new-font-single-unit';
import { NewSingleUnitComponent } from './new-single-unit';

/** The game page's tab with the trend tables of its lottery. */
@Component({
  selector: 'page-new-open-code-trend',
  imports: [HmfbTrendComponent, IconComponent, NewFontSingleUnitComponent, NewSingleUnitComponent, LoadStateComponent, PageComponent],
  providers: [gameLotteryOfTab],
  templateUrl: './new-open-code-trend.html',
  styleUrl: './new-open-code-trend.scss',
})
export class NewOpenCodeTrendPage extends GameTab {
  protected readonly index = 2;
  protected readonly trend = this.store.selectSignal(getOpenCodeTrendState);

  /**
   * The template cannot see imports, so the enum and the helper below are repeated as fields.
   */
  protected readonly TrendType = TrendType;
  protected readonly underWhite = underWhite;
  protected readonly pageSizes = [30, 50, 100];
  private readonly pageSize = signal(30);
  protected readonly hasTrends = computed(() => hasTrends(this.lottery()));
  protected readonly option = this.store.selectSignal(getActiveTrendOption);
  /** The last lottery's tables stay held until those of the next have arrived. */
  protected readonly table = computed(() => {
    const { lotteryID, trendTypes, trendType } = this.trend();
    // While the store still holds another lottery's tables this is undefined, as it is when
    // nothing lies under the chosen type.
    return sameCode(lotteryID, this.lottery()?.lotteryID) ? trendTypes[trendType] : undefined;
  });

  constructor() {
    // The fields above get their values once super() returns: the listener below can rely on index
    // and hasTrends, but code run by the base constructor could not.
    super();
    listen(GAME_SELECT_EVENT, ({ index }) => {
      // The event reaches this listener for other tabs too, hence the check of the index.
      if (index === this.index && this.hasTrends()) this.store.dispatch(OpenCodeTrendActions.SelectTrendType(0));
    });
  }

  protected handleChangePageSize(pageSize: number): void {
    this.pageSize.set(pageSize);
    // Comes after the new size is set, because the request reads the signal; the other way round
    // it would ask for the old size.
    this.loadData1();
  }

  protected toPage(): void {
    // Needs a lottery to be there already. The ID travels in hexadecimal, as page parameters do
    // elsewhere.
    const lotteryID = strToHex(this.lottery()!.lotteryID);
    this.store.dispatch(AppActions.NavModal({ page: 'CodeTrendTypePage', param: { lotteryID }, opts: { cssClass: 'trend-type-modal' } }));
  }

  protected load(): void {
    if (this.hasTrends()) this.loadData1();
  }

  private loadData1(): void {
    // Destructuring throws without a lottery, so callers must come here only once there is one.
    const { lotteryID, lotteryGroupID } = this.lottery()!;
    this.store.dispatch(OpenCodeTrendActions.Load({ lotteryID, lotteryGroupID, pageSize: this.pageSize() }));
  }
}
