/*
 * Shows the latest draw of a lottery above a chat, with a button that leads back to betting. The
 * draw is derived from the issue info. The button does not navigate itself but publishes two
 * events, and the chat page that listens decides where to go.
 */
import { Component, computed, inject, input } from '@angular/core';
import { AppEvents, CHAT_BACK_EVENT, GAME_TABS_RESTORE_EVENT } from '../../core/app-events';
import type { IssueInfo } from '../../core/issue-info';
import type { Lottery } from '../../services/lottery.provider';
import { DrawnCodesComponent } from '../../shared/components/drawn-codes';
import { toDrawRow } from '../../store/open-code-list/draw-row';

/** The latest draw of the lottery that is talked about, and the way back to betting on it. */
@Component({
  selector: 'bet-now',
  imports: [DrawnCodesComponent],
  template: `
    @if (lottery(); as lottery) {
      <img [src]="lottery.imgURL" alt="" width="40" height="40" />
    }
    <div class="grow">
      <div class="s muted">{{ issueInfo()?.lottery?.lotteryName }} 第{{ issueInfo()?.issue?.issueNO }}期 开奖号码</div>
      <cc-drawn-codes class="codes" [draw]="draw()" />
    </div>
    <button class="btn small" type="button" (click)="handlePop()">马上投注</button>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 12px;
      padding: 8px 12px;
    }
    .codes {
      --size: 22px;
      flex-wrap: wrap;
      min-height: 28px;
      padding: 3px 0;
    }
  `,
})
export class BetNowComponent {
  readonly issueInfo = input<IssueInfo | null>();
  /**
   * Used for the picture alone; the name comes from issueInfo, so either can be there without the
   * other.
   */
  readonly lottery = input<Lottery | null>();
  private readonly events = inject(AppEvents);

  /**
   * Before the issue info has arrived both fields fall back to empty texts, so the row can be
   * built at any time.
   */
  protected readonly draw = computed(() => {
    const { lottery, issue } = this.issueInfo() ?? {};
    return toDrawRow({ lotteryGroupID: lottery?.lotteryGroupID ?? '', openCode: issue?.openCode ?? '' });
  });

  /** A game page beneath shows its bets again. */
  protected handlePop(): void {
    // Goes out first, as the chat page answers the next event by leaving.
    this.events.publish(GAME_TABS_RESTORE_EVENT, undefined);
    this.events.publish(CHAT_BACK_EVENT, undefined);
  }
}
