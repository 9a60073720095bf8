/*
 * Runs the real effects and reducers of the issue slice against a fake clock, a switchable network
 * and a lottery service that is answered by hand. Records get in either as a dispatched
 * LoadSuccess or as the answer to a recorded request. What comes out is read from the dispatched
 * actions, the countdown ticks, the requests and the state. Time moves only when a test advances
 * it, so the counts of ticks and requests are exact.
 */
import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { AppActions, showPrompt } from '../../core/app-actions';
import { AppEvents, CountdownTick, ISSUE_COUNTDOWN_AGAIN_EVENT, ISSUE_COUNTDOWN_EVENT } from '../../core/app-events';
import type { IssueInfo } from '../../core/issue-info';
import { ToRead } from '../../core/to-read';
import { UtilProvider } from '../../core/util.provider';
import { LotteryProvider } from '../../services/lottery.provider';
import { AddOrdersActions } from '../add-orders/actions';
import { addOrdersReducer } from '../add-orders/reducer';
import { GameActions } from '../game/actions';
import { getIssueInfoState } from '../slices';
import { IssueInfoActions } from './actions';
import { IssueInfoEffects } from './effects';
import { issueInfoReducer } from './reducer';
import { getCurrentOpenCodes, getNextIssueNO, getRecentOpenCodes } from './selectors';

/**
 * Filled only as far as the code under test reads it, hence the cast. The issue number is '2' each
 * time, so two of these records for one lottery count as the same issue.
 */
const info = (countDownSeconds: number, totalSeconds = 60, lotteryID = 'hk6') =>
  ({ lottery: { lotteryID }, nextIssue: { issueNO: '2', countDownSeconds, totalSeconds }, openCodes: [] }) as unknown as IssueInfo;

describe('issue information', () => {
  let store: Store;
  let seen: Action[];
  let ticks: CountdownTick[];
  let online: boolean;
  // One entry per request, in order; its subject stays open until a test answers it.
  let asked: { lotteryID: string; answer: Subject<ApiResponse<IssueInfo>> }[];

  const state = () => store.selectSignal(getIssueInfoState)();
  const arrive = (record: IssueInfo | null) => store.dispatch(IssueInfoActions.LoadSuccess(record));
  const answer = (index: number, items: IssueInfo) =>
    asked[index].answer.next({ success: true, items, errorMessage: '' } as ApiResponse<IssueInfo>);
  // Counts the wish to reload, not requests: a Reload sends none while offline or when no lottery
  // is held.
  const reloads = () => seen.filter(({ type }) => type === IssueInfoActions.Reload.type).length;

  beforeEach(() => {
    // Must come before the store is injected, since that starts the effects, whose timers and
    // clock have to be the fake ones.
    vi.useFakeTimers();
    [seen, ticks, asked, online] = [[], [], [], true];
    TestBed.configureTestingModule({
      providers: [
        provideStore({ addOrders: addOrdersReducer, issueInfo: issueInfoReducer }),
        provideEffects(IssueInfoEffects),
        { provide: UtilProvider, useValue: { doCheckNetwork: () => online } },
        {
          provide: LotteryProvider,
          useValue: { getIssueInfo: (lotteryID: string) => asked[asked.push({ lotteryID, answer: new Subject() }) - 1].answer },
        },
      ],
    });
    store = TestBed.inject(Store);
    // Actions emits after the reducers have run, so a recorded action is already worked into the
    // state.
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
    TestBed.inject(AppEvents).subscribe(ISSUE_COUNTDOWN_EVENT, (tick) => ticks.push(tick));
  });

  afterEach(() => vi.useRealTimers());

  it('stands on the screen before the next tap can come', async () => {
    @Component({ template: `{{ issueNO() }}` })
    class Shown {
      readonly issueNO = inject(Store).selectSignal(getNextIssueNO);
    }
    const screen = TestBed.createComponent(Shown);
    screen.autoDetectChanges();
    arrive(info(59));
    // The effect queued its tick before this await queues its continuation, so the screen is drawn
    // by now although no timer has moved.
    await Promise.resolve();
    expect(screen.nativeElement.textContent).toBe('2');
  });

  it('that a bad line swallows, or the server refuses, is asked for until it comes; only the first failure is told', () => {
    const told = () => seen.filter(({ type }) => type === AppActions.HandleError.type || type === showPrompt('').type).length;
    const refuse = () => {
      asked.at(-1)!.answer.next({ success: false, errorMessage: 'no' } as ApiResponse<IssueInfo>);
      asked.at(-1)!.answer.complete();
      vi.advanceTimersByTime(3000);
    };
    store.dispatch(IssueInfoActions.Load('hk6'));
    // The retries due at 3, 6 and 9 seconds ask nothing, because the first request is still
    // running.
    vi.advanceTimersByTime(10000);
    expect(asked.length).toBe(1);
    for (const count of [2, 3]) {
      asked.at(-1)!.answer.error(new Error('lost'));
      vi.advanceTimersByTime(3000);
      expect([asked.length, told()]).toEqual([count, 1]);
    }
    // With -1 seconds no countdown starts, so a fourth request could only come from a retry that
    // wasn't ended.
    answer(2, info(-1));
    vi.advanceTimersByTime(60000);
    expect([asked.length, state()?.nextIssue?.issueNO]).toEqual([3, '2']);

    store.dispatch(IssueInfoActions.Load('hk6'));
    refuse();
    refuse();
    expect([asked.length, told()]).toEqual([6, 2]);

    store.dispatch(IssueInfoActions.ResetIssue());
    vi.advanceTimersByTime(60000);
    expect(asked.length).toBe(6);
  });

  it('that comes again changes nothing for who is tapping, another one does until it is drawn', () => {
    const toRead = TestBed.inject(ToRead);
    const next = { ...info(60), nextIssue: { ...info(60).nextIssue!, issueNO: '3' } };
    const toChase = AddOrdersActions.LoadSuccess([{ issueNO: '2', endTime: '' }]);
    // Only the lottery, the issue number and the issues to chase are compared. The record with 58
    // seconds differs from the one with 59 in its time alone and counts as no change; issue '3'
    // and the lottery 'cqssc' do count.
    const arriving = [info(59), toChase, info(58), toChase, next, info(57, 60, 'cqssc')];
    const changes = arriving.map((arrived) => {
      if ('type' in arrived) store.dispatch(arrived);
      else arrive(arrived);
      const late = toRead.tooSoon('issue', performance.now());
      vi.advanceTimersByTime(20);
      return [late, toRead.tooSoon('issue', performance.now())];
    });
    // Each pair tells whether a tap is too soon right after the arrival, and whether it still is
    // 20 ms later.
    expect(changes.map(String)).toEqual(['true,false', 'true,false', 'false,false', 'false,false', 'true,false', 'true,false']);
  });

  it('counts the open issue down each second and asks for the next one when it closes', () => {
    const again = vi.fn();
    TestBed.inject(AppEvents).subscribe(ISSUE_COUNTDOWN_AGAIN_EVENT, again);
    arrive(info(59));
    expect(ticks).toEqual([{ displayTime: '00:01:00', timeWidth: '98.33333333333333%' }]);
    vi.advanceTimersByTime(29000);
    expect(ticks.at(-1)).toEqual({ displayTime: '00:00:31', timeWidth: '50%' });
    vi.advanceTimersByTime(29999);
    expect(reloads()).toBe(0);
    vi.advanceTimersByTime(1);
    expect(ticks.at(-1)).toEqual({ displayTime: '00:00:01', timeWidth: '0%' });
    // 60 ticks, as both 59 and 0 are shown, and the second event is published along with each of
    // them.
    expect([ticks.length, again.mock.calls.length, reloads()]).toEqual([60, 60, 1]);
    expect(asked[0].lotteryID).toBe('hk6');

    answer(0, info(3600, 3600));
    expect(ticks.at(-1)).toEqual({ displayTime: '01:00:01', timeWidth: '100%' });
  });

  // Zero seconds still give one tick and then a reload at once, a total of 0 must not be divided
  // by, a negative time shows nothing, and hours may grow past two digits.
  it.each([
    [0, 60, ['00:00:01'], 1],
    [5, 0, ['00:00:06'], 0],
    [-1, 60, [], 0],
    [360000, 360000, ['100:00:01'], 0],
  ])('with %s of %s seconds left it shows %s at once', (left, total, shown, asks) => {
    arrive(info(left, total));
    expect(ticks.map(({ displayTime }) => displayTime)).toEqual(shown);
    expect(ticks.every(({ timeWidth }) => !timeWidth.includes('NaN') && !timeWidth.includes('Infinity'))).toBe(true);
    expect(reloads()).toBe(asks);
  });

  it('asks once a second while the next issue is late', () => {
    arrive(info(1));
    vi.advanceTimersByTime(1000);
    // Issue '2' has just closed and comes back with 0 seconds, so its reload is held back for a
    // second.
    answer(0, info(0));
    expect(asked.length).toBe(1);
    vi.advanceTimersByTime(1000);
    expect(asked.length).toBe(2);
    answer(1, info(59));
    expect(ticks.at(-1)!.displayTime).toBe('00:01:00');
  });

  it('follows the newest record, and stops for one without an open issue', () => {
    arrive(info(59));
    vi.advanceTimersByTime(10000);
    arrive(info(29));
    expect(ticks.at(-1)!.displayTime).toBe('00:00:30');
    vi.advanceTimersByTime(1000);
    // 11 ticks from the first record (at once and for 10 seconds), then 2 from the second.
    expect(ticks.length).toBe(13);
    // A null record is filtered out before the switch, so the running countdown goes on to its
    // 14th tick. A record without nextIssue does switch, to nothing.
    arrive(null);
    vi.advanceTimersByTime(1000);
    expect(ticks.length).toBe(14);
    arrive({ ...info(1), nextIssue: undefined });
    vi.advanceTimersByTime(60000);
    expect([ticks.length, reloads()]).toEqual([14, 0]);
  });

  it('is asked for now and then while none is on sale', () => {
    arrive({ ...info(1), nextIssue: undefined });
    // The retry at 15 seconds asks; the one at 30 finds that request unanswered and stays quiet.
    vi.advanceTimersByTime(31000);
    expect(asked.length).toBe(1);
    answer(0, info(59));
    vi.advanceTimersByTime(31000);
    expect([asked.length, state()?.nextIssue?.issueNO]).toEqual([1, '2']);
  });

  it('is right again after timers stood still', () => {
    arrive(info(59));
    // Moves the clock without firing timers. The next tick then counts 31 seconds passed, not 1,
    // so 28 remain and 29 are shown.
    vi.setSystemTime(Date.now() + 30000);
    vi.advanceTimersByTime(1000);
    expect(ticks.at(-1)!.displayTime).toBe('00:00:29');
    vi.setSystemTime(Date.now() + 600000);
    vi.advanceTimersByTime(1000);
    expect(reloads()).toBe(1);
    answer(0, info(40));
    store.dispatch(IssueInfoActions.Resume());
    expect([asked.length, state()]).toEqual([2, null]);
  });

  it('stays on the screen while the phone has no network, and is asked for as soon as there is one', () => {
    arrive(info(5));
    online = false;
    store.dispatch(IssueInfoActions.Resume());
    vi.advanceTimersByTime(10000);
    expect([asked.length, state()?.nextIssue?.issueNO]).toEqual([0, '2']);
    // Two waits are open by now, one from Resume and one from the countdown that closed after 5
    // seconds. The Load of the first to fire ends the other, so a single request goes out.
    online = true;
    vi.advanceTimersByTime(1000);
    expect(asked.map(({ lotteryID }) => lotteryID)).toEqual(['hk6']);

    answer(0, info(1));
    online = false;
    vi.advanceTimersByTime(5000);
    // The reload for 'hk6' is still waiting for a network; this newer record cancels it.
    arrive(info(59, 60, 'cqssc'));
    online = true;
    vi.advanceTimersByTime(5000);
    expect([asked.length, state()?.lottery.lotteryID]).toEqual([1, 'cqssc']);
  });

  it('ends with the game page: neither a late answer nor the last tick brings it back', () => {
    store.dispatch(
      GameActions.LoadSuccess({
        lottery: { lotteryID: 'hk6', lotteryGroupID: 'mark6' },
        lotteryConfig: { lotteryName: '', isDragMode: 0, games: {} },
        myGameIDs: [],
        activeGameID: '',
      }),
    );
    answer(0, info(5));
    store.dispatch(IssueInfoActions.Load('hk6'));
    store.dispatch(GameActions.RestPage());
    answer(1, info(5));
    expect(state()).toBeNull();
    // The countdown of the first answer runs on after the reset and sends its one Reload, but with
    // no lottery held neither that nor Resume leads to a request.
    vi.advanceTimersByTime(60000);
    store.dispatch(IssueInfoActions.Resume());
    expect([reloads(), asked.length]).toEqual([1, 2]);
  });

  it("shows the server's reason when there is none", () => {
    store.dispatch(IssueInfoActions.Load('hk6'));
    asked[0].answer.next({ success: false, items: null, errorMessage: '维护中' } as unknown as ApiResponse<IssueInfo>);
    expect(seen.at(-1)).toEqual(showPrompt('维护中'));
    expect(state()).toBeNull();
  });

  // The last two columns are the current draw and the codes of the recent one: pk10 gets its sum 3
  // only among the recent draws, ssc in neither place.
  it.each([
    ['pcdd', '3,5,7', { codes: ['3', '5', '7', '15'], _status: 1 }, ['3', '5', '7', '15']],
    ['pk10', '02,01', { codes: ['02', '01'] }, ['02', '01', '3']],
    ['ssc', '1,2,3,4,5', { codes: ['1', '2', '3', '4', '5'] }, undefined],
    ['pcdd', undefined, { codes: [] }, []],
  ])('draws of %s such as %s are shown with the sum where it counts', (lotteryGroupID, openCode, current, recent) => {
    const drawn = { ...info(5), issue: { openCode }, openCodes: [{ openCode }] } as unknown as IssueInfo;
    const issueInfo = { ...drawn, lottery: { ...drawn.lottery, lotteryGroupID } };
    expect(getCurrentOpenCodes({ issueInfo })).toEqual(current);
    expect(getRecentOpenCodes({ issueInfo })).toEqual([{ openCode, lotteryGroupID, ...(recent && { codes: recent }) }]);
  });
});
