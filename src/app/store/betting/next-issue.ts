import { Injectable, inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Subject, filter, first, merge, startWith, switchMap, timer } from 'rxjs';
import { AppEvents, ISSUE_UPDATE_GAME_EVENT } from '../../core/app-events';
import { sameCode } from '../../core/helpers/numbers';
import type { IssueInfo } from '../../core/issue-info';
import { LoadingOverlay } from '../../core/loading-overlay';
import { pageRemoved } from '../../core/nav/page-life';
import { IssueInfoActions } from '../issue-info/actions';

const SECOND = 1000;
const AFTER_CLOSING = 15 * SECOND;
const WITHOUT_ISSUE = 60 * SECOND;
const AT_MOST = 120 * SECOND;
/** How long the next issue is left alone when it has been announced, in whole seconds: not everybody bets at once. */
const [LEAST, MOST] = [5, 10];

export interface IssueBetOn {
  lotteryID: string;
  issueNO: string | null;
}

/** Blocks the buttons after a bet that came too late, until there is a new issue to bet on. */
@Injectable({ providedIn: 'root' })
export class NextIssue {
  private readonly overlay = inject(LoadingOverlay);
  private readonly announced = new Subject<string>();
  /** By lottery. */
  private readonly onSale = new Map<string, { issueNO: string; closes: number }>();

  constructor() {
    inject(AppEvents).subscribe(ISSUE_UPDATE_GAME_EVENT, (info) => {
      this.note(info);
      this.announced.next(info.lottery.lotteryID);
    });
    inject(Actions)
      .pipe(ofType(IssueInfoActions.LoadSuccess))
      .subscribe(({ payload }) => payload && this.note(payload));
  }

  after({ lotteryID, issueNO }: IssueBetOn): void {
    const release = this.overlay.hold('wait');
    const onSale = this.onSale.get(String(lotteryID));
    // It may have been announced before the refusal came, or while the bet was still being prepared.
    const known = onSale && !sameCode(onSale.issueNO, issueNO) ? [lotteryID] : [];
    const next = this.announced.pipe(
      filter((announcedID) => sameCode(announcedID, lotteryID)),
      startWith(...known),
      first(),
      switchMap(() => timer((LEAST + Math.floor(Math.random() * (MOST - LEAST + 1))) * SECOND)),
    );
    // The push channel may be silent.
    const patience = onSale ? Math.min(AT_MOST, onSale.closes + AFTER_CLOSING - Date.now()) : WITHOUT_ISSUE;
    merge(next, timer(Math.max(LEAST * SECOND, patience)), pageRemoved)
      .pipe(first())
      .subscribe(release);
  }

  private note({ lottery, nextIssue }: IssueInfo): void {
    if (!nextIssue) return;
    const { issueNO, countDownSeconds } = nextIssue;
    this.onSale.set(String(lottery.lotteryID), { issueNO, closes: Date.now() + countDownSeconds * SECOND });
  }
}
