import { ChangeDetectionStrategy, Component, OnInit, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { GAME_SELECT_EVENT, listen } from '../../../core/app-events';
import { sameCode } from '../../../core/helpers/numbers';
import { DrawHistoryComponent } from '../../../shared/components/draw-history';
import { PageComponent } from '../../../shared/components/page';
import { PageTabsComponent } from '../../../shared/components/page-tabs';
import { OpenCodeDetailActions } from '../../../store/open-code-detail/actions';
import { getOpenCodeDetailRows, getOpenCodeDetailState } from '../../../store/selectors';
import { GameLottery, gameLotteryOfTab } from '../game-lottery';

const OWN_TAB = 3;
const DRAWS = 30;

/** The game page's tab with the newest draws of its lottery. */
@Component({
  selector: 'page-new-open-code-detail',
  imports: [DrawHistoryComponent, PageComponent],
  providers: [gameLotteryOfTab],
  template: `
    <cc-page [header]="alone" [title]="lottery()?.lotteryName ?? ''">
      <cc-draw-history [draws]="draws()" [mark6Colors]="true" />
    </cc-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NewOpenCodeDetailPage implements OnInit {
  readonly lotteryID = input<string>();
  readonly lotteryGroupID = input<string>();
  readonly lotteryName = input<string>();

  private readonly owner = inject(GameLottery);
  private readonly store = inject(Store);
  protected readonly alone = !inject(PageTabsComponent, { optional: true });
  private readonly history = this.store.selectSignal(getOpenCodeDetailState);
  private readonly rows = this.store.selectSignal(getOpenCodeDetailRows);
  protected readonly lottery = this.owner.current;
  /** The last lottery's draws stay held until those of the next have arrived, and older ones when new ones come on top. */
  protected readonly draws = computed(() =>
    sameCode(this.history().lotteryID, this.lottery()?.lotteryID) ? this.rows().slice(0, DRAWS) : [],
  );

  constructor() {
    listen(GAME_SELECT_EVENT, ({ index }) => {
      if (index === OWN_TAB) this.ionViewWillEnter();
    });
  }

  ngOnInit(): void {
    if (this.alone) this.owner.open(this);
  }

  ionViewWillEnter(): void {
    const lottery = this.lottery();
    if (!lottery) return;
    const { lotteryID, lotteryName } = lottery;
    this.store.dispatch(OpenCodeDetailActions.Load({ lotteryID, lotteryName, pageSize: DRAWS }));
  }
}
