/*
 * Runs the real reducer and effects of the daily team report in a store, against a fake
 * `OrderProvider` whose answers the tests give by hand. A request thus stays open until it is
 * answered, and dates can change or a page can close in between. What the store holds is read
 * through the selector, and page openings are caught from the action stream.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import type { ApiResponse } from '../core/api-response';
import { AppActions } from '../core/app-actions';
import { Loads } from '../core/loads';
import { pageRemoved } from '../core/nav/page-life';
import { UtilProvider } from '../core/util.provider';
import { OrderProvider } from '../services/order.provider';
import { TeamOrderReportActions } from './team-order-report/actions';
import { TeamOrderReportEffects } from './team-order-report/effects';
import { teamOrderReportReducer } from './team-order-report/reducer';
import { getTeamOrderReportByKey } from './team-order-report/selectors';

const { Load, ChangeJuniorName, SearchByJuniorName, UpdateDateFrom, UpdateJuniorName, ResetTeamReport } = TeamOrderReportActions;

describe('a team report', () => {
  let store: Store;
  const queries: object[] = [];
  // One subject for each request, in the order of asking: `answers[1]` replies to the query in
  // `queries[1]`.
  let answers: Subject<ApiResponse<object[]>>[];
  let pushed: Action[];

  // Names stand for rows in the order `splitReport` expects. `answer(0, 'demo', 'li', '合计')` makes
  // 'demo' the own row, 'li' the one junior and '合计' the total.
  const answer = (index: number, ...names: string[]) => {
    answers[index].next({ success: true, items: names.map((userName) => ({ userName })), errorMessage: '' });
    answers[index].complete();
  };
  // Gives undefined for a level that is not stored, which differs from a stored one without
  // juniors, whose list is empty.
  const names = (key: string | null) => {
    const report = store.selectSignal(getTeamOrderReportByKey(key))();
    return report && [report.currentReport?.userName, report.juniorReports.map(({ userName }) => userName), report.totalReport?.userName];
  };

  beforeEach(() => {
    // `queries` is a constant that outlives a test, so it is emptied through its length; the other
    // two get new arrays.
    [queries.length, answers, pushed] = [0, [], []];
    const getTeamReport = (query: object) => {
      queries.push(query);
      // `push` returns the new length, so one less is the index of the subject just added.
      return answers[answers.push(new Subject()) - 1];
    };
    const util = { doCheckNetwork: () => true, startLoading: () => () => undefined, scrollToTop: () => undefined };
    TestBed.configureTestingModule({
      providers: [
        provideStore({ teamOrderReport: teamOrderReportReducer }),
        provideEffects(TeamOrderReportEffects),
        { provide: UtilProvider, useValue: util },
        { provide: OrderProvider, useValue: { getTeamReport } },
      ],
    });
    store = TestBed.inject(Store);
    // Actions come out here after the reducers have run, so `found` shows what a page would see on
    // opening. It looks only at the junior named 'null', the one the first test goes down to.
    TestBed.inject(Actions).subscribe((action) => {
      // The page finds its report.
      if (action.type === AppActions.NavPush.type) pushed.push({ ...action, found: names('null') } as Action);
    });
  });

  it('leads down to a junior of any name, whose report is there before the page', () => {
    store.dispatch(Load());
    // The second name is a text that must not be mixed up with the key null of the top.
    answer(0, 'demo', 'null', 'li', '合计');
    store.dispatch(UpdateJuniorName({ juniorName: 'null', agentName: 'demo' }));
    answer(1, 'null');
    expect(queries[1]).toMatchObject({ juniorName: 'null', agentName: 'demo' });
    // Four rows split into first, middle two and last. The single row 'null' is its own row and
    // total at once, with no juniors.
    expect([names(null), names('null')]).toEqual([
      ['demo', ['null', 'li'], '合计'],
      ['null', [], 'null'],
    ]);
    const page = AppActions.NavPush({ page: 'TeamOrderReportJuniorPage', param: { juniorName: 'null' } });
    expect(pushed).toEqual([{ ...page, found: ['null', [], 'null'] }]);
  });

  it('of one name is known from that of another which could not be had', () => {
    const load = TestBed.inject(Loads).of('teamOrderReport');
    store.dispatch(ChangeJuniorName('li'));
    store.dispatch(SearchByJuniorName());
    answer(0, 'li');
    store.dispatch(ChangeJuniorName('lin'));
    store.dispatch(SearchByJuniorName());
    answers[1].next({ success: false, items: [], errorMessage: '该用户不是您的下级！' });
    answers[1].complete();
    // The figures in the store are still those of 'li' while 'lin' was asked for, hence outdated
    // as well as refused.
    expect([load.outdated(), load.refusal()]).toEqual([true, '该用户不是您的下级！']);
  });

  it("forgets a junior's figures once other dates are chosen", () => {
    store.dispatch(Load());
    answer(0, 'demo', 'li', '合计');
    store.dispatch(UpdateJuniorName({ juniorName: 'li', agentName: 'demo' }));
    answer(1, 'li');
    // Another `dateFrom` changes the filters that `teamReducer` compares, so just the entry under
    // null is kept.
    store.dispatch(UpdateDateFrom('2026-01-01'));
    expect([names(null), names('li')]).toEqual([['demo', ['li'], '合计'], undefined]);
  });

  it("keeps the junior's figures that are open while its own are asked for once more", () => {
    store.dispatch(ChangeJuniorName('demo'));
    store.dispatch(SearchByJuniorName());
    answer(0, 'demo', 'li', '合计');
    store.dispatch(UpdateJuniorName({ juniorName: 'li', agentName: 'demo' }));
    answer(1, 'li');
    // Neither action changes a filter, and neither request is answered here, so the open level
    // must stay as it was.
    for (const again of [Load(), SearchByJuniorName()]) store.dispatch(again);
    expect(names('li')).toEqual(['li', [], 'li']);
  });

  it("shows no junior's figures under dates that were chosen while they were on their way", () => {
    store.dispatch(Load());
    answer(0, 'demo', 'li', '合计');
    store.dispatch(UpdateJuniorName({ juniorName: 'li', agentName: 'demo' }));
    store.dispatch(UpdateDateFrom('2026-01-01'));
    // By now the query built anew has another `dateFrom` than the one sent, so the answer is
    // dropped before `downArrived`: nothing is stored and no page opens.
    answer(1, 'li');
    expect([pushed, names('li')]).toEqual([[], undefined]);
  });

  it('leads nowhere from a level that was left', () => {
    store.dispatch(Load());
    answer(0, 'demo', 'li', '合计');
    store.dispatch(UpdateJuniorName({ juniorName: 'li', agentName: 'demo' }));
    // Leaving the page ends the request through `takeUntil`, so the answer that follows finds
    // nobody; the top report remains.
    pageRemoved.next();
    answer(1, 'li');
    expect([pushed, names(null)]).toEqual([[], ['demo', ['li'], '合计']]);
  });

  it('opens no page once it was left, and forgets every level', () => {
    store.dispatch(Load());
    answer(0, 'demo', 'li', '合计');
    store.dispatch(UpdateJuniorName({ juniorName: 'li', agentName: 'demo' }));
    // Unlike a change of dates, this clears the top as well, and it ends the request that is still
    // open.
    store.dispatch(ResetTeamReport());
    answer(1, 'li');
    expect([pushed, names(null), names('li')]).toEqual([[], undefined, undefined]);
  });
});
