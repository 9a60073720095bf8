import { ApplicationRef, Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Action, Store, createSelector } from '@ngrx/store';
import {
  EMPTY,
  Observable,
  delay,
  filter,
  first,
  identity,
  interval,
  last,
  map,
  merge,
  of,
  startWith,
  switchAll,
  switchMap,
  takeUntil,
  takeWhile,
  tap,
} from 'rxjs';
import { AppActions, showPrompt } from '../../core/app-actions';
import { AppEvents, ISSUE_COUNTDOWN_AGAIN_EVENT, ISSUE_COUNTDOWN_EVENT } from '../../core/app-events';
import { issueInfoShape } from '../../core/issue-info';
import type { IssueInfo } from '../../core/issue-info';
import { Loads } from '../../core/loads';
import { ToRead } from '../../core/to-read';
import { UtilProvider } from '../../core/util.provider';
import { LotteryProvider } from '../../services/lottery.provider';
import { follow } from '../follow';
import { GameActions } from '../game/actions';
import { ofTriggers, read, sessionEnds } from '../request';
import { getAddOrdersState, getIssueInfoState } from '../slices';
import { IssueInfoActions } from './actions';

/** How long after a lost answer, or a refusal. */
const AGAIN_AFTER = 3000;

/** How long after an answer without an issue: none is on sale yet. */
const NEXT_AFTER = 15_000;

/** By their text: the same may come again, as with the numbers of the last draw, and whoever taps by then means it. */
const getIssuesToBetOn = createSelector(getIssueInfoState, getAddOrdersState, (info, { restIssueInfos }) =>
  JSON.stringify([info?.lottery.lotteryID, info?.nextIssue?.issueNO, restIssueInfos]),
);

/** Keeps the issue of the open lottery current, and counts it down on the event bus: a tick changes no state. */
@Injectable()
export class IssueInfoEffects {
  private readonly actions = inject(Actions);
  private readonly app = inject(ApplicationRef);
  private readonly events = inject(AppEvents);
  private readonly lotteryProvider = inject(LotteryProvider);
  private readonly toRead = inject(ToRead);
  private readonly load = inject(Loads).of('issueInfo');
  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);
  private readonly issueInfo = this.store.selectSignal(getIssueInfoState);
  /** Whose successor was last asked for. */
  private closedIssue?: string;

  readonly loadIssueInfo$ = createEffect(
    read({
      on: [IssueInfoActions.Load, IssueInfoActions.LoadAgain],
      call: ({ payload }) => this.lotteryProvider.getIssueInfo(payload),
      expects: issueInfoShape,
      done: (info) => IssueInfoActions.LoadSuccess(info),
      refused: (message, { type }) => (type === IssueInfoActions.Load.type ? showPrompt(message) : AppActions.NoneAction(null)),
      failed: (error, { type }) => (type === IssueInfoActions.Load.type ? AppActions.HandleError(error) : AppActions.NoneAction(error)),
      network: 'skip',
      overlay: false,
      timeout: false,
      fills: 'issueInfo',
      common: true,
      ends: [IssueInfoActions.ResetIssue],
    }),
  );

  /** Nobody can bet without an issue, and the button that waits for it can't be pressed to ask. */
  readonly loadAgain$ = createEffect(() => {
    const { Load, LoadAgain, LoadSuccess, ResetIssue } = IssueInfoActions;
    const again = (lotteryID: string, after: number) =>
      interval(after).pipe(
        filter(() => !this.load.running()),
        map(() => LoadAgain(lotteryID)),
      );
    return merge(
      this.actions.pipe(
        ofType(Load),
        map(({ payload }) => again(payload, AGAIN_AFTER)),
      ),
      this.actions.pipe(
        ofType(LoadSuccess),
        map(({ payload: info }) => (info && !info.nextIssue ? again(info.lottery.lotteryID, NEXT_AFTER) : EMPTY)),
      ),
      this.actions.pipe(
        ofTriggers([ResetIssue, ...sessionEnds]),
        map(() => EMPTY),
      ),
    ).pipe(switchAll());
  });

  readonly loadIssueInfoByGame$ = createEffect(
    follow(GameActions.LoadSuccess, ({ payload }) => IssueInfoActions.Load(payload.lottery.lotteryID)),
  );

  readonly reloadIssueInfo$ = createEffect(() =>
    this.actions.pipe(
      ofType(IssueInfoActions.Reload),
      switchMap(({ payload }) => this.loadAnew(payload)),
    ),
  );

  readonly resetIssueInfo$ = createEffect(follow(GameActions.RestPage, () => IssueInfoActions.ResetIssue()));

  /** Timers stood still while the app slept. */
  readonly resumeIssueInfo$ = createEffect(() =>
    this.actions.pipe(
      ofType(IssueInfoActions.Resume),
      switchMap(() => this.loadAnew()),
    ),
  );

  readonly updateIssue$ = createEffect(
    () =>
      this.actions.pipe(
        ofType(IssueInfoActions.LoadSuccess),
        map(({ payload }) => payload),
        filter((info) => info !== null),
        switchMap((info) => this.countDown(info)),
      ),
    { dispatch: false },
  );

  /** Screens are drawn some milliseconds late, but a tap bets on the issues that stand there. */
  readonly draw$ = createEffect(
    () =>
      this.store.select(getIssuesToBetOn).pipe(
        tap(() => {
          this.toRead.changed('issue');
          queueMicrotask(() => this.app.tick());
        }),
      ),
    { dispatch: false },
  );

  /** Hours, minutes and seconds. */
  getSecondsAsDigitalClock(seconds: number): string {
    const parts = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];
    return parts.map((part) => String(part).padStart(2, '0')).join(':');
  }

  /** By default the lottery that is shown. A phone that has just woken up may have no network yet: until then all stays as it is. */
  private loadAnew(lotteryID?: string): Observable<Action> {
    const reachable = () => this.util.doCheckNetwork(false);
    const { Load, LoadSuccess, ResetIssue } = IssueInfoActions;
    const outdated = this.actions.pipe(ofType(Load, LoadSuccess, ResetIssue));
    return (reachable() ? of(0) : interval(1000).pipe(first(reachable), takeUntil(outdated))).pipe(
      map(() => this.issueInfo()?.lottery),
      map((shown) => (shown ? Load(lotteryID ?? shown.lotteryID) : AppActions.NoneAction(null))),
    );
  }

  /** The clock shows one second more than remains: it reads "00:00:01" when the issue closes. */
  private countDown({ lottery, nextIssue }: IssueInfo): Observable<unknown> {
    if (!nextIssue || nextIssue.countDownSeconds < 0) return EMPTY;
    const { issueNO, countDownSeconds, totalSeconds } = nextIssue;
    // While a draw is late, its issue comes again and again, closed: one question a second is enough.
    const late = countDownSeconds === 0 && issueNO === this.closedIssue;
    return secondsFromNow().pipe(
      map((passed) => Math.max(countDownSeconds - passed, 0)),
      takeWhile((left) => left > 0, true),
      tap((left) => {
        const timeWidth = `${totalSeconds ? (left / totalSeconds) * 100 : 0}%`;
        const tick = { timeWidth, displayTime: this.getSecondsAsDigitalClock(left + 1) };
        this.events.publish(ISSUE_COUNTDOWN_EVENT, tick);
        this.events.publish(ISSUE_COUNTDOWN_AGAIN_EVENT, tick);
      }),
      last(),
      late ? delay(1000) : identity,
      tap(() => {
        this.closedIssue = issueNO;
        this.store.dispatch(IssueInfoActions.Reload(lottery.lotteryID));
      }),
    );
  }
}

/** 0 at once, then each second how many have passed. A browser slows the timers of a hidden page, so the clock counts too. */
function secondsFromNow(): Observable<number> {
  const start = Date.now();
  return interval(1000).pipe(
    map((index) => Math.max(index + 1, Math.floor((Date.now() - start) / 1000))),
    startWith(0),
  );
}
