/*
 * Runs the contract effects and reducer in a real store against a simulated server, and checks
 * what is sent, stored and dispatched. Most cases call open to choose a kind of contract and show
 * to turn to one of its lists, then dispatch actions and answer the requests by hand. Nothing is
 * answered before the test does it, so the order of the answers in a case is the order in which
 * they arrive, which is how late, lost and overtaken answers are played through. Each request has
 * to be taken before a test ends.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, Store, provideStore } from '@ngrx/store';
import { environment } from '../../../settings/settings';
import { AppActions, showError, showPrompt, showSuccess } from '../../core/app-actions';
import { Loads } from '../../core/loads';
import { ToRead } from '../../core/to-read';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import type { ContractRuleRequest } from '../../services/contract.provider';
import { DailyDividendEffects } from '../daily-dividend/effects';
import { dailyDividendReducer } from '../daily-dividend/reducer';
import { DividendActions } from '../dividend/actions';
import { DividendEffects } from '../dividend/effects';
import { dividendReducer } from '../dividend/reducer';
import { SalaryEffects } from '../salary/effects';
import { salaryReducer } from '../salary/reducer';
import { getContractState, getDailyDividendState, getDividendState, getSalaryState } from '../selectors';
import { ContractActions as A } from './actions';
import { ContractEffects } from './effects';
import { contractReducer } from './reducer';

describe('contracts', () => {
  let store: Store;
  let server: HttpTestingController;
  // Every action since the start of the test, in order.
  let seen: Action[];
  // The texts the member was asked to confirm.
  let questions: string[];
  // What the member replies to a question. It is read when the question is put, so a test can
  // change it halfway.
  let agrees: boolean;

  beforeEach(() => {
    [seen, questions, agrees] = [[], [], false];
    // The cases compare request bodies as plain objects, so they must not be encrypted. The
    // setting is shared by all tests and is put back afterwards.
    environment.encrypt = false;
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideStore({
          ...{ contract: contractReducer, salary: salaryReducer, dividend: dividendReducer, dailyDividend: dailyDividendReducer },
        }),
        provideEffects(ContractEffects, SalaryEffects, DividendEffects, DailyDividendEffects),
        {
          provide: UtilProvider,
          useValue: {
            doCheckNetwork: () => true,
            startLoading: () => () => undefined,
            refresherComplete: () => undefined,
            scrollToComplete: () => undefined,
            scrollToTop: () => undefined,
          },
        },
        { provide: ViewProvider, useValue: { confirms: (_: string, text: string) => (questions.push(text), Promise.resolve(agrees)) } },
      ],
    });
    store = TestBed.inject(Store);
    server = TestBed.inject(HttpTestingController);
    // Has to come before the first dispatch, since Actions repeats nothing for those who subscribe
    // later.
    TestBed.inject(Actions).subscribe((action) => seen.push(action));
  });
  afterEach(() => {
    vi.useRealTimers();
    environment.encrypt = true;
    // What fails here keeps the next test from starting, unless everything is put away before.
    TestBed.resetTestingModule();
    // Fails if a request was not taken by an expectOne or match, which also proves that nothing
    // was sent unexpectedly. Cases that don't care about the last requests take them with match(()
    // => true).
    server.verify();
  });

  const state = () => store.selectSignal(getContractState)();
  // Answers the one open request to this address and returns the body that was sent. None or
  // several open requests make it fail, so each call also checks that nothing was sent twice. What
  // is in "more" is spread last, so { success: false } turns the answer into a refusal.
  function answer(url: string, items: unknown, more: object = {}) {
    const asked = server.expectOne(url);
    asked.flush({ success: true, items, totalPage: 1, ...more });
    return asked.request.body;
  }
  // Opening a kind asks for its game types, and once these are there a second request goes out for
  // the first of them, LOTTERY. The leading slashes matter, as expectOne compares the whole
  // address.
  function open(type: number | string): void {
    store.dispatch(A.LoadContractGameType(type));
    answer(`/app/contract/game/type/list/${type}`, [
      { name: '彩票', value: 'LOTTERY' },
      { name: '真人', value: 'CASINO' },
    ]);
    answer(`/app/contract/${type}/LOTTERY`, null);
  }
  // Turns to the juniors (1) or the history (2) and answers the rows before the sums, though both
  // requests are out at once. Returns the body that asked for the rows.
  function show(type: number | string, segment: 1 | 2, rows: object[], summary: object | null = { ratio: 0.01, status: 1 }) {
    store.dispatch(A.ChangeSegment(segment));
    const body = answer(segment === 1 ? 'app/contract/junior/list' : 'app/contract/hist/list', rows);
    answer(`app/contract/summary/${type}/LOTTERY`, summary);
    return body;
  }

  it('pays a row once, sends it as it came, and marks it before the history comes again', () => {
    open(1);
    const rows = [
      { userName: 'anan', contractStatus: 0 },
      { userName: 'bobo', contractStatus: 0, histID: 'H2', unknown: { a: [1] } },
    ];
    show(1, 2, rows);
    store.dispatch(A.Pay(1));
    // This second tap and the one on the other row come while the first payment is under way.
    // Neither may send anything, as answer accepts just one request.
    store.dispatch(A.Pay(1));
    store.dispatch(A.Pay(0));
    // The field "unknown" has to be in the body too: the row goes back whole, not only with the
    // fields the program knows.
    expect(answer('app/contract/pay', null)).toEqual(rows[1]);
    // The new history hasn't been answered yet, so this 1 comes from the payment itself.
    expect(state().hist.result.map(({ contractStatus }) => contractStatus)).toEqual([0, 1]);
    expect(seen).toContainEqual(showSuccess('支付成功!'));
    // The payment asks for the sums of both lists. Those of the history are answered first and the
    // juniors' last, and yet the 2 of the list that is shown must stay, not the 1 that came later.
    const [juniors, hist] = server.match('app/contract/summary/1/LOTTERY');
    hist.flush({ success: true, items: { contractAmount: 2 } });
    answer('app/contract/hist/list', rows);
    juniors.flush({ success: true, items: { contractAmount: 1 } });
    expect(state().contractSummary).toEqual({ contractAmount: 2 });
  });

  it('leaves the history where it is read when a payment is refused, also if it can’t be had anew', () => {
    open(1);
    store.dispatch(A.ChangeSegment(2));
    answer('app/contract/hist/list', [{ userName: 'anan', contractStatus: 0 }], { totalPage: 2 });
    answer('app/contract/summary/1/LOTTERY', {});
    const toTop = vi.spyOn(TestBed.inject(UtilProvider), 'scrollToTop');
    const before = state().hist;
    // In the first round the history can't be loaded again after the refusal, in the second it
    // can.
    for (const success of [false, true]) {
      store.dispatch(A.Pay(0));
      server.expectOne('app/contract/pay').flush({ success: false, errorMessage: '' });
      answer('app/contract/summary/1/LOTTERY', {});
      answer('app/contract/hist/list', [{ userName: 'anan', contractStatus: 1 }], { success, totalPage: 2 });
      // A failed renewal must leave the rows as they were and the list marked as there, or the
      // member would lose what he is reading.
      if (!success) expect([state().hist, TestBed.inject(Loads).of('contract.hist').state()]).toEqual([before, 'there']);
    }
    // The second round did bring the server's status 1, and in neither round was the page scrolled
    // to the top.
    expect([state().hist.result[0].contractStatus, toTop.mock.calls]).toEqual([1, []]);
  });

  it('takes no tap on a payment as the rows move under the finger', () => {
    // True when a tap on the rows would count at this moment.
    const isRead = () => !TestBed.inject(ToRead).tooSoon('rows', performance.now());
    open(1);
    show(1, 2, [{ userName: 'anan', contractStatus: 0 }]);
    expect(isRead()).toBe(true);
    store.dispatch(A.Pay(0));
    answer('app/contract/pay', null);
    // Marking the paid row moves nothing, so taps still count. The empty history that follows does
    // take rows away, and from then on a tap might hit something else than was aimed at.
    expect(isRead()).toBe(true);
    answer('app/contract/hist/list', []);
    server.match(() => true).forEach((summary) => summary.flush({ success: true, items: {} }));
    expect(isRead()).toBe(false);
  });

  it('marks the row that was paid, though the history has come anew meanwhile', () => {
    open(1);
    const rows = ['anan', 'bobo', 'coco'].map((userName) => ({ userName, contractStatus: 0 }));
    show(1, 2, rows);
    store.dispatch(A.SearchContractHistUserName());
    store.dispatch(A.Pay(2));
    // Anan is gone from this answer, so coco, tapped at place 2, now stands at place 1. Marking by
    // the old place would miss; the row has to be found again, which gives 0 for bobo and 1 for
    // coco.
    answer('app/contract/hist/list', rows.slice(1));
    answer('app/contract/summary/1/LOTTERY', {});
    answer('app/contract/pay', null);
    expect(state().hist.result.map(({ contractStatus }) => contractStatus)).toEqual([0, 1]);
    server.match(() => true);
  });

  it('asks before the same payment or condition when its answer got lost, and before no other', () => {
    open(1);
    // The first two rows differ in their period alone and the last two in the name alone, so a
    // payment is the same only if both agree.
    show(1, 2, [
      { userName: 'anan', createTime: '2026-03-01', contractStatus: 0 },
      { userName: 'anan', createTime: '2026-03-02', contractStatus: 0 },
      { userName: 'bobo', createTime: '2026-03-02', contractStatus: 0 },
    ]);
    const rule = (userName: string) => A.CheckRule({ userName, maxAmount: 0, maxPlAmount: 0, betMemberCount: 0, bonusAmount: 0.001 });
    // Each entry holds the address, the action whose answer gets lost, and others that must go out
    // without a question.
    for (const [url, same, ...others] of [
      ['app/contract/pay', A.Pay(0), A.Pay(1), A.Pay(2)],
      ['app/contract/rule', rule('anan'), rule('bobo')],
    ] as const) {
      store.dispatch(same);
      // A broken connection, not a refusal: the server may have carried the request out, so
      // sending it again could pay twice.
      server.expectOne(url).error(new ProgressEvent('error'));
      for (const other of others) {
        store.dispatch(other);
        server.expectOne(url).flush({ success: false, errorMessage: '' });
      }
      // Now the member is asked, and as "agrees" is false, nothing is sent.
      store.dispatch(same);
      server.expectNone(url);
    }
    // Exactly one question for each of the two, naming whom it is about and where to look. The s
    // flag lets the dots run across line breaks.
    expect(questions).toEqual([expect.stringMatching(/anan.*2026-03-01.*账变记录/s), expect.stringMatching(/anan.*契约条件/s)]);
    // Whether it was paid or saved, the lists tell.
    for (const list of ['hist', 'junior']) {
      // Several requests for the list have gone out by now. The last one is answered, since an
      // earlier one may have been cancelled and flushing that would throw.
      const asked = server.match(`app/contract/${list}/list`).at(-1)!;
      asked.flush({ success: true, items: [{ userName: 'anan', contractStatus: 1 }] });
    }
    for (const sums of server.match('app/contract/summary/1/LOTTERY')) if (!sums.cancelled) sums.flush({ success: true, items: null });
    expect([state().hist, state().contract].map(({ result }) => result[0].contractStatus)).toEqual([1, 1]);
  });

  it.each([
    ['rule', () => store.dispatch(A.ADDRule({ userName: 'anan' } as ContractRuleRequest))],
    [
      'pay',
      () => {
        // Puts the row into the history directly, so the case needs no request for the list.
        store.dispatch(A.LoadContractHistSuccess({ contractHist: [{ userName: 'anan', contractStatus: 0 }], totalPage: 1 }));
        store.dispatch(A.Pay(0));
      },
    ],
  ])("asks before the same %s, not before that of another of the junior's contracts", (url, send) => {
    // Goes back and opens the kind anew before sending, so what is known of a lost answer has to
    // outlive both steps.
    const sendFor = (type: number) => {
      store.dispatch(A.RevertPage());
      open(type);
      send();
    };
    sendFor(2);
    server.expectOne(`app/contract/${url}`).error(new ProgressEvent('error'));
    // The same junior, but another kind of contract: the request goes out unasked. Back at kind 2
    // the lost answer still counts, which makes one question in all.
    sendFor(1);
    server.expectOne(`app/contract/${url}`).flush({ success: false, errorMessage: '' });
    sendFor(2);
    expect(questions).toHaveLength(1);
    server.match(() => true);
  });

  it('pays whom the member tapped, though other rows have come while a question was answered', async () => {
    open(1);
    show(1, 2, [
      { userName: 'anan', contractStatus: 0 },
      { userName: 'bobo', contractStatus: 0 },
    ]);
    store.dispatch(A.Pay(0));
    server.expectOne('app/contract/pay').error(new ProgressEvent('error'));
    agrees = true;
    // The first answer got lost, so this asks the member. The reply is a promise, and the history
    // answered next arrives before its result is dealt with.
    store.dispatch(A.Pay(0));
    answer('app/contract/hist/list', [{ userName: 'bobo', contractStatus: 0 }]);
    answer('app/contract/summary/1/LOTTERY', null);
    // Lets the agreement through. Only now is the payment sent.
    await Promise.resolve();
    // Place 0 belongs to bobo by now, so the row must have been held from the tap on; looking it
    // up again would pay the wrong junior.
    expect(answer('app/contract/pay', null).userName).toBe('anan');
    // Anan's row is gone, and bobo, who has taken its place, must not be marked as paid.
    expect(state().hist.result).toEqual([{ userName: 'bobo', contractStatus: 0 }]);
    server.match(() => true);
  });

  it('shows what a junior is due for a period once, though more came on top while the agent scrolled', () => {
    open(1);
    const due = (userName: string, createTime: string) => ({ userName, createTime, contractStatus: 0 });
    const rows = [due('anan', '03-05'), due('bobo', '03-05'), due('anan', '03-04'), due('bobo', '03-04')];
    store.dispatch(A.ChangeSegment(2));
    answer('app/contract/hist/list', rows.slice(0, 2), { totalPage: 2 });
    answer('app/contract/summary/1/LOTTERY', {});
    store.dispatch(A.AppendContractDetailHist());
    // A newer entry has pushed everything down by one, so the second page begins with bobo's 03-05
    // again. That row is dropped, while anan and bobo of 03-04 are added, though both names are
    // there already: name and period together make a row the same.
    answer('app/contract/hist/list', rows.slice(1), { totalPage: 2 });
    expect(state().hist.result).toEqual(rows);
  });

  it('keeps the sums of the juniors and of the history apart', () => {
    // The kind is a string here and a number elsewhere, as both have to work.
    open('1');
    // The status is the string '0', which must count as unsigned just like the number and bring up
    // the prompt.
    show('1', 1, [], { ratio: 0.01, status: '0' });
    expect(seen).toContainEqual(showPrompt('必须跟上级签署契约后，才能向下级签署契约!'));
    show('1', 2, [], { ratio: 0.02, status: 1 });
    store.dispatch(A.SelectContractHistGameType('CASINO'));
    answer('app/contract/hist/list', []);
    answer('app/contract/summary/1/CASINO', { ratio: 0.03, status: 1 });
    expect(state().contractSummary?.ratio).toBe(0.03);
    // The juniors' list is there already, so turning back sends nothing, and their own sums show
    // again, untouched by the 0.02 and 0.03 of the history.
    store.dispatch(A.ChangeSegment(1));
    expect(state().contractSummary).toEqual({ ratio: 0.01, status: '0' });
  });

  it('shows the sums that are there until a list’s own have come', () => {
    open(1);
    show(1, 2, [], { ratio: 0.02, status: 1 });
    store.dispatch(A.ChangeSegment(1));
    // The juniors' sums are still under way, so those of the history remain until the answer with
    // status 0 replaces them.
    expect(state().contractSummary?.status).toBe(1);
    answer('app/contract/junior/list', []);
    answer('app/contract/summary/1/LOTTERY', { ratio: 0.01, status: 0 });
    expect(state().contractSummary?.status).toBe(0);
  });

  it('refuses a list together with its sums, tells the list’s message first, and asks again when it is shown again', () => {
    open(1);
    store.dispatch(A.ChangeSegment(1));
    // The sums are refused before the list is, yet the message told last has to be the list's.
    answer('app/contract/summary/1/LOTTERY', null, { success: false, errorMessage: 'sums' });
    answer('app/contract/junior/list', null, { success: false, errorMessage: 'list' });
    expect(seen.at(-1)).toEqual(showError('list'));
    // A refused list doesn't count as loaded, so leaving the segment and coming back asks for it
    // again.
    store.dispatch(A.ChangeSegment(0));
    show(1, 1, [{ userName: 'anan' }], null);
    expect(state().contract.result).toHaveLength(1);
  });

  it.each([
    [[{ name: '彩票', value: 'LOTTERY' }], 'LOTTERY'],
    [[], ''],
  ])('asks for a list that is shown and searched early once the game types are there: %j', (gameTypes, gameType) => {
    store.dispatch(A.LoadContractGameType(1));
    store.dispatch(A.ChangeSegment(1));
    // Showing and searching are two reasons to ask, but without the game types neither can be
    // acted on. Once they come, a single request must answer both; with no game types at all it
    // goes out with ''.
    store.dispatch(A.SearchContractListUserName());
    server.expectNone('app/contract/junior/list');
    answer('/app/contract/game/type/list/1', gameTypes);
    if (gameType) answer('/app/contract/1/LOTTERY', null);
    expect(answer('app/contract/junior/list', []).gameType).toBe(gameType);
    answer(`app/contract/summary/1/${gameType}`, null);
  });

  it('sends with the filters what the history is like at that moment', () => {
    open('1');
    store.dispatch(A.ChangeSegment(2));
    const more = (rows: object[]) => answer('app/contract/hist/list', rows, { totalPage: 3 });
    // Nothing is there yet: no pages are known and none can be appended. The kind was opened as
    // '1' but is sent as the number 1.
    expect(more([{ userName: 'anan' }])).toMatchObject({ isLoad: false, page: 1, totalPage: 0, enabled: false, contractType: 1 });
    answer('app/contract/summary/1/LOTTERY', null);
    store.dispatch(A.AppendContractDetailHist());
    const there = { isLoad: true, totalPage: 3, enabled: true };
    // Now three pages are known and more can follow. When a page is appended, the kind goes out as
    // it was opened, the string '1'.
    expect(more([{ userName: 'bobo' }])).toMatchObject({ ...there, page: 2, contractType: '1' });
    store.dispatch(A.UpdateStatusOptions(0));
    // A changed filter starts at page 1 again, but the other fields still describe the history as
    // it was before this answer.
    expect(more([])).toMatchObject({ ...there, page: 1, contractStatus: 0, contractType: 1 });
    answer('app/contract/summary/1/LOTTERY', null);
  });

  // Type 2 shows the last half month that is over: on 15 March that is 16 to 28 February, on the
  // 16th it is 1 to 15 March, and in early January it reaches into the old year. Its key ends in 0
  // for a first half and 1 for a second. Type 21 shows the whole current month, type 5 the last
  // full hour, here across midnight, and types 7 and 1 the day before.
  it.each([
    ['2026-03-15T10:00', 2, '2026-02-16', '2026-02-28', '2026-02-16 ~ 2026-02-28', '2026-02-1'],
    ['2026-03-16T10:00', '2', '2026-03-01', '2026-03-15', '2026-03-01 ~ 2026-03-15', '2026-03-0'],
    ['2026-01-10T10:00', 2, '2025-12-16', '2025-12-31', '2025-12-16 ~ 2025-12-31', '2025-12-1'],
    ['2026-01-31T10:00', 21, '2026-01-01', '2026-01-31', '2026-01-01 ~ 2026-01-31'],
    ['2026-01-01T00:20', 5, '2025-12-31 23:00:00', '2026-01-01 00:00:00', null],
    ['2026-01-01T14:20', '7', '2025-12-31', '2025-12-31', null],
    ['2026-03-01T14:20', 1, '2026-02-28', '2026-02-28', null],
  ])('at %s the history of type %s is that of %s to %s', (now, type, startTime, endTime, statsDate, dateType?: string) => {
    // Only Date is replaced, so real timers go on running. The times have no zone and are read as
    // local, so the expected days hold wherever the test runs.
    vi.useFakeTimers({ now: new Date(now), toFake: ['Date'] });
    open(type);
    const body = show(type, 2, []);
    expect(body).toMatchObject({ startTime, endTime, statsDate, contractType: Number(type), contractStatus: null, result: null });
    if (dateType) expect(body.dateType).toBe(dateType);
  });

  // Passes for type 1 as it is; each row below changes some of it.
  const good = { maxAmount: 0, maxPlAmount: 0, betMemberCount: 0, bonusAmount: 0.005 };
  // The last column is the message, or null where the condition is sent. With several faults the
  // first one is told: without maxAmount and with a bonusAmount of 0, type 1 complains of the
  // former. Limits differ by type, as a maxAmount of 0 will do for type 1 but not for type 5.
  it.each<[number | string, Partial<ContractRuleRequest>, string | null]>([
    [1, {}, null],
    [1, { maxAmount: undefined, bonusAmount: 0 }, '日量要求需大于等于0'],
    [1, { maxPlAmount: 5 }, '亏损要求需小于等于0'],
    [13, { bonusAmount: 0 }, '工资比例需大于0'],
    [2, { maxAmount: -1 }, '累计投注需大于等于0'],
    [2, { maxPlAmount: undefined }, '累计盈亏需小于等于0'],
    ['21', { bonusAmount: undefined }, '分红比例需大于0'],
    [3, { bonusAmount: 0 }, '日分红比例需大于0'],
    [4, { maxAmount: undefined }, '抽水要求需大于等于0'],
    [4, { maxBcAmount: 0 }, null],
    [11, { betMemberCount: undefined }, '活跃人数需大于等于0'],
    [5, {}, '活动基数需大于0'],
    ['5', { maxAmount: 1, bonusAmount: 0 }, '工资待遇需大于0'],
    [7, { maxAmount: 1, bonusAmount: 0.011 }, '输入工资待遇不可高于您的工资待遇0.01'],
    [7, { maxAmount: 1, maxPlAmount: undefined, betMemberCount: undefined, bonusAmount: 0.01, bonusType: 1 }, null],
  ])('a condition of type %s with %j: %s', (type, change, fault) => {
    open(type);
    show(type, 1, []);
    store.dispatch(A.SelectContractContractGameType('CASINO'));
    answer('app/contract/junior/list', [{ userName: 'anan', contractID: 'C1' }, { userName: 'bobo' }]);
    // This ratio of 0.01 is the upper limit for type 7: a bonusAmount of 0.011 is refused, while
    // 0.01 itself passes.
    answer(`app/contract/summary/${type}/CASINO`, { ratio: 0.01, status: 1 });
    store.dispatch(A.CheckRule({ userName: 'anan', contractID: 'C1', ...good, ...change }));
    // Ends the case here. Had the condition been sent all the same, the check after the test would
    // find the request.
    if (fault !== null) return expect(seen.at(-1)).toEqual(showError(fault));
    const body = answer('app/contract/rule', { userName: 'anan', contractStatus: 1 });
    expect(body).toMatchObject({ userName: 'anan', ...change, contractType: type, gameType: 'CASINO' });
    // The answer replaces anan's row as a whole, so its contractID is gone, and bobo's stays as it
    // was.
    expect(state().contract.result).toEqual([{ userName: 'anan', contractStatus: 1 }, { userName: 'bobo' }]);
    expect(seen.slice(-2)).toEqual([showPrompt('添加条件成功!'), AppActions.ModalDismiss()]);
  });

  it('skips nobody among the unsigned juniors when one of them signs', () => {
    open(1);
    show(1, 1, []);
    const names = Array.from({ length: 24 }, (_, index) => `j${index}`);
    // What the server holds at the moment. It changes below between two pages.
    let unsigned = names.map((userName) => ({ userName, contractStatus: 0 }));
    const serve = () => {
      // An answer can lead to another request straight away, so this goes on until none is open.
      for (let [asked] = server.match('app/contract/junior/list'); asked; [asked] = server.match('app/contract/junior/list')) {
        const { page, pageSize } = asked.request.body;
        asked.flush({ success: true, items: unsigned.slice((page - 1) * pageSize, page * pageSize), totalPage: 2 });
        for (const summary of server.match('app/contract/summary/1/LOTTERY')) summary.flush({ success: true, items: {} });
      }
    };
    store.dispatch(A.SelectContractListStatus(0));
    serve();
    // With j0 signed, the others move up by one. With pages of 20, say, j20 would slip onto the
    // first page, and whoever then asked for the second alone would get j21 to j23 and miss it.
    unsigned = unsigned.slice(1);
    while (state().contract.enabled) {
      store.dispatch(A.AppendContractHist());
      serve();
    }
    // Nobody is missing or there twice, and j0 stays in the list where it was loaded.
    expect(state().contract.result.map(({ userName }) => userName)).toEqual(names);
  });

  it('keeps the junior’s row when a saved condition comes back without one, and loads the list again', () => {
    open(1);
    const juniors = [{ userName: 'anan' }];
    show(1, 1, juniors);
    store.dispatch(A.CheckRule({ userName: 'anan', ...good }));
    // The condition was saved, but the answer has no contract to show. The old row stays instead
    // of turning into null, and the list is asked for to learn the new status.
    answer('app/contract/rule', null);
    expect(state().contract.result).toEqual(juniors);
    answer('app/contract/junior/list', [{ userName: 'anan', contractStatus: 1 }]);
    answer('app/contract/summary/1/LOTTERY', { ratio: 0.01, status: 1 });
    expect(state().contract.result).toEqual([{ userName: 'anan', contractStatus: 1 }]);
  });

  it('shows the condition that was saved, though the list that a refusal had asked for comes late', () => {
    open(1);
    show(1, 1, [{ userName: 'anan', contractStatus: 0 }]);
    const saved = { userName: 'anan', contractStatus: 1 };
    store.dispatch(A.CheckRule({ userName: 'anan', ...good }));
    // A refusal is a definite answer, so the same condition may be sent again without a question.
    // It also makes the list load again, and that request stays open for now.
    server.expectOne('app/contract/rule').flush({ success: false, errorMessage: '' });
    store.dispatch(A.CheckRule({ userName: 'anan', ...good }));
    answer('app/contract/rule', saved);
    // This list was asked for before the condition was saved, so its status 0 is out of date. It
    // must not overwrite the saved 1; the list is asked for once more instead.
    answer('app/contract/junior/list', [{ userName: 'anan', contractStatus: 0 }]);
    answer('app/contract/summary/1/LOTTERY', { ratio: 0.01, status: 1 });
    expect(state().contract.result).toEqual([saved]);
    answer('app/contract/junior/list', [saved]);
    answer('app/contract/summary/1/LOTTERY', { ratio: 0.01, status: 1 });
    expect(state().contract.result).toEqual([saved]);
  });

  it('an older set keeps its half month when something else is chosen beside it', () => {
    // The key means 1 to 15 February 2024. Working the half month out from today's date again when
    // the status changes would lose that choice.
    const chosen = dividendReducer(undefined, DividendActions.UpdateDateType('2024-02-0'));
    const half = { dateType: '2024-02-0', dateFrom: '2024-02-01', dateTo: '2024-02-15' };
    expect(dividendReducer(chosen, DividendActions.UpdateStatusOptions(0)).hist).toMatchObject({ ...half, dividendStatus: 0 });
  });

  it('leaves the older sets alone, whatever kind is opened', () => {
    const older = () => [getSalaryState, getDividendState, getDailyDividendState].map((set) => store.selectSignal(set)());
    const before = older();
    // Three segments for salary and dividend, two for the daily dividend, and each history starts
    // with LOTTERY.
    expect(before.map(({ segments, hist }) => [segments.length, hist.gameType])).toEqual([3, 3, 2].map((length) => [length, 'LOTTERY']));
    for (const type of [1, 2, 3, 4, 5, 7, 11, 13, 21]) {
      open(type);
      show(type, 1, [{ userName: 'anan' }]);
      show(type, 2, [{ userName: 'anan', contractStatus: 0 }]);
      store.dispatch(A.Pay(0));
      answer('app/contract/pay', null);
      // What the payment asks for is taken but not answered, as the next kind is opened right
      // after.
      server.match(`app/contract/summary/${type}/LOTTERY`);
      server.match('app/contract/hist/list');
      store.dispatch(A.RevertPage());
    }
    // toBe compares identity, so the older reducers must have returned the very same object for
    // all these actions, not an equal copy.
    older().forEach((set, index) => expect(set).toBe(before[index]));
  });
});
