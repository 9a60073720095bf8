/*
 * Exercises read, change and pagedList through a real store, with server answers given by hand. A
 * test first calls start or startChange, which builds the module around one request under test;
 * the paged list is there as well. It then dispatches actions, settles calls by index, and checks
 * the recorded actions, scroll signals, overlay and rows. Both effects share one list of calls, so
 * an index counts every request in the order it was sent. The shared records are emptied before
 * each test.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Actions, createEffect, provideEffects } from '@ngrx/effects';
import { Action, ActionsSubject, Store, createAction, createFeatureSelector, createReducer, on, provideStore } from '@ngrx/store';
import { Observable, Subject, defer } from 'rxjs';
import type { ApiResponse } from '../core/api-response';
import { AppActions, PromptActions, showError } from '../core/app-actions';
import { AnnouncedActions, beforeChange } from '../core/before-change';
import { HTTP_TIMEOUT } from '../core/constants';
import { LoadingOverlay } from '../core/loading-overlay';
import { pageRemoved } from '../core/nav/page-life';
import { Loads } from '../core/loads';
import type { NavPage } from '../core/nav/nav-request';
import { payload } from '../core/payload';
import { UtilProvider } from '../core/util.provider';
import { ViewProvider } from '../core/view.provider';
import { DomainActions } from './domain-health/actions';
import { pagedList } from './paged-list';
import { Paging, pagedRows, startPaging } from './paged-rows';
import { ChangeOptions, ReadOptions, change, quietly, read } from './request';
import { UserInfoActions } from './user-info/actions';

/**
 * Triggers the single request under test, while Load, Refresh and Next drive the paged list.
 */
const Ask = createAction('[test] Ask', payload<string>());
const Done = createAction('[test] Done', payload<unknown>());
const Leave = createAction('[test] Leave', payload());
const Load = createAction('[test] Load', payload<string>());
const Loaded = createAction('[test] Loaded', payload<{ rows: Row[]; totalPage: number | undefined }>());
const Refresh = createAction('[test] Refresh', payload());
const Next = createAction('[test] Next', payload());
const Refreshed = createAction('[test] Refreshed', payload<{ rows: Row[]; totalPage: number | undefined }>());
const NextLoaded = createAction('[test] Next Loaded', payload<{ rows: Row[]; totalPage: number | undefined }>());

interface Row {
  id: string;
}
type ListState = Paging & { name: string; rows: Row[] };
const getList = createFeatureSelector<ListState>('list');
/**
 * Load is handled twice, once for the name and once by pagedRows. createReducer runs both handlers
 * in the order given.
 */
const list = createReducer<ListState>(
  { ...startPaging, name: '', rows: [] },
  on(Load, (state, { payload: name }) => ({ ...state, name })),
  ...pagedRows<ListState>('rows', {
    first: [Load],
    arrived: Loaded,
    refreshed: Refreshed,
    next: Next,
    nextArrived: NextLoaded,
    id: 'id',
  }),
);

/** Requests that the test answers by hand. */
class Calls<Q> {
  readonly queries: Q[] = [];
  private readonly answers: Subject<ApiResponse<never>>[] = [];

  open(query: Q): Subject<ApiResponse<never>> {
    // Queries and answers grow together, so one index stands for the same request in both.
    this.queries.push(query);
    const answer = new Subject<ApiResponse<never>>();
    this.answers.push(answer);
    return answer;
  }

  /**
   * Sends one value and then completes, as an HTTP call does. Fields in more override the
   * defaults, so { success: false } turns the answer into a refusal.
   */
  answer(index: number, items: unknown, more: Partial<ApiResponse> = {}): void {
    this.answers[index].next({ success: true, items, errorMessage: '', ...more } as ApiResponse<never>);
    this.answers[index].complete();
  }

  fail(index: number, error: unknown = new Error('lost')): void {
    this.answers[index].error(error);
  }

  /**
   * True while somebody still waits for the answer; false once the request was abandoned, answered
   * or failed. It is an arrow function so that it can be handed to map without its object.
   */
  runs = (index: number) => this.answers[index].observed;
}

describe('requests', () => {
  // Looked up at each network check, so a test can go offline after the module was built.
  let online = true;
  let page: NavPage;
  const signals: string[] = [];
  const dispatched: Action[] = [];
  const calls = new Calls<unknown>();
  // Holds a factory and not the effect itself, because the request has to be built inside the
  // injection context of TestEffects.
  let ask: () => () => Observable<Action>;
  let store: Store;
  let overlay: LoadingOverlay;

  @Injectable()
  class TestEffects {
    private readonly state = inject(Store).selectSignal(getList);
    /**
     * Runs when TestEffects is constructed, so ask must have been set by then.
     */
    readonly ask$ = createEffect(ask());
    readonly list$ = createEffect(
      pagedList({
        fills: 'list',
        first: [Load],
        refresh: [Refresh],
        next: [Next],
        // Reads name and page from the store, so a recorded query shows which page the reducer had
        // reached.
        query: () => ({ name: this.state().name, page: this.state().page }),
        call: (query) => calls.open(query),
        arrived: (rows: Row[], totalPage) => Loaded({ rows, totalPage }),
        refreshed: (rows, totalPage) => Refreshed({ rows, totalPage }),
        nextArrived: (rows, totalPage) => NextLoaded({ rows, totalPage }),
        ends: [Leave],
      }),
    );
  }

  const common = { on: Ask, done: (items: unknown) => Done(items), ends: [Leave] };
  // defer opens the request on subscription, so a query is recorded when it is really sent, and
  // once more for each new subscription. Options in own replace the common ones.
  const start = (own: Partial<ReadOptions<typeof Ask, unknown>> = {}) =>
    startWith(() => read({ ...common, call: ({ payload: what }) => defer(() => calls.open(what)), ...own }));
  // The call of a change receives the payload, whereas the call of a read receives the whole
  // action.
  const startChange = (own: Partial<ChangeOptions<typeof Ask, unknown>> = {}) =>
    startWith(() => change({ ...common, call: (what: string) => calls.open(what), ...own }));

  function startWith(request: typeof ask): void {
    ask = request;
    TestBed.configureTestingModule({
      providers: [
        provideStore({ list }),
        { provide: ActionsSubject, useClass: AnnouncedActions },
        provideEffects(TestEffects),
        {
          provide: UtilProvider,
          // A factory, because inject then yields the overlay of the module being built and each
          // test watches its own.
          useFactory: () => {
            overlay = inject(LoadingOverlay);
            return {
              doCheckNetwork: () => online,
              // A getter, so that a page opened after the start of a request is seen.
              get page() {
                return page;
              },
              // Passes on what hold returns, so a request can let go of exactly the hold it took.
              startLoading: (purpose: 'read' | 'change') => overlay.hold(purpose),
              scrollToTop: () => signals.push('top'),
              scrollToComplete: () => signals.push('next'),
              refresherComplete: () => signals.push('refresh'),
            };
          },
        },
      ],
    });
    store = TestBed.inject(Store);
    TestBed.inject(Actions).subscribe((action) => dispatched.push(action));
  }

  // Leaves out the actions that tests dispatch themselves, so what remains is mostly the outcome
  // of requests, in order.
  const results = () =>
    dispatched.filter((action) => !([Ask.type, Load.type, Next.type, Refresh.type, Leave.type] as string[]).includes(action.type));
  // Rows with the ids a and b read as 'ab', and an empty list as ''.
  const rows = () =>
    store
      .selectSignal(getList)()
      .rows.map(({ id }) => id)
      .join('');

  beforeEach(() => {
    online = true;
    // The arrays are emptied in place because the closures above keep hold of them. With the
    // answers cleared as well, indexes start at 0 in every test.
    dispatched.length = signals.length = calls.queries.length = (calls as unknown as { answers: unknown[] }).answers.length = 0;
  });

  it.each([
    ['changed', () => startChange(), true],
    ['read', () => start(), false],
  ])('locks the screen while something is changed, not while it is read (%s)', (_, begin, blocks) => {
    begin();
    store.dispatch(Ask('a'));
    expect(overlay.blocks).toBe(blocks);
    // Who leaves meanwhile sees no sign of it on the next page.
    pageRemoved.next();
    // The overlay of a change outlives the page that asked, while that of a read is gone although
    // its request has not ended.
    expect(overlay.shown).toBe(blocks);
    calls.fail(0);
    expect(overlay.shown).toBe(false);
  });

  it.each([true, false])('ends with the page that asked, where only that shows it (%s)', (ownPage) => {
    start({ ownPage });
    store.dispatch(Ask('a'));
    pageRemoved.next();
    // With ownPage the removal of the page unsubscribes from the request; without it the request
    // runs on.
    expect(calls.runs(0)).toBe(!ownPage);
  });

  it('asks before the next try as long as nobody knows what became of the last one', async () => {
    const questions: string[] = [];
    let answer = false;
    startChange({ doubt: { name: 'pay', records: '账变记录' } });
    // Replaces the dialog: it records each question and replies with the current value of answer.
    TestBed.inject(ViewProvider).confirms = async (_, message) => {
      questions.push(message);
      return answer;
    };
    const ask = async (what: string) => {
      store.dispatch(Ask(what));
      // The confirmation is a promise. Two turns of the microtask queue let its reply reach the
      // request before the test goes on.
      await Promise.resolve();
      await Promise.resolve();
    };
    await ask('sent');
    calls.fail(0);
    await ask('refrained');
    // 'refrained' is missing because the question was answered with no.
    expect(calls.queries).toEqual(['sent']);
    expect(questions).toEqual(['上次提交没有收到结果，可能已经成功。请先查看账变记录，确定要再次提交吗?']);
    answer = true;
    await ask('again');
    // That says nothing of the first one.
    calls.answer(1, null, { success: false });
    await ask('once more');
    // Asked before 'refrained', 'again' and 'once more'. The refusal of 'again' did not settle the
    // doubt left by 'sent'.
    expect(questions.length).toBe(3);
    calls.answer(2, 'done');
    // The success of 'once more' has cleared the doubt, so this goes out without a question.
    await ask('next');
    expect(calls.queries).toEqual(['sent', 'again', 'once more', 'next']);
    // Left while it runs: its answer is lost too.
    store.dispatch(Leave());
    await ask('after leaving');
    // Leaving while 'next' ran raises the count from 3 to 4.
    expect(questions.length).toBe(4);
  });

  it('says that money has moved, or may have, and not when the server said no', () => {
    startChange({ money: true });
    // Counts over the whole test, so an unchanged number means that the latest outcome added no
    // MoneyMoved.
    const told = (end: () => void) => {
      store.dispatch(Ask('pay'));
      end();
      return results().filter(({ type }) => type === AppActions.MoneyMoved.type).length;
    };
    expect(told(() => calls.answer(0, null))).toBe(1);
    expect(told(() => calls.answer(1, null, { success: false }))).toBe(1);
    // Status 400 is an answer: the server turned the request down, so the count stays at 1. The
    // plain error in the next step leaves the outcome open and raises it to 2.
    expect(told(() => calls.fail(2, new HttpErrorResponse({ status: 400 })))).toBe(1);
    expect(told(() => calls.fail(3))).toBe(2);
  });

  it.each<[string, (call: number) => void, Action]>([
    ['is refused', (call) => calls.answer(call, null, { success: false, errorMessage: '余额不足' }), UserInfoActions.Load()],
    ['can’t be done', (call) => calls.fail(call, new HttpErrorResponse({ status: 400 })), UserInfoActions.Load()],
    ['gets no answer', (call) => calls.fail(call), AppActions.MoneyMoved()],
  ])('asks anew for what its page shows, and for the balance, when a change %s', (_, end, balance) => {
    // shows names the action that reloads what the page displays, built from the payload of the
    // change.
    startChange({ money: true, shows: (paid) => Load(`of ${paid}`) });
    store.dispatch(Load('of anan'));
    calls.answer(0, [{ id: '1' }]);
    store.dispatch(Ask('anan'));
    calls.answer(1, null);
    // Moves the last payment into the distant past, so that the reload below is not treated as one
    // that follows a payment.
    TestBed.inject(Loads).paid = -Infinity;
    store.dispatch(Ask('anan'));
    // These are the load and the two changes. The successful change has not reloaded the list;
    // that is left to the failing one.
    expect(calls.queries).toHaveLength(3);
    dispatched.length = 0;
    end(2);
    expect(results()).toContainEqual(balance);
    // Call 3 is the reload, for the same name and from page 1.
    expect(calls.queries[3]).toEqual({ name: 'of anan', page: 1 });
    // What stands there can be used meanwhile. Nobody hears that nothing newer could be had.
    expect([overlay.shown, rows()]).toEqual([false, '1']);
    const told = results().length;
    calls.answer(3, null, { success: false });
    // A refused reload yields just NoneAction, without a message, and row 1 stays.
    expect([results().slice(told), rows()]).toEqual([[AppActions.NoneAction(null)], '1']);
  });

  it('keeps a page that is asked for quietly, whatever becomes of it', () => {
    // An ordinary refusal would close the page. The quiet request below must not get that far.
    start({ fills: 'test', refused: () => AppActions.LoadFailAndPop() });
    const state = () => TestBed.inject(Loads).of('test').state();
    store.dispatch(Ask('a'));
    calls.answer(0, 'A');
    store.dispatch(quietly(Ask('a')));
    // The state stays 'there' while the quiet request runs, since the earlier content can still be
    // shown.
    expect([overlay.shown, state()]).toEqual([false, 'there']);
    calls.answer(1, null, { success: false });
    // NoneAction takes the place of LoadFailAndPop, and the page still counts as loaded.
    expect([results(), state()]).toEqual([[Done('A'), AppActions.NoneAction(null)], 'there']);
  });

  it.each([
    ['lost', (call: number) => calls.fail(call), AppActions.HandleError.type],
    ['refused', (call: number) => calls.answer(call, null, { success: false }), PromptActions.ShowMessage.type],
  ])('lets nothing that is read on a payment, and %s, ask to try again beside its success', (_, end, complaint) => {
    startChange({ money: true });
    // Sends a read, ends the newest call and looks for the complaint among all results so far. The
    // check that expects none must therefore come first.
    const complains = () => {
      store.dispatch(Load('juniors'));
      end(calls.queries.length - 1);
      return results().some(({ type }) => type === complaint);
    };
    store.dispatch(Load('before'));
    store.dispatch(Ask('pay'));
    calls.answer(1, null);
    // The read that was already under way when the payment succeeded has to stay silent too.
    end(0);
    // The silence concerns the message alone: the load is still marked as failed, so its page can
    // show that.
    expect([complains(), TestBed.inject(Loads).of('list').state()]).toEqual([false, 'failed']);
    // Moving the time of payment back has the effect of letting HTTP_TIMEOUT pass. After that,
    // failed reads complain again.
    TestBed.inject(Loads).paid -= HTTP_TIMEOUT;
    expect(complains()).toBe(true);
  });

  it('reads an answer that has arrived while the phone had stopped the app', () => {
    vi.useFakeTimers();
    startChange();
    store.dispatch(Ask('pay'));
    // The clock then leaps past both this moment and the time limit, so the answer and the timeout
    // are overdue together. The answer has to win, or a payment that went through would be
    // reported as lost.
    setTimeout(() => calls.answer(0, 'paid'), 1000);
    // All that was due meanwhile runs afterwards, the oldest first.
    (setTimeout as unknown as { clock: { jump: (time: number) => void } }).clock.jump(HTTP_TIMEOUT + 5000);
    vi.useRealTimers();
    expect(results()).toEqual([Done('paid')]);
  });

  it('holds the overlay until just before the result is dispatched', () => {
    start();
    const held: boolean[] = [];
    // Adds true if the overlay is still shown at the moment Done passes, and false for everything
    // else, so one true is enough to fail the test.
    TestBed.inject(Actions).subscribe(({ type }) => held.push(type === Done.type && overlay.shown));
    store.dispatch(Ask('a'));
    expect(overlay.shown).toBe(true);
    calls.answer(0, 'A');
    expect(results()).toEqual([Done('A')]);
    // Were the overlay released after the dispatch, whatever reacts to Done would still find the
    // screen covered.
    expect(held).not.toContain(true);
    expect(overlay.shown).toBe(false);
  });

  it('lets what has been tapped go out before an answer changes anything', () => {
    start();
    const told: string[] = [];
    [Load('x'), Refresh()].forEach((tapped, call) => {
      store.dispatch(tapped);
      // Subscribes after the tap, so that just the announcement caused by the answer is recorded,
      // together with the rows as they stand at that moment.
      const asked = beforeChange.subscribe((by) => told.push(`${by} ${rows()}`));
      calls.answer(call, [{ id: `${call + 1}` }]);
      asked.unsubscribe();
    });
    // The first announcement sees no rows and the second still sees row 1. Row 2 comes after it,
    // so listeners run before the store changes.
    expect([told, rows()]).toEqual([['null ', 'null 1'], '2']);
  });

  it('survives refusals, failures and silence, and lets go of the overlay each time', () => {
    vi.useFakeTimers();
    // With 'record' expected, the null of the second call counts as a failure although success is
    // true.
    start({ expects: 'record' });
    store.dispatch(Ask('a'));
    calls.answer(0, null, { success: false, errorMessage: '余额不足' });
    store.dispatch(Ask('b'));
    calls.answer(1, null);
    store.dispatch(Ask('c'));
    calls.fail(2);
    store.dispatch(Ask('d'));
    // The fourth request gets no answer at all, so its time limit has to end it and release the
    // overlay.
    vi.advanceTimersByTime(HTTP_TIMEOUT);
    expect(overlay.shown).toBe(false);
    store.dispatch(Ask('e'));
    calls.answer(4, 'E');
    // In order: refused, without a record, lost, timed out, answered. That the fifth arrives shows
    // that none of the earlier failures ended the effect.
    expect(results().map(({ type }) => type)).toEqual([
      PromptActions.ShowMessage.type,
      PromptActions.ShowMessage.type,
      AppActions.HandleError.type,
      AppActions.HandleError.type,
      Done.type,
    ]);
    // The server's own message is shown where there is one; the missing record gets the general
    // text.
    expect(results().slice(0, 2)).toEqual([showError('余额不足'), showError('获取数据失败,请稍后再试！')]);
    vi.useRealTimers();
  });

  it('takes a record for missing only where its shape says so', () => {
    // Here the shape is a function that returns a sample record, with rules as a list of texts.
    start({ expects: (() => ({ rules: [''] })) as never });
    for (const [index, items] of [null, { rules: 'x' }, 'x'].entries()) {
      store.dispatch(Ask('a'));
      calls.answer(index, items);
    }
    // null passes as a missing record. A record whose rules is no list gets an empty one. An
    // answer that is no record at all is refused.
    expect(results()).toEqual([Done(null), Done({ rules: [] }), showError('获取数据失败,请稍后再试！')]);
  });

  it('abandons the older of two, or ignores the second while the first runs', () => {
    start();
    store.dispatch(Ask('a'));
    store.dispatch(Ask('b'));
    // The second read replaces the first, which loses its subscriber at once.
    expect([calls.runs(0), calls.runs(1)]).toEqual([false, true]);
    TestBed.resetTestingModule();

    startChange({ money: true });
    store.dispatch(Ask('pay'));
    store.dispatch(Ask('pay'));
    // Calls are not cleared by the new module, so the change has index 2. The second 'pay' came
    // while the first ran and was dropped, not queued.
    expect(calls.queries).toEqual(['a', 'b', 'pay']);
    calls.answer(2, 'paid');
    store.dispatch(Ask('pay again'));
    // Once the change is answered the next one goes out, as the fourth call.
    expect(calls.queries).toHaveLength(4);
  });

  it.each([
    ['page', () => Leave()],
    ['session', () => AppActions.SessionEnded()],
  ])('ends with its %s', (_, end) => {
    start();
    store.dispatch(Ask('a'));
    store.dispatch(Load('x'));
    store.dispatch(end());
    // Leave is among the ends of both requests. SessionEnded is not, yet it ends them as well and
    // releases the overlay.
    expect([calls.runs(0), calls.runs(1), overlay.shown]).toEqual([false, false, false]);
  });

  it('sends what only reads again on another line, with all its time, and what changes something never', () => {
    vi.useFakeTimers();
    // Choosing another domain is what makes running reads start over.
    const another = () => store.dispatch(DomainActions.SelectDomain({ domain: 'https://b', index: 1 }));
    start({ fills: 'test' });
    store.dispatch(Ask('a'));
    store.dispatch(Load('x'));
    vi.advanceTimersByTime(HTTP_TIMEOUT - 1);
    another();
    // Calls 0 and 1 are abandoned one millisecond before their limit, and calls 2 and 3 take their
    // place.
    expect([0, 1, 2, 3].map(calls.runs)).toEqual([false, false, true, true]);
    // Nearly two limits have passed since the first dispatch. The requests still wait, so each
    // repetition starts with its full time.
    vi.advanceTimersByTime(HTTP_TIMEOUT - 1);
    expect([overlay.shown, TestBed.inject(Loads).of('test').state()]).toEqual([true, 'waiting']);
    calls.answer(2, 'A');
    calls.answer(3, [{ id: '1' }]);
    expect([overlay.shown, rows()]).toEqual([false, '1']);
    another();
    // Both reads were answered, so the second switch finds nothing to repeat.
    expect(calls.queries).toHaveLength(4);
    TestBed.resetTestingModule();

    startChange();
    store.dispatch(Ask('pay'));
    another();
    // The change is call 4, sent once and still running after the switch. Repeating it could carry
    // it out twice.
    expect([calls.queries.length, calls.runs(4)]).toEqual([5, true]);
    vi.useRealTimers();
  });

  it('asks again for what was being read while something changed, unless the change itself has done so', () => {
    // For 'add' the change reloads the list itself; for anything else it merely reports Done.
    startChange({ done: (_, what) => (what === 'add' ? Load('y') : Done(what)) });
    store.dispatch(Load('x'));
    store.dispatch(Ask('pay'));
    calls.answer(1, 'paid');
    calls.answer(0, [{ id: 'before' }]);
    // Call 0 was sent before the payment ended, so its rows may be out of date. They are dropped
    // and call 2 asks again.
    expect([rows(), calls.queries.length]).toEqual(['', 3]);
    calls.answer(2, [{ id: 'after' }]);
    expect([rows(), calls.queries.length]).toEqual(['after', 3]);

    store.dispatch(Refresh());
    store.dispatch(Ask('add'));
    calls.answer(4, 'added');
    // The pull was call 3 and the change call 4. Load('y') from done replaces the pull as call 5,
    // and no further request is added for it.
    expect([calls.runs(3), calls.runs(5), calls.queries.length]).toEqual([false, true, 6]);
    calls.answer(5, [{ id: 'added' }]);
    expect([rows(), calls.queries.length]).toEqual(['added', 6]);
  });

  it.each([
    [Load('x'), ['', '', 'after 2', 'after 3', 'after all']],
    [quietly(Load('x')), ['', '', '', '', 'after all']],
  ])('shows what a slow line brings where one change follows the other, but nothing old in the place of what stands', (load, shown) => {
    startChange();
    store.dispatch(load);
    // Each round overlaps a read with a change, so reads have the even indexes and changes the odd
    // ones. Read 4 therefore brings 'after 2'.
    const seen = [0, 2, 4, 6].map((read) => {
      store.dispatch(Ask('pay'));
      calls.answer(read + 1, 'paid');
      calls.answer(read, [{ id: `after ${read / 2}` }]);
      return rows();
    });
    calls.answer(8, [{ id: 'after all' }]);
    // An ordinary load discards two overtaken answers and shows the third and fourth, though it
    // keeps asking. A quiet load shows none of them and waits for call 8, which no change has
    // overtaken.
    expect([...seen, rows()]).toEqual(shown);
    expect(calls.queries).toHaveLength(9);
  });

  it('closes the page that asked when it is refused, not the one that was opened since', () => {
    start({ refused: () => AppActions.LoadFailAndPop('维护中') });
    // Keeps the page that is open at the time of asking, to compare with the one named in the
    // result.
    const asked = (page = { page: 'HomePage' });
    store.dispatch(Ask('a'));
    page = { page: 'LoginPage' };
    calls.answer(0, null, { success: false });
    // The action names HomePage although LoginPage is open by now, so the handler can tell which
    // page is meant.
    expect(results()).toEqual([AppActions.LoadFailAndPop('维护中', asked)]);
  });

  it('sends nothing without a network', () => {
    start();
    online = false;
    store.dispatch(Ask('a'));
    store.dispatch(Next());
    // No call is made and the overlay stays away, but the scroll gesture is still completed, or
    // its spinner would go on turning.
    expect([calls.queries.length, overlay.shown, signals]).toEqual([0, false, ['next']]);
  });

  describe('of a paged list', () => {
    // Makes one row for each letter, so 'ab' gives rows a and b.
    const list = (ids: string) => [...ids].map((id) => ({ id }));
    const shown = () => store.selectSignal(getList)();

    it('asks for a page again that failed, and stops after the last', () => {
      start();
      store.dispatch(Load('x'));
      calls.answer(0, list('1'), { totalPage: 3 });
      store.dispatch(Next());
      calls.fail(1);
      store.dispatch(Next());
      calls.answer(2, list('2'), { totalPage: 3 });
      expect(shown().enabled).toBe(true);
      store.dispatch(Next());
      calls.answer(3, list('3'), { totalPage: 3 });
      // The failed page 2 is asked for again before page 3, because a failure does not move the
      // page on.
      expect(calls.queries).toEqual([1, 2, 2, 3].map((page) => ({ name: 'x', page })));
      // Page 3 of 3 has arrived, so scrolling is switched off.
      expect([rows(), shown().enabled]).toEqual(['123', false]);
      // One 'top' for the first page and one 'next' for each of the three scrolls, the failed one
      // included.
      expect(signals).toEqual(['top', 'next', 'next', 'next']);
    });

    it('never mixes the rows of two queries', () => {
      start();
      store.dispatch(Load('old'));
      calls.answer(0, list('o'), { totalPage: 2 });
      store.dispatch(Next());
      store.dispatch(Load('new'));
      // The page still on its way belongs to the old name, so the new load has to abandon it.
      expect(calls.runs(1)).toBe(false);
      calls.answer(2, null, { success: false, errorMessage: '拒绝' });
      // The new filter failed: its next page would join the old rows, and they are not known to be all.
      store.dispatch(Next());
      // The last Next sent nothing: there are three calls, and the row of the old query stays
      // alone.
      expect([calls.queries.length, shown().enabled, shown().totalPage, rows()]).toEqual([3, false, 0, 'o']);
      // Both scrolls are completed, the abandoned one and the one that was not sent. No second
      // 'top' comes, since the new query brought no rows.
      expect(signals).toEqual(['top', 'next', 'next']);
    });

    it('lets the first page arrive when the end of the old list is reached meanwhile', () => {
      start();
      store.dispatch(Load('old'));
      calls.answer(0, list('o'), { totalPage: 2 });
      store.dispatch(Load('new'));
      store.dispatch(Next());
      calls.answer(1, list('n'), { totalPage: 2 });
      // The scroll during the load neither sent a request nor stopped the first page from
      // arriving.
      expect([rows(), shown().enabled, calls.queries.length]).toEqual(['n', true, 2]);
      expect(signals).toEqual(['top', 'next', 'top']);
    });

    it('closes the pull and shows an empty list for no items', () => {
      start();
      store.dispatch(Refresh());
      // A pull has its own indicator, so the overlay stays hidden.
      expect(overlay.shown).toBe(false);
      calls.answer(0, null);
      expect([rows(), signals]).toEqual(['', ['refresh']]);
    });

    it('stays as it was after a pull that fails, and goes on where it ended', () => {
      start();
      store.dispatch(Load('x'));
      calls.answer(0, list('ab'), { totalPage: 3 });
      store.dispatch(Next());
      calls.answer(1, list('cd'), { totalPage: 3 });
      store.dispatch(Refresh());
      // Sends nothing while the pull is under way; the request at index 3 belongs to the Next
      // after the failure.
      store.dispatch(Next());
      calls.fail(2);
      // The pull did ask for page 1, but its failure leaves both the rows and the position after
      // page 2 untouched.
      expect([rows(), shown().enabled, calls.queries[2]]).toEqual(['abcd', true, { name: 'x', page: 1 }]);
      store.dispatch(Next());
      // Two new rows have pushed two old ones onto this page.
      calls.answer(3, list('cde'), { totalPage: 4 });
      // Page 3 brings c, d and e. The first two are there already and are recognised by id, so
      // just e is added. With 4 pages in total, scrolling goes on.
      expect([rows(), shown().enabled, calls.queries[3]]).toEqual(['abcde', true, { name: 'x', page: 3 }]);
    });

    it('tells its page whether there is nothing or nothing could be had', () => {
      start();
      const load = TestBed.inject(Loads).of('list');
      const states = [load.state()];
      // Performs one step and records the state right after it, so the expected list reads as a
      // timeline.
      const tell = (act: () => void) => (act(), states.push(load.state()));
      online = false;
      tell(() => store.dispatch(Load('x')));
      online = true;
      // asked gives back the last load action, with which a page can offer another try.
      tell(() => store.dispatch(load.asked()!));
      tell(() => calls.answer(0, null, { success: false, errorMessage: '拒绝' }));
      tell(() => store.dispatch(Refresh()));
      tell(() => calls.answer(1, []));
      tell(() => store.dispatch(Refresh()));
      tell(() => calls.fail(2));
      // The list waits before anything was asked and fails both offline and when refused. Even an
      // empty answer makes it 'there', and from then on neither a new pull nor its failure takes
      // that back.
      expect(states).toEqual(['waiting', 'failed', 'waiting', 'failed', 'waiting', 'there', 'there', 'there']);
    });
  });
});
