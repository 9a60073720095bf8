import { Component, computed } from '@angular/core';
import { sameCode } from '../../../core/helpers/numbers';
import { DrawHistoryComponent } from '../../../shared/components/draw-history';
import { PageComponent } from '../../../shared/components/page';
import { OpenCodeDetailActions } from '../../../store/open-code-detail/actions';
import { getOpenCodeDetailRows, getOpenCodeDetailState } from '../../../store/selectors';
import { gameLotteryOfTab } from '../game-lottery';
import { GameTab } from '../game-tab';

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
})
export class NewOpenCodeDetailPage extends GameTab {
  protected readonly index = 3;
  private readonly history = this.store.selectSignal(getOpenCodeDetailState);
  private readonly rows = this.store.selectSignal(getOpenCodeDetailRows);
  /** The last lottery's draws stay held until those of the next have arrived, and older ones when new ones come on top. */
  protected readonly draws = computed(() =>
    sameCode(this.history().lotteryID, this.lottery()?.lotteryID) ? this.rows().slice(0, DRAWS) : [],
  );

  protected load(): void {
    const lottery = this.lottery();
    if (!lottery) return;
    const { lotteryID, lotteryName } = lottery;
    this.store.dispatch(OpenCodeDetailActions.Load({ lotteryID, lotteryName, pageSize: DRAWS }));
  }
}
