/*
 * Runs the real reducer and effects of the agent's home against a provider whose answers wait in
 * subjects. A test decides when each part of a load is answered, refused or lost, and so can let a
 * new load overtake an old one. What comes of it is read from the state, from the spans asked for
 * and from the actions that went by.
 */
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { AppActions } from '../../core/app-actions';
import { DateRange, DateUtil } from '../../core/helpers/date-util';
import { Loads } from '../../core/loads';
import { pageRemoved } from '../../core/nav/page-life';
import { UtilProvider } from '../../core/util.provider';
import { AgentProvider } from '../../services/agent.provider';
import type { Span } from '../../services/queries';
import { getAgentState } from '../slices';
import { AgentActions } from './actions';
import { AgentEffects } from './effects';
import { agentReducer } from './reducer';

describe("an agent's home", () => {
  let store: Store;
  // One entry for each load, so the index is the number of the load, starting at 0.
  let asked: Record<'detail' | 'stats' | 'chart', Subject<ApiResponse>>[];
  // Two spans for each load, that of the stats and that of the chart.
  let ranges: Span[];
  let followed: Action[];
  const state = () => store.selectSignal(getAgentState)();
  // With `success` false the answer is a refusal. It completes after one value, as an HTTP
  // response does.
  const answer = (load: number, part: keyof (typeof asked)[0], items: object, success = true) => {
    asked[load][part].next({ success, items, errorMessage: 'no' });
    asked[load][part].complete();
  };

  beforeEach(() => {
    [asked, ranges, followed] = [[], [], []];
    // Joins the newest entry, which relies on the detail being asked for first in each load.
    const ask = (part: 'stats' | 'chart') => (range: Span) => {
      ranges.push(range);
      return asked[asked.length - 1][part];
    };
    // `push` returns the new length, so the first call gives 1 and takes the subject from
    // `asked[0]`.
    const getTeamDetail = () => asked[asked.push({ detail: new Subject(), stats: new Subject(), chart: new Subject() }) - 1].detail;
    TestBed.configureTestingModule({
      providers: [
        provideStore({ agent: agentReducer }),
        provideEffects(AgentEffects),
        { provide: AgentProvider, useValue: { getTeamDetail, getTeamStats: ask('stats'), getTeamChart: ask('chart') } },
        { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined } },
      ],
    });
    store = TestBed.inject(Store);
    TestBed.inject(Actions).subscribe((action) => followed.push(action));
  });

  it('shows the figures of the days that were chosen last', () => {
    store.dispatch(AgentActions.Load());
    answer(0, 'detail', { teamCount: 1 });
    answer(0, 'stats', { plAmount: 1 });
    store.dispatch(AgentActions.SelectDateType(DateRange.WEEK));
    answer(0, 'chart', {});
    // By now load 0 has all three answers; the stats would be there if it still counted.
    expect(state().teamStats).toBeNull();
    const week = DateUtil.getDate(DateRange.WEEK);
    // Skips the two spans of the first load.
    expect(ranges.slice(2)).toEqual([week, week]);
    answer(1, 'detail', { teamCount: 2 });
    answer(1, 'stats', { plAmount: 2 });
    answer(1, 'chart', { date: ['12-24'] });
    // The answer had no `data`; the empty list comes from the expected shape.
    expect(state()).toMatchObject({ teamDetail: { teamCount: 2 }, teamStats: { plAmount: 2 }, teamChart: { date: ['12-24'], data: [] } });
    // The next visit begins with today, above the figures of the last one.
    store.dispatch(AgentActions.Load());
    expect(state()).toMatchObject({ activeType: DateRange.TODAY, teamStats: { plAmount: 2 } });
  });

  it('knows the figures of other days from those that could not be had', () => {
    const load = TestBed.inject(Loads).of('agent');
    const choose = (days: DateRange, success: boolean) => {
      store.dispatch(AgentActions.SelectDateType(days));
      for (const part of ['detail', 'stats', 'chart'] as const) answer(asked.length - 1, part, {}, success);
      return load.outdated();
    };
    store.dispatch(AgentActions.Load());
    // After today succeeds, nothing is outdated. When the week fails, today's figures remain under
    // another choice and are. Back on today they fit again, although that load failed, too.
    expect([choose(DateRange.TODAY, true), choose(DateRange.WEEK, false), choose(DateRange.TODAY, false)]).toEqual([false, true, false]);
  });

  it('keeps each series of its chart in its place', () => {
    const data = [{ data: [1, null] }, { data: [] }, { data: [3, 4] }];
    store.dispatch(AgentActions.Load());
    answer(0, 'detail', {});
    answer(0, 'stats', {});
    // The middle series has to become an empty one; if it were dropped, the third would move into
    // second place.
    answer(0, 'chart', { date: ['12-23', '12-24'], data: [data[0], { data: null }, data[2]] });
    expect(state().teamChart?.data).toEqual(data);
  });

  it('closes when one of its answers is a refusal', () => {
    store.dispatch(AgentActions.Load());
    answer(0, 'detail', {});
    answer(0, 'stats', {}, false);
    answer(0, 'chart', {});
    // The refusal came with the message 'no', yet the action carries none.
    expect(followed[followed.length - 1]).toMatchObject({ type: AppActions.LoadFailAndPop.type, payload: undefined });
    expect(state().teamDetail).toBeNull();
  });

  it('tells nothing of its figures on the page that follows', () => {
    store.dispatch(AgentActions.Load());
    pageRemoved.next();
    for (const part of ['detail', 'stats', 'chart'] as const) asked[0][part].error(new Error('lost'));
    // The load is still the last action, so no failure was reported once the page had gone.
    expect(followed[followed.length - 1].type).toBe(AgentActions.Load.type);
  });
});
