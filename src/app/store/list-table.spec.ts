import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Actions, createEffect, provideEffects } from '@ngrx/effects';
import { Action, Store, createAction, provideStore } from '@ngrx/store';
import { Subject } from 'rxjs';
import type { ApiResponse } from '../core/api-response';
import { PromptActions, showError } from '../core/app-actions';
import { DateRange } from '../core/helpers/date-util';
import { payload } from '../core/payload';
import { UtilProvider } from '../core/util.provider';
import { listRequests, reportRequests } from './list-requests';
import { DatedSpan, ListTable, LoadFailure, ReportTable, Span, listReducer, reportReducer } from './list-table';
import type { Paging } from './paged-rows';

interface Page {
  records: { id: number }[];
  totalPage: number | undefined;
}

interface TeamState extends Paging, DatedSpan {
  cashType: number;
  lotteryID: string;
  userName: string | null;
  records: Page['records'];
}

const Load = createAction('[team] Load', payload());
const Fail = createAction('[team] Load Fail', payload<LoadFailure>());
const DateType = createAction('[team] Date Type', payload<DateRange>());
const Kind = createAction('[team] Kind', payload<number>());
const Name = createAction('[team] Name', payload<string | null>());
const Search = createAction('[team] Search', payload());
const Next = createAction('[team] Next', payload());
const Leave = createAction('[team] Leave', payload());

const team: ListTable<TeamState> = {
  slice: 'team',
  rows: 'records',
  id: 'id',
  start: { activeType: DateRange.TODAY, cashType: -1, lotteryID: '-1', userName: null, records: [] },
  load: Load,
  arrived: createAction('[team] Loaded', payload<Page>()),
  fail: Fail,
  next: Next,
  nextArrived: createAction('[team] More', payload<Page>()),
  reset: Leave,
  passing: ({ cashType }) => cashType === 1,
  dateType: DateType,
  dateRange: createAction('[team] Date Range', payload<Span>()),
  filters: { cashType: Kind },
  typed: { userName: Name },
  search: Search,
};

const named = (name: string) => createAction(`[chained] ${name}`, payload<any>());
const chained: ListTable<TeamState> = {
  ...{
    slice: 'chained',
    rows: 'records',
    start: team.start,
    load: named('Load'),
    reset: named('Leave'),
    filters: { cashType: named('Kind') },
  },
  ...{ arrived: named('Loaded'), next: named('Next'), nextArrived: named('More') },
  asks: { first: named('Reset'), next: named('Append') },
  refused: { first: named('Fail'), next: named('Append Fail') },
};

const LoadReport = createAction('[report] Load', payload());
const report: ReportTable<Span & { dateInterval: string; rows: object[] }> = {
  slice: 'report',
  rows: 'rows',
  start: { dateInterval: '1d', rows: [] },
  load: LoadReport,
  arrived: createAction('[report] Loaded', payload<object[]>()),
  reset: createAction('[report] Leave', payload()),
};

describe('a list made from its table', () => {
  const queries: unknown[] = [];
  let answers: Subject<ApiResponse<never[]>>[];
  let store: Store<{ team: TeamState; report: { rows: object[] } }>;
  let seen: Action[];

  const call = (query: unknown) => {
    queries.push(query);
    return answers[answers.push(new Subject()) - 1];
  };
  const answer = (items: unknown[] | null, totalPage = 1) => {
    const asked = answers.at(-1)!;
    asked.next({ success: items !== null, items, totalPage, errorMessage: '拒绝' } as ApiResponse<never[]>);
    asked.complete();
  };

  @Injectable()
  class TestEffects {
    readonly team$ = createEffect(listRequests(team, call));
    readonly chained$ = createEffect(listRequests(chained, call));
    readonly report$ = createEffect(reportRequests(report, call));
  }

  beforeEach(() => {
    vi.useFakeTimers({ now: new Date('2024-03-05T09:00:00'), toFake: ['Date'] });
    [queries.length, answers, seen] = [0, [], []];
    const signal = () => undefined;
    const util = { doCheckNetwork: () => true, startLoading: () => signal, scrollToTop: signal, scrollToComplete: signal };
    TestBed.configureTestingModule({
      providers: [
        provideStore({ team: listReducer(team), chained: listReducer(chained), report: reportReducer(report) }),
        provideEffects(TestEffects),
        { provide: UtilProvider, useValue: util },
      ],
    });
    store = TestBed.inject(Store);
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
  });

  afterEach(() => vi.useRealTimers());

  const today = { dateFrom: '2024-03-05', dateTo: '2024-03-05', cashType: null, lotteryID: '-1', userName: null, page: 1, pageSize: 20 };

  it('asks with the day of its opening and its filters, once for each choice', () => {
    vi.setSystemTime(new Date('2024-03-06T09:00:00'));
    store.dispatch(Load());
    vi.setSystemTime(new Date('2024-03-05T09:00:00'));
    store.dispatch(Load());
    store.dispatch(Name('li'));
    store.dispatch(DateType(DateRange.WEEK));
    store.dispatch(Kind(16));
    answer([{ id: 1 }], 2);
    // Typed, but not searched: the next page belongs to the rows above it.
    store.dispatch(Name('lin'));
    store.dispatch(Next());
    store.dispatch(Search());
    const week = { ...today, dateFrom: '2024-02-27', userName: 'li' };
    expect(queries).toEqual([
      { ...today, dateFrom: '2024-03-06', dateTo: '2024-03-06' },
      today,
      week,
      { ...week, cashType: 16 },
      { ...week, cashType: 16, page: 2 },
      { ...week, cashType: 16, userName: 'lin' },
    ]);
  });

  it('tells a refusal once, keeps its rows, and forgets them with its page', () => {
    store.dispatch(Load());
    answer([{ id: 1 }]);
    store.dispatch(Search());
    answer(null);
    expect(seen.filter(({ type }) => [Fail.type, PromptActions.ShowMessage.type].includes(type as never))).toEqual([
      Fail({ error: '拒绝', errorType: 0 }),
      showError('拒绝'),
    ]);
    const state = store.selectSignal(({ team }) => team);
    expect(state().records).toEqual([{ id: 1 }]);
    store.dispatch(Search());
    store.dispatch(Leave());
    answer([{ id: 2 }]);
    expect(state().records).toEqual([]);
  });

  it('skips no row when those before it have left the list', () => {
    const rows = (from: number, to: number) => Array.from({ length: to - from }, (_, index) => ({ id: from + index }));
    store.dispatch(Kind(1));
    answer(rows(0, 20), 4);
    store.dispatch(Next());
    answer(rows(20, 40), 4);
    answer(rows(0, 20), 4);
    // Twenty-five of the forty shown have gone.
    store.dispatch(Next());
    answer(rows(65, 70), 3);
    answer(rows(45, 65), 3);
    answer(rows(25, 45), 3);
    expect(queries.map((query) => (query as Paging).page)).toEqual([1, 2, 1, 3, 2, 1]);
    const { records, enabled } = store.selectSignal(({ team }) => team)();
    expect([records, enabled]).toEqual([rows(0, 70), false]);
  });

  it('may ask by other actions than those of its page, and tell refusals apart', () => {
    const texts = () => seen.map(({ type }) => type.replace('[chained] ', ''));
    store.dispatch(chained.load(undefined));
    store.dispatch(chained.filters!.cashType!(16));
    answer([{ id: 1 }], 2);
    store.dispatch(chained.next(undefined));
    answer(null);
    expect(queries).toEqual([
      { ...today, page: 1 },
      { ...today, cashType: 16 },
      { ...today, cashType: 16, page: 2 },
    ]);
    expect(texts()).toEqual(['Load', 'Reset', 'Kind', 'Reset', 'Loaded', 'Next', 'Append', 'Append Fail', PromptActions.ShowMessage.type]);
  });

  it('is a report without next pages', () => {
    store.dispatch(LoadReport());
    answer([{ a: 1 }]);
    expect(queries).toEqual([{ dateFrom: '2024-03-05', dateTo: '2024-03-05', dateInterval: '1d' }]);
    expect(store.selectSignal((state) => state.report.rows)()).toEqual([{ a: 1 }]);
  });
});
