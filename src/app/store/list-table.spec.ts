/*
 * Runs list and report tables through a real store with real effects, with only the server and
 * UtilProvider replaced. Actions go in by dispatch; what comes out is checked in three places: the
 * queries that reached the server, the actions seen, and the rows in the slice. Answers are given
 * by hand through `answer`, or at once by `serve` where a case simulates a whole server. Both
 * share variables that beforeEach resets.
 */
import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Actions, createEffect, provideEffects } from '@ngrx/effects';
import { Action, Store, createAction, provideStore } from '@ngrx/store';
import { Subject, of, throwError } from 'rxjs';
import type { ApiResponse } from '../core/api-response';
import { PromptActions, showError } from '../core/app-actions';
import { DateRange } from '../core/helpers/date-util';
import { Loads } from '../core/loads';
import { payload } from '../core/payload';
import { UtilProvider } from '../core/util.provider';
import { listRequests, reportRequests } from './list-requests';
import { DatedSpan, ListTable, LoadFailure, ReportTable, Span, listReducer, reportReducer } from './list-table';
import type { Paging } from './paged-rows';

interface Page {
  records: { id: number; createTime?: string }[];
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

/**
 * Has a period, a filter, a typed field and a search, so that the different ways of asking for a
 * first page can be told apart.
 */
const team: ListTable<TeamState> = {
  slice: 'team',
  rows: 'records',
  id: 'id',
  time: 'createTime',
  start: { activeType: DateRange.TODAY, cashType: -1, lotteryID: '-1', userName: null, records: [] },
  load: Load,
  arrived: createAction('[team] Loaded', payload<Page>()),
  fail: Fail,
  next: Next,
  nextArrived: createAction('[team] More', payload<Page>()),
  reset: Leave,
  // Kind(1) thus switches the same table to rows that leave by themselves, and another kind
  // switches it back.
  passing: ({ cashType }) => cashType === 1,
  dateType: DateType,
  dateRange: createAction('[team] Date Range', payload<Span>()),
  filters: { cashType: Kind },
  typed: { userName: Name },
  search: Search,
};

const named = (name: string) => createAction(`[chained] ${name}`, payload<any>());
/**
 * Has asks and refused but neither fail nor a period, so its requests hang on Reset and Append
 * instead of Load and Next.
 */
const chained: ListTable<TeamState> = {
  ...{
    slice: 'chained',
    rows: 'records',
    id: 'id',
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

  // While null, requests stay open until `answer`. Otherwise it answers at once, and a null from
  // it stands for a lost connection.
  let serve: ((query: Paging) => ApiResponse<never[]> | null) | null;

  // The one server behind all three effects; it records the query before it decides how to answer.
  const call = (query: unknown) => {
    queries.push(query);
    const served = serve?.(query as Paging);
    if (served !== undefined) return served ? of(served) : throwError(() => new Error('offline'));
    // push returns the new length, so this index is that of the Subject just added.
    return answers[answers.push(new Subject()) - 1];
  };
  // Settles the latest request only, so earlier ones stay open. null instead of rows makes it a
  // refusal, while an empty array is a success without rows.
  const answer = (items: unknown[] | null, totalPage = 1) => {
    const asked = answers.at(-1)!;
    asked.next({ success: items !== null, items, totalPage, errorMessage: '拒绝' } as ApiResponse<never[]>);
    asked.complete();
  };

  @Injectable()
  class TestEffects {
    /**
     * The requests inject the Store while they are built, which works here because field
     * initialisers run within the injection context.
     */
    readonly team$ = createEffect(listRequests(team, call));
    readonly chained$ = createEffect(listRequests(chained, call));
    readonly report$ = createEffect(reportRequests(report, call));
  }

  beforeEach(() => {
    // Only Date is faked, so real timers go on running. The clock must be set before the store is
    // made, since the initial state already contains today's dates.
    vi.useFakeTimers({ now: new Date('2024-03-05T09:00:00'), toFake: ['Date'] });
    // `call` holds on to the array of queries, so it is emptied in place instead of being
    // replaced.
    [queries.length, answers, seen, serve] = [0, [], [], null];
    const signal = () => undefined;
    // startLoading has to return a function, as its caller may call the result to end the loading;
    // the others merely do nothing.
    const util = { doCheckNetwork: () => true, startLoading: () => signal, scrollToTop: signal, scrollToComplete: signal };
    TestBed.configureTestingModule({
      providers: [
        provideStore({ team: listReducer(team), chained: listReducer(chained), report: reportReducer(report) }),
        provideEffects(TestEffects),
        { provide: UtilProvider, useValue: util },
      ],
    });
    store = TestBed.inject(Store);
    // Subscribed once the store and effects exist, so `seen` begins with what the case itself
    // dispatches.
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
  });

  afterEach(() => vi.useRealTimers());

  // The query of an untouched team list: activeType and the records are left out, cashType -1 has
  // become null, and the text '-1' has stayed.
  const today = { dateFrom: '2024-03-05', dateTo: '2024-03-05', cashType: null, lotteryID: '-1', userName: null, page: 1, pageSize: 20 };

  it('asks with the day of its opening and its filters, once for each choice', () => {
    // The slice was made on the 5th and is opened on the 6th, so its dates must come from the
    // opening and not from the initial state.
    vi.setSystemTime(new Date('2024-03-06T09:00:00'));
    store.dispatch(Load());
    vi.setSystemTime(new Date('2024-03-05T09:00:00'));
    store.dispatch(Load());
    // Typing alone asks for nothing; the name goes along with the request that the period makes
    // next.
    store.dispatch(Name('li'));
    store.dispatch(DateType(DateRange.WEEK));
    store.dispatch(Kind(16));
    // Two pages in all, or there would be no next page to ask for below.
    answer([{ id: 1 }], 2);
    // Typed, but not searched: the next page belongs to the rows above it.
    store.dispatch(Name('lin'));
    store.dispatch(Next());
    store.dispatch(Search());
    // A week reaches back seven days, and 2024 has a 29th of February: from 5 March that is 27
    // February.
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
    // The refusal must yield one action for the slice and one message, in this order, and the
    // first, successful load neither.
    expect(seen.filter(({ type }) => [Fail.type, PromptActions.ShowMessage.type].includes(type as never))).toEqual([
      Fail({ error: '拒绝', errorType: 0 }),
      showError('拒绝'),
    ]);
    const state = store.selectSignal(({ team }) => team);
    expect(state().records).toEqual([{ id: 1 }]);
    // The request is still open when the page is left, so its answer comes too late and must not
    // put a row into the emptied list.
    store.dispatch(Search());
    store.dispatch(Leave());
    answer([{ id: 2 }]);
    expect(state().records).toEqual([]);
  });

  it('knows the rows of one name from those of another that could not be had', () => {
    // What a page waiting for the list sees, under the name that listName gives it.
    const load = TestBed.inject(Loads).of('team');
    const search = (name: string, items: unknown[] | null) => {
      store.dispatch(Name(name));
      store.dispatch(Search());
      answer(items);
      return [load.outdated(), load.refusal()];
    };
    // Each pair is outdated and refusal. After 'lin' is refused, the rows of 'li' are still there
    // and no longer fit the search; asking for 'li' again makes them fit, although that request is
    // refused as well.
    expect(search('li', [{ id: 1 }])).toEqual([false, '']);
    expect(search('lin', null)).toEqual([true, '拒绝']);
    expect(search('li', null)).toEqual([false, '拒绝']);
  });

  // Odd seeds run with rows that leave, even ones without. The seed is part of the title, so a
  // failing run can be repeated exactly.
  it.each(Array.from({ length: 30 }, (_, seed) => ({ seed, passing: seed % 2 === 1 })))(
    'reaches its last row, in order and none twice, whatever comes, goes or fails meanwhile: %j',
    ({ seed, passing }) => {
      // Starts at 1 or more, since a 0 would stay 0 through every multiplication.
      let dice = seed + 1;
      // Gives 0 to sides - 1, the same sequence for the same seed. With seed 0 the first roll is
      // 48271 % 200 = 71, so the server starts with 30 + 71 = 101 rows, which is 6 pages of 20.
      // The products stay below 2^53 and are exact.
      const roll = (sides: number) => (dice = (dice * 48271) % 2147483647) % sides;
      // Ids lie one second apart, so times keep their order and stay distinct after the cut to
      // whole seconds.
      const time = (id: number) => new Date(1.7e12 + id * 1000).toISOString().slice(0, 19);
      let newest = 0;
      let rows: { id: number; createTime: string }[] = [];
      // New rows go to the front with rising ids, so the server lists the newest first and pushes
      // the older rows towards later pages.
      const place = (count: number) => {
        for (let left = count; left > 0; left--) rows.unshift({ id: ++newest, createTime: time(newest) });
      };
      // One request in five fails, and one in nine of the rest is refused. Pages are cut from the
      // rows as they are at that moment, so they shift between requests.
      serve = ({ page, pageSize }) =>
        roll(5) === 0
          ? null
          : ({
              success: roll(9) > 0,
              items: rows.slice((page - 1) * pageSize, page * pageSize),
              totalPage: Math.ceil(rows.length / pageSize),
              errorMessage: '拒绝',
            } as ApiResponse<never[]>);
      place(30 + roll(200));
      const state = store.selectSignal(({ team }) => team);
      // The first page may fail too, so the filter is chosen again until rows have come.
      while (!state().records.length) store.dispatch(Kind(passing ? 1 : 2));

      // The newest row of the first page. What is placed after it isn't expected in the list.
      const old = state().records[0].id;
      // Runs until the list itself says that there is no next page; the limit turns a list that
      // never ends into a failure instead of a hang.
      for (let steps = 0; state().enabled; steps++) {
        expect(steps).toBeLessThan(200);
        // Rows stop being added after 20 steps, so the end can be reached.
        if (roll(3) === 0 && steps < 20) place(roll(90));
        // About a quarter of the rows leave, from anywhere in the list, including those already
        // shown.
        if (passing && roll(3) === 0) rows = rows.filter(() => roll(4) > 0);
        // After a failure or refusal the next turn simply asks again, so neither may lose rows or
        // end the list.
        store.dispatch(Next());
      }
      const shown = state().records.map(({ id }) => id);
      // Sorting a set of the ids checks both at once: a duplicate changes the length, a misplaced
      // row the order.
      expect(shown).toEqual([...new Set(shown)].sort((a, b) => b - a));
      expect(shown[0]).toBe(old);
      // Only rows that the server still has are demanded; the list may also hold some that have
      // left since they were loaded.
      expect(rows.filter(({ id }) => id <= old && !shown.includes(id))).toEqual([]);
    },
  );

  it('keeps every row of a server that doesn’t list the newest first', () => {
    // The row of 11:00 is on the second page yet newer than any on the first, so being newer than
    // the rows held is no reason to drop it.
    const rows = ['09:00', '08:00', '10:00', '07:00', '11:00'].map((hour, id) => ({ id, createTime: `2024-03-05 ${hour}:00` }));
    store.dispatch(Load());
    answer(rows.slice(0, 3), 2);
    store.dispatch(Next());
    answer(rows.slice(3), 2);
    expect(store.selectSignal(({ team }) => team)().records).toEqual(rows);
  });

  it('may ask by other actions than those of its page, and tell refusals apart', () => {
    const texts = () => seen.map(({ type }) => type.replace('[chained] ', ''));
    // This first request is never answered; the filter's request takes its place, and the answer
    // below belongs to that one.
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
    // Each trigger is followed by the action that really asks. Without a fail action, the refusal
    // travels as 'Append Fail' ahead of its message.
    expect(texts()).toEqual(['Load', 'Reset', 'Kind', 'Reset', 'Loaded', 'Next', 'Append', 'Append Fail', PromptActions.ShowMessage.type]);
  });

  it('is a report without next pages', () => {
    store.dispatch(LoadReport());
    answer([{ a: 1 }]);
    // A report's state has no paging, so neither page nor pageSize is sent, and its rows are left
    // out because they are an array.
    expect(queries).toEqual([{ dateFrom: '2024-03-05', dateTo: '2024-03-05', dateInterval: '1d' }]);
    expect(store.selectSignal((state) => state.report.rows)()).toEqual([{ a: 1 }]);
  });
});
