import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { GAME_SELECT_EVENT, listen } from '../../../core/app-events';
import { forgetLotteryDatas, getLotteryDatas, setLotteryDatas } from '../../../core/current-lottery';
import { sameCode } from '../../../core/helpers/numbers';
import { onPageRemoved } from '../../../core/nav/page-life';
import { DrawHistoryComponent } from '../../../shared/components/draw-history';
import { PageComponent } from '../../../shared/components/page';
import { PageTabsComponent } from '../../../shared/components/page-tabs';
import { OpenCodeDetailActions } from '../../../store/open-code-detail/actions';
import { getOpenCodeDetailRows, getOpenCodeDetailState } from '../../../store/selectors';

const OWN_TAB = 3;
const DRAWS = 30;

/** The game page's tab with the newest draws of its lottery. */
@Component({
  selector: 'page-new-open-code-detail',
  imports: [DrawHistoryComponent, PageComponent],
  template: `
    <cc-page [header]="alone" [title]="lotteryDatas()?.lotteryName ?? ''">
      <cc-draw-history [draws]="draws()" [mark6Colors]="true" />
    </cc-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NewOpenCodeDetailPage {
  private readonly store = inject(Store);
  protected readonly alone = !inject(PageTabsComponent, { optional: true });
  private readonly history = this.store.selectSignal(getOpenCodeDetailState);
  private readonly rows = this.store.selectSignal(getOpenCodeDetailRows);
  protected readonly lotteryDatas = signal(getLotteryDatas());
  /** The last lottery's draws stay held until those of the next have arrived. */
  protected readonly draws = computed(() => (sameCode(this.history().lotteryID, this.lotteryDatas()?.lotteryID) ? this.rows() : []));

  constructor() {
    listen(GAME_SELECT_EVENT, ({ index, ...lottery }) => {
      if (index !== OWN_TAB || sameCode(getLotteryDatas()?.lotteryID, lottery.lotteryID)) return;
      this.lotteryDatas.set(lottery);
      this.loadData();
      setLotteryDatas(lottery);
    });
    onPageRemoved(() => {
      forgetLotteryDatas(this.lotteryDatas());
      this.store.dispatch(OpenCodeDetailActions.RevertPage());
    });
  }

  ionViewWillEnter(): void {
    this.lotteryDatas.update((known) => getLotteryDatas() ?? known);
    this.loadData();
  }

  private loadData(): void {
    const lottery = this.lotteryDatas();
    if (!lottery) return;
    const { lotteryID, lotteryName } = lottery;
    this.store.dispatch(OpenCodeDetailActions.Load({ lotteryID, lotteryName, pageSize: DRAWS }));
  }
}
