import { Injectable, inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Subject, filter, first, merge, startWith, switchMap, timer } from 'rxjs';
import { AppEvents, ISSUE_UPDATE_GAME_EVENT } from '../../core/app-events';
import { sameCode } from '../../core/helpers/numbers';
import { LoadingOverlay } from '../../core/loading-overlay';
import { pageRemoved } from '../../core/nav/page-life';
import { IssueInfoActions } from '../issue-info/actions';

const SECOND = 1000;
const AFTER_CLOSING = 15 * SECOND;
const WITHOUT_ISSUE = 60 * SECOND;
const AT_MOST = 120 * SECOND;
/** How long the next issue is left alone when it has been announced, in whole seconds: not everybody bets at once. */
const [LEAST, MOST] = [5, 10];

/** Blocks the buttons after a bet that came too late, until there is a new issue to bet on. */
@Injectable({ providedIn: 'root' })
export class NextIssue {
  private readonly overlay = inject(LoadingOverlay);
  private readonly announced = new Subject<string>();
  private readonly announcedAt = new Map<string, number>();
  private closes?: { lotteryID: string; at: number };

  constructor() {
    inject(AppEvents).subscribe(ISSUE_UPDATE_GAME_EVENT, ({ lottery }) => {
      this.announcedAt.set(String(lottery.lotteryID), Date.now());
      this.announced.next(lottery.lotteryID);
    });
    inject(Actions)
      .pipe(ofType(IssueInfoActions.LoadSuccess))
      .subscribe(({ payload }) => {
        const { lottery, nextIssue } = payload ?? {};
        this.closes = lottery && nextIssue && { lotteryID: lottery.lotteryID, at: Date.now() + nextIssue.countDownSeconds * SECOND };
      });
  }

  /**
   * For a bet that is being sent. What it returns blocks the buttons when the refusal has arrived: the next issue may have
   * been announced by then.
   */
  watch(lotteryID: string): () => void {
    const sent = Date.now();
    const patience = this.patience(lotteryID);
    return () => {
      const release = this.overlay.hold('wait');
      const known = (this.announcedAt.get(String(lotteryID)) ?? 0) >= sent ? [lotteryID] : [];
      const announced = this.announced.pipe(
        filter((announcedID) => sameCode(announcedID, lotteryID)),
        startWith(...known),
        first(),
        switchMap(() => timer((LEAST + Math.floor(Math.random() * (MOST - LEAST + 1))) * SECOND)),
      );
      // The push channel may be silent.
      const late = timer(Math.max(LEAST * SECOND, sent + patience - Date.now()));
      merge(announced, late, pageRemoved).pipe(first()).subscribe(release);
    };
  }

  private patience(lotteryID: string): number {
    if (!this.closes || !sameCode(this.closes.lotteryID, lotteryID)) return WITHOUT_ISSUE;
    return Math.min(AT_MOST, this.closes.at + AFTER_CLOSING - Date.now());
  }
}
