import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Subject } from 'rxjs';
import { sameCode } from '../../core/helpers/numbers';
import type { IssueInfo } from '../../core/issue-info';
import { IssueInfoActions } from '../../store/issue-info/actions';
import { OpenCodeDetailActions } from '../../store/open-code-detail/actions';
import { OpenCodeTrendActions, TrendQuery } from '../../store/open-code-trend/actions';
import { UserInfoActions } from '../../store/user-info/actions';

interface OfLottery {
  lotteryID: string | null;
}

/** What the screens show at the moment; a slice may be missing or empty. */
interface ShownLotteries {
  issueInfo?: IssueInfo | null;
  game?: { lottery?: OfLottery | null } | null;
  fdGame?: { lottery?: OfLottery | null } | null;
  openCodeTrend?: TrendQuery | null;
  openCodeDetail?: { lotteryID: string | null; lotteryName: string | null } | null;
}

/** Decides which screens a pushed draw refreshes. */
@Injectable({ providedIn: 'root' })
export class WsProvider {
  readonly updateIssueInfo = new Subject<IssueInfo>();

  private readonly store = inject(Store);
  private readonly shown = this.store.selectSignal((state: object) => state as ShownLotteries);

  constructor() {
    this.updateIssueInfo.subscribe((record) => {
      if (record.lottery?.lotteryID) this.route(record);
    });
  }

  /** What was announced while nobody listened isn't announced again. */
  catchUp(): void {
    this.store.dispatch(IssueInfoActions.Resume());
    this.store.dispatch(UserInfoActions.Load());
    this.refreshDraws();
  }

  /** By default those of whatever lottery they are. */
  refreshDraws(isOutdated = (slice?: OfLottery | null) => !!slice?.lotteryID): void {
    const { openCodeTrend, openCodeDetail } = this.shown();
    if (openCodeTrend && isOutdated(openCodeTrend)) {
      const { lotteryID, lotteryGroupID, pageSize } = openCodeTrend;
      this.store.dispatch(OpenCodeTrendActions.Refresh({ lotteryID, lotteryGroupID, pageSize }));
    }
    if (isOutdated(openCodeDetail)) {
      const { lotteryID, lotteryName } = openCodeDetail as { lotteryID: string; lotteryName: string };
      this.store.dispatch(OpenCodeDetailActions.Refresh({ lotteryID, lotteryName }));
    }
  }

  private route(record: IssueInfo): void {
    const { issueInfo, game, fdGame } = this.shown();
    const shows = (slice: OfLottery | null | undefined) => sameCode(slice?.lotteryID, record.lottery.lotteryID);

    // The slice may serve a one-more bet on another lottery right now: its issue number must stay.
    const free = !issueInfo || shows(issueInfo.lottery);
    if (free && (shows(game?.lottery) || shows(fdGame?.lottery))) {
      this.store.dispatch(IssueInfoActions.LoadSuccess({ ...record, openCodes: (record.openCodes ?? []).slice(0, 8) }));
    }
    this.refreshDraws(shows);
  }
}
