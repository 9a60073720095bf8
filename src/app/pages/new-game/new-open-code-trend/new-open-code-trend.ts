import { ChangeDetectionStrategy, Component, OnInit, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppActions } from '../../../core/app-actions';
import { GAME_SELECT_EVENT, listen } from '../../../core/app-events';
import { sameCode } from '../../../core/helpers/numbers';
import { underWhite } from '../../../core/helpers/readable';
import { strToHex } from '../../../core/helpers/text';
import { IconComponent } from '../../../shared/components/icon';
import { LoadStateComponent } from '../../../shared/components/load-state';
import { PageComponent } from '../../../shared/components/page';
import { PageTabsComponent } from '../../../shared/components/page-tabs';
import { OpenCodeTrendActions } from '../../../store/open-code-trend/actions';
import { hasTrends } from '../../../store/open-code-trend/trend-configs';
import { TrendType } from '../../../store/open-code-trend/trend-table';
import { getActiveTrendOption, getOpenCodeTrendState } from '../../../store/selectors';
import { GameLottery, gameLotteryOfTab } from '../game-lottery';
import { HmfbTrendComponent } from './hmfb-trend';
import { NewFontSingleUnitComponent } from './new-font-single-unit';
import { NewSingleUnitComponent } from './new-single-unit';

const OWN_TAB = 2;

/** The game page's tab with the trend tables of its lottery. */
@Component({
  selector: 'page-new-open-code-trend',
  imports: [HmfbTrendComponent, IconComponent, NewFontSingleUnitComponent, NewSingleUnitComponent, LoadStateComponent, PageComponent],
  providers: [gameLotteryOfTab],
  templateUrl: './new-open-code-trend.html',
  styleUrl: './new-open-code-trend.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NewOpenCodeTrendPage implements OnInit {
  private readonly owner = inject(GameLottery);
  private readonly store = inject(Store);
  protected readonly trend = this.store.selectSignal(getOpenCodeTrendState);

  protected readonly TrendType = TrendType;
  protected readonly underWhite = underWhite;
  protected readonly alone = !inject(PageTabsComponent, { optional: true });
  protected readonly pageSizes = [30, 50, 100];
  private readonly pageSize = signal(30);
  protected readonly lotteryDatas = this.owner.current;
  protected readonly hasTrends = computed(() => hasTrends(this.lotteryDatas()));
  protected readonly option = this.store.selectSignal(getActiveTrendOption);
  /** The last lottery's tables stay held until those of the next have arrived. */
  protected readonly table = computed(() => {
    const { lotteryID, trendTypes, trendType } = this.trend();
    return sameCode(lotteryID, this.lotteryDatas()?.lotteryID) ? trendTypes[trendType] : undefined;
  });

  constructor() {
    listen(GAME_SELECT_EVENT, ({ index }) => {
      if (index !== OWN_TAB || !this.hasTrends()) return;
      this.loadData1();
      this.store.dispatch(OpenCodeTrendActions.SelectTrendType(0));
    });
  }

  ngOnInit(): void {
    if (this.alone) this.owner.open({});
  }

  ionViewWillEnter(): void {
    if (this.hasTrends()) this.loadData1();
  }

  protected handleChangePageSize(pageSize: number): void {
    this.pageSize.set(pageSize);
    this.loadData1();
  }

  protected toPage(): void {
    const lotteryID = strToHex(this.lotteryDatas()!.lotteryID);
    this.store.dispatch(AppActions.NavModal({ page: 'CodeTrendTypePage', param: { lotteryID }, opts: { cssClass: 'trend-type-modal' } }));
  }

  private loadData1(): void {
    const { lotteryID, lotteryGroupID } = this.lotteryDatas()!;
    this.store.dispatch(OpenCodeTrendActions.Load({ lotteryID, lotteryGroupID, pageSize: this.pageSize() }));
  }
}
