/*
 * Drives the navigation from outside, by app events, by the browser's history and by addresses
 * entered in it, and checks that the stack, the address and the views agree in the end. The
 * provider, its stack and the history are the real ones; Ionic's nav, the windows and the code of
 * the pages are played. Each test starts logged in on an entry without state, with its own set of
 * loaders, and the history lives on from test to test. As nearly everything happens later than it
 * is asked for, results are polled, and promises that are held back or never resolve fix the
 * moment at which something else comes between.
 */
import { Component, Type, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { IonNav } from '@ionic/angular/ion-nav';
import { ModalController } from '@ionic/angular/modal-controller';
import { Store, provideStore } from '@ngrx/store';
import { AppActions } from '../../core/app-actions';
import { AppEvents, NAV_MODAL_EVENT, NAV_PARAMS_EVENT, NAV_POP_EVENT, NAV_PUSH_EVENT, NAV_SET_PAGES_EVENT } from '../../core/app-events';
import type { NavPage, NavRequest } from '../../core/nav/nav-request';
import { onPageRemoved } from '../../core/nav/page-life';
import { PAGE_LOADERS } from '../../core/nav/page-code';
import { PageStack } from '../../core/nav/page-stack';
import type { PageName } from '../../core/nav/page-table';
import { LoadingOverlay } from '../../core/loading-overlay';
import { UtilProvider } from '../../core/util.provider';
import { LoginActions } from '../../store/login/actions';
import { loginReducer } from '../../store/login/reducer';
import { BrowserHistory } from './browser-history';
import { NavProvider } from './nav.provider';
import { pageLoaders } from './page-loaders';
import { PageViews } from './page-views';

/**
 * Shared by all tests and not emptied between them: whoever compares it has to clear it first.
 */
const log: string[] = [];

/**
 * Stands for whichever page a test opens. As they all look alike, the tests read from the stack
 * which pages are open, and from the log when one is created or cleared.
 */
@Component({ template: '' })
class TestPage {
  readonly noticeID = input<string>();
  constructor() {
    onPageRemoved(() => log.push('cleared'));
  }
}

interface TestView {
  component: Type<unknown>;
  element: HTMLElement;
}

/** Does with its views what the real one does, without showing them. */
class TestNav {
  /**
   * Compared in length with the stack: a page that is only on one side shows that the two have
   * parted.
   */
  views: TestView[] = [];
  broken = false;

  /**
   * The position is ignored and views are added on top. Only this way of opening can be made to
   * fail; `setPages` works even while `broken` is set.
   */
  async insertPages(_at: number, views: TestView[]): Promise<void> {
    if (this.broken) throw new Error('The page cannot be created.');
    this.views.push(...views.map((view) => this.create(view)));
  }

  /**
   * The old views are dropped without being cleared. If "cleared" is in the log, the code under
   * test has seen to it.
   */
  async setPages(views: TestView[]): Promise<void> {
    this.views = views.map((view) => this.create(view));
  }

  /**
   * Cuts off whatever lies above: with three views, `popTo(0)` leaves one.
   */
  async popTo(index: number): Promise<void> {
    this.views.length = index + 1;
  }

  getByIndex = async (index: number) => this.views[index];

  private create(view: TestView): TestView {
    log.push('created');
    return { ...view, element: TestBed.createComponent(view.component).nativeElement };
  }
}

describe('navigation', () => {
  // A copy, since `setLoaders` empties the object itself.
  const before = { ...pageLoaders };
  let nav: TestNav;
  // Read anew at each call of `isNative`, so that a group of tests can switch it in `beforeAll`,
  // which runs before the `beforeEach` here.
  let native = false;
  let events: AppEvents;
  let stack: PageStack;
  const openWindow = vi.fn();

  /** The pages that can be opened are these, whatever the app has by now. */
  function setLoaders(loaders: typeof pageLoaders): void {
    // The object is changed in place because it is the one that `PAGE_LOADERS` provides; a new one
    // would go unnoticed. A caller may spread `pageLoaders` into its argument, as that copy is
    // made before anything is deleted, but must not pass the object itself.
    for (const name of Object.keys(pageLoaders) as PageName[]) delete pageLoaders[name];
    Object.assign(pageLoaders, loaders);
  }

  beforeEach(() => {
    const load = async () => TestPage;
    setLoaders({ HomePage: load, NoticeListPage: load, NoticeDetailPage: load });
    // Takes away the entry that the test before has left. Without a readable state
    // `BrowserHistory` begins with the way `[null]`, as on a first visit.
    history.replaceState(null, '', '/');
    TestBed.configureTestingModule({
      providers: [
        provideStore({ login: loginReducer }),
        { provide: ModalController, useValue: { create: openWindow } },
        { provide: PAGE_LOADERS, useValue: pageLoaders },
        { provide: UtilProvider, useValue: { isNative: () => native, closeTop: async () => false } },
      ],
    });
    // The spies call through and only record. They have to stand before the provider is created,
    // for `BrowserHistory` adds its listeners in the constructor.
    for (const heard of [window, document]) vi.spyOn(heard, 'addEventListener');
    nav = new TestNav();
    events = TestBed.inject(AppEvents);
    stack = TestBed.inject(PageStack);
    // Without a member the pages of these tests would not open: after `SessionEnded`, `open`
    // refuses the list of notices.
    TestBed.inject(Store).dispatch(LoginActions.LoadSuccess({ username: 'demo', password: null, token: 'token' }));
    TestBed.inject(NavProvider).init(nav as unknown as IonNav);
  });

  afterEach(() => {
    vi.useRealTimers();
    for (const heard of [window, document])
      for (const [type, listener] of vi.mocked(heard.addEventListener).mock.calls)
        heard.removeEventListener(type, listener as EventListener);
    // Only now, as the loop above reads the recorded calls from the spies, which are gone after
    // this.
    vi.restoreAllMocks();
    setLoaders(before);
  });

  // Names a page by its name without "Page" and by what tells it from others of its kind: the
  // detail page with `noticeID` 1 becomes `NoticeDetail1`, a list with `of` a becomes
  // `NoticeLista`. A list without params is plain `NoticeList`, which shows that it was built from
  // an address and not from an entry.
  const shown = () =>
    stack.pages.map(({ page, params }) => page.replace(/Page$/, '') + (params?.['noticeID'] ?? params?.['of'] ?? '')).join(' ');
  // Stack and address are compared in one go, since the stack is decided before the browser has
  // moved. An address alone would not do either: two lists share one.
  const becomes = (pages: string, address: string) =>
    vi.waitFor(() => {
      expect([shown(), location.hash]).toEqual([pages, address]);
      expect(nav.views).toHaveLength(stack.pages.length);
    });
  // Waits for nothing, so that several requests follow each other while the first is still being
  // worked on.
  const push = (...requests: NavRequest[]) => requests.forEach((request) => events.publish(NAV_PUSH_EVENT, request));
  const setPages = (...pages: NavPage[]) => events.publish(NAV_SET_PAGES_EVENT, pages);

  it("follows the browser's buttons page by page, also where two pages share an address", async () => {
    setPages({ page: 'HomePage' });
    push({ page: 'NoticeListPage', param: { of: 'a' } }, { page: 'NoticeListPage', param: { of: 'b' } });
    push({ page: 'NoticeDetailPage', param: { noticeID: '1' } });
    await becomes('Home NoticeLista NoticeListb NoticeDetail1', '#/notice-detail/1');
    history.back();
    await becomes('Home NoticeLista NoticeListb', '#/notice-list');
    history.back();
    await becomes('Home NoticeLista', '#/notice-list');
    history.back();
    await becomes('Home', '#/home');
    // One step over two entries. By now the way holds two, the way out and Home; two more are
    // wanted, and they are the last two of the way that is kept in the entry arrived at: the lists
    // a and b.
    history.go(2);
    await becomes('Home NoticeLista NoticeListb', '#/notice-list');
    events.publish(NAV_POP_EVENT, 'HomePage');
    await becomes('Home', '#/home');
  });

  it('finds what a page has come to show, after a reload and on the way back', async () => {
    setPages({ page: 'HomePage' }, { page: 'NoticeDetailPage', params: { noticeID: '1' } });
    await becomes('Home NoticeDetail1', '#/notice-detail/1');
    const { top } = stack;
    events.publish(NAV_PARAMS_EVENT, { noticeID: '2' });
    await becomes('Home NoticeDetail2', '#/notice-detail/2');
    // A second history on the same entry reads what a reload would find. The entry's way is Home,
    // Home, detail 2; the lowest is the way out and is left out, which gives the two pages of the
    // stack.
    expect(new BrowserHistory(() => undefined).pages).toEqual(stack.pages);
    // New params are no new page: the entry in the stack stays the same object.
    expect(stack.top).toBe(top);
    push({ page: 'NoticeListPage' });
    await becomes('Home NoticeDetail2 NoticeList', '#/notice-list');
    history.back();
    await becomes('Home NoticeDetail2', '#/notice-detail/2');
    history.back();
    await becomes('Home', '#/home');
  });

  it('goes on with the address when going back has called off a reload', async () => {
    setPages({ page: 'HomePage' });
    push({ page: 'NoticeListPage' });
    await becomes('Home NoticeList', '#/notice-list');
    // From here on `write` does nothing, as the page counts as being left. Going back ends that,
    // because the step isn't one of the app's own; otherwise the push below would leave the
    // address at Home.
    window.dispatchEvent(new Event('beforeunload'));
    history.back();
    await becomes('Home', '#/home');
    push({ page: 'NoticeListPage' });
    await becomes('Home NoticeList', '#/notice-list');
  });

  it('goes on with the address when a tap has shown that a reload was called off', async () => {
    setPages({ page: 'HomePage' });
    await becomes('Home', '#/home');
    window.dispatchEvent(new Event('beforeunload'));
    // Any click ends the unloading, heard in the capture phase and so before the push that a tap
    // may lead to.
    document.body.click();
    push({ page: 'NoticeListPage' });
    await becomes('Home NoticeList', '#/notice-list');
  });

  it('goes on with the address by itself when a link has left the page where it is', async () => {
    setPages({ page: 'HomePage' });
    await becomes('Home', '#/home');
    // Before `beforeunload`, so that the five seconds it starts run on the faked clock.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    window.dispatchEvent(new Event('beforeunload'));
    push({ page: 'NoticeListPage' });
    await vi.advanceTimersByTimeAsync(4000);
    // After four of the five seconds the page is open, and the address still waits. One second
    // more, and the history reports by itself that it can be written.
    expect([shown(), location.hash]).toEqual(['Home NoticeList', '#/home']);
    await vi.advanceTimersByTimeAsync(1000);
    vi.useRealTimers();
    await becomes('Home NoticeList', '#/notice-list');
  });

  it('leaves an address where it is whose code is called off by a reload', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    setPages({ page: 'HomePage' });
    await becomes('Home', '#/home');
    let callOff = () => {};
    // The first call hangs until it is called off; later ones fail at once, so that the address
    // can't be opened by another try either.
    const load = vi.fn().mockRejectedValue(new Error('Called off.'));
    load.mockReturnValueOnce(new Promise((_, fail) => (callOff = fail)));
    setLoaders({ NoticeListPage: load });
    location.hash = '#/notice-list';
    await vi.waitFor(() => expect(load).toHaveBeenCalled());
    // What follows after five seconds would come amid another test.
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    window.dispatchEvent(new Event('beforeunload'));
    vi.useRealTimers();
    callOff();
    await vi.waitFor(() => expect(console.error).toHaveBeenCalled());
    // There is no event to wait for when nothing is to happen. While the page unloads, `stay`
    // doesn't send the browser back to Home; the reload is to find the address that was entered.
    await new Promise((resolve) => setTimeout(resolve, 100));
    expect(location.hash).toBe('#/notice-list');
  });

  const home = { page: 'HomePage' };
  const list = { page: 'NoticeListPage', params: { of: 'a' } };
  // Each row has the pages expected and the state found. Of home, home, list the lowest is the way
  // out, which leaves home and list; a single home is kept. Null comes from a way that knows only
  // an address, and from whatever isn't an entry: no whole number, no list of pages or an empty
  // one, an unknown page name, or params that are null.
  it.each<readonly [pages: NavPage[] | null, state: unknown]>([
    // As versions that are in use write it.
    [[home, list] as NavPage[], { number: 3, way: [home, home, list] }],
    [[home] as NavPage[], { number: 1, way: [home], another: 'field' }],
    [null, { number: 1, way: [null] }],
    ...[5, 'text', [], {}, { number: 3 }, { way: [home] }, { number: 3, way: [] }, { number: 3, way: 'text' }].map(
      (state) => [null, state] as const,
    ),
    ...[5, {}, { page: 'FormerPage' }, { ...list, params: null }].map((page) => [null, { number: 3, way: [home, page] }] as const),
  ])('finds %j in an entry of %j', (pages, state) => {
    // The address has to fit the topmost page, or the constructor takes the entry for a miswritten
    // one and forgets its way.
    history.replaceState(state, '', pages?.includes(list as NavPage) ? '#/notice-list' : '#/home');
    expect(new BrowserHistory(() => undefined).pages).toEqual(pages);
  });

  it('gives a page that the browser leads to a way back, though it no longer knows what lay beneath', async () => {
    setPages({ page: 'HomePage' });
    await becomes('Home', '#/home');
    const { number } = history.state;
    // Written past the app, like an entry of an earlier visit. The app hears of it only when the
    // browser comes back to it.
    history.pushState({ number: number + 1, way: [null, home, list] }, '', '#/notice-list');
    history.back();
    await becomes('Home', '#/home');
    history.forward();
    // The way is Home alone, and the entry adds its own last page. The lowest of the two counts as
    // the way out, so the list would stand with nothing beneath. The address is followed instead,
    // as the missing a in the name shows.
    await becomes('Home NoticeList', '#/notice-list');
    history.back();
    await becomes('Home', '#/home');
    // The entry now names another page than the stack, which still has Home there. On the way back
    // the entry's own last page counts, and the list is opened.
    history.replaceState({ ...history.state, way: [null, list] }, '', '#/notice-list');
    push({ page: 'NoticeDetailPage', param: { noticeID: '1' } });
    await becomes('Home NoticeDetail1', '#/notice-detail/1');
    history.back();
    await becomes('Home NoticeList', '#/notice-list');
  });

  it('goes back page by page through a stack that was built anew', async () => {
    push({ page: 'NoticeDetailPage', param: { noticeID: '1' } });
    // Comes while the detail page is still on its way. That page must leave no entry between Home
    // and the list, or "back" would stop there.
    setPages({ page: 'HomePage' }, { page: 'NoticeListPage' });
    await becomes('Home NoticeList', '#/notice-list');
    history.back();
    await becomes('Home', '#/home');
    history.forward();
    await becomes('Home NoticeList', '#/notice-list');
  });

  it('keeps the next page when a slow browser still goes back from the last one', async () => {
    setPages({ page: 'HomePage' });
    push({ page: 'NoticeListPage' });
    await becomes('Home NoticeList', '#/notice-list');
    // Bound before the spy takes its place; called through `history` it would end up in the spy
    // again.
    const go = history.go.bind(history);
    vi.spyOn(history, 'go').mockImplementation((steps) => void setTimeout(() => go(steps), 700));
    events.publish(NAV_POP_EVENT, undefined);
    push({ page: 'NoticeDetailPage', param: { noticeID: '1' } });
    // For the page that has gone by then.
    events.publish(NAV_MODAL_EVENT, { page: 'NoticeListPage' });
    // Outlasts the 700 milliseconds of the slow step, as `becomes` has only about a second of its
    // own before it gives up.
    await new Promise((resolve) => setTimeout(resolve, 900));
    await becomes('Home NoticeDetail1', '#/notice-detail/1');
    expect(openWindow).not.toHaveBeenCalled();
  });

  it('opens the window of a page that stands while a slow browser still goes back to it', async () => {
    setPages({ page: 'HomePage' }, { page: 'NoticeListPage' });
    await becomes('Home NoticeList', '#/notice-list');
    const go = history.go.bind(history);
    vi.spyOn(history, 'go').mockImplementation((steps) => void setTimeout(() => go(steps), 200));
    // A window that opens at once and isn't closed during the test.
    openWindow.mockResolvedValue({ onWillDismiss: () => new Promise(() => undefined), present: async () => undefined });
    setPages({ page: 'HomePage' });
    // Looks at the views and not at the address: the page beneath is shown already, while the
    // browser needs 200 milliseconds to get there.
    await vi.waitFor(() => expect(nav.views).toHaveLength(1));
    events.publish(NAV_MODAL_EVENT, { page: 'NoticeListPage' });
    await TestBed.inject(NavProvider).settled();
    expect(openWindow).toHaveBeenCalledOnce();
  });

  it('opens no window over the page that the member goes on to instead of the one that is coming', async () => {
    setLoaders({ ...pageLoaders, NoticeListPage: () => new Promise(() => undefined) });
    setPages({ page: 'HomePage' });
    await becomes('Home', '#/home');
    push({ page: 'NoticeListPage' });
    events.publish(NAV_MODAL_EVENT, { page: 'NoticeDetailPage' });
    const views = TestBed.inject(PageViews);
    await vi.waitFor(() => expect(views.awaited).toBe(true));
    // Between two listeners of a tap, browsers do what is ready.
    views.giveUp();
    // Lets everything run that hangs on resolved promises, without a timer or another event coming
    // between. A window that wrongly outlived the page it was meant for would be opened here,
    // before the next push.
    for (let done = 0; done < 50; done++) await Promise.resolve();
    push({ page: 'NoticeDetailPage', param: { noticeID: '1' } });
    await becomes('Home NoticeDetail1', '#/notice-detail/1');
    expect(openWindow).not.toHaveBeenCalled();
  });

  it.each([NAV_PUSH_EVENT, NAV_MODAL_EVENT] as const)(
    'shows the login page at once, though what was asked for by %j never comes',
    async (asked) => {
      const load = async () => TestPage;
      const never = vi.fn(() => new Promise<typeof TestPage>(() => undefined));
      setLoaders({ HomePage: load, LoginPage: load, NoticeListPage: never });
      setPages({ page: 'HomePage' });
      await becomes('Home', '#/home');
      events.publish(asked, { page: 'NoticeListPage' });
      // Makes sure that the wait for the code has begun; the login page has to break into it and
      // not merely come first.
      await vi.waitFor(() => expect(never).toHaveBeenCalled());
      push({ page: 'LoginPage', param: { root: true } });
      await becomes('Login', '#/login');
    },
  );

  it('shows the login page at once, though the pages of the start never come', async () => {
    const never = vi.fn(() => new Promise<typeof TestPage>(() => undefined));
    setLoaders({ HomePage: never, LoginPage: async () => TestPage, NoticeListPage: never });
    setPages({ page: 'HomePage' }, { page: 'NoticeListPage' });
    await vi.waitFor(() => expect(never).toHaveBeenCalled());
    TestBed.inject(Store).dispatch(AppActions.SessionEnded());
    push({ page: 'LoginPage', param: { root: true } });
    await becomes('Login', '#/login');
  });

  it('shows the login page at once, though the first page is about to be asked for again', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    const load = vi.fn(async () => Promise.reject(new Error('lost')));
    setLoaders({ HomePage: load, LoginPage: async () => TestPage });
    setPages({ page: 'HomePage' });
    await vi.waitFor(() => expect(console.error).toHaveBeenCalled());
    // Whoever asks again gets no answer at all. If the login page had to queue behind that second
    // try, it would not appear.
    load.mockReturnValue(new Promise(() => undefined));
    TestBed.inject(Store).dispatch(AppActions.SessionEnded());
    push({ page: 'LoginPage', param: { root: true } });
    await becomes('Login', '#/login');
  });

  it('opens no page of the member who has logged out', () => {
    TestBed.inject(Store).dispatch(AppActions.SessionEnded());
    expect(TestBed.inject(NavProvider).open('#/notice-list')).toBe(false);
  });

  it('opens a public page without a login, and none of a member beneath it', async () => {
    TestBed.inject(Store).dispatch(AppActions.SessionEnded());
    const load = async () => TestPage;
    setLoaders({ AppDownLoadPage: load, HomePage: load, LoginPage: load });
    // The login page lies beneath instead of Home, which belongs to members.
    location.hash = '#/app-download';
    await becomes('Login AppDownLoad', '#/app-download');
  });

  // Each row has an address, the pages it opens, and the address after one step back. The first
  // shows that the page beneath gets its params from the same address: 7 and ssc go on to the
  // game, the a does not. The last four lead to Home alone, though their pages have loaders here.
  it.each([
    ['#/new-open-code-detail/7/a/ssc', 'HomePage NewGamePage NewOpenCodeDetailPage', '#/new-game/7/ssc'],
    ['#/cty-list', 'HomePage LotteryListPage', '#/home'],
    ['#/login', 'HomePage', '#/home'],
    ['#/verify/moved', 'HomePage', '#/home'],
    ['#/tabs', 'HomePage', '#/home'],
    ['#/page-google-check', 'HomePage', '#/home'],
  ])('%s has a way out: %s', async (address, pages, below) => {
    const load = async () => TestPage;
    setLoaders({
      ...{ GoogleCheckPage: load, HomePage: load, LoginPage: load, LotteryListPage: load, TabsPage: load },
      ...{ NewGamePage: load, NewOpenCodeDetailPage: load, VerifyPage: load },
    });
    expect(TestBed.inject(NavProvider).open(address)).toBe(true);
    await vi.waitFor(() => expect(stack.pages.map(({ page }) => page).join(' ')).toBe(pages));
    if (stack.pages.length > 1) events.publish(NAV_POP_EVENT, undefined);
    await vi.waitFor(() => expect(location.hash).toBe(below));
  });

  it('leads from any main page back to the first one', async () => {
    const load = async () => TestPage;
    setLoaders({ DiscoverPage: load, HomePage: load, ProfilePage: load });
    // Each of them replaces the whole stack. As Profile isn't the first main page, it gets an
    // entry beneath it as the way out, and that one names the first.
    for (const page of ['HomePage', 'DiscoverPage', 'ProfilePage'] as const) push({ page, param: { root: true } });
    await becomes('Profile', '#/profile');
    await TestBed.inject(NavProvider).settled();
    history.back();
    await becomes('Home', '#/home');
  });

  describe('of the installed app', () => {
    beforeAll(() => (native = true));
    afterAll(() => (native = false));

    it('keeps the main pages in their tabs', async () => {
      const load = async () => TestPage;
      setLoaders({ HomePage: load, NoticeDetailPage: load, NoticeListPage: load, TabsPage: load });
      stack.backNum = 3;
      setPages({ page: 'HomePage' }, { page: 'NoticeListPage' });
      // Home turns into the page with the tabs, and the count of "back" starts anew at 1.
      await vi.waitFor(() => expect([shown(), stack.backNum]).toEqual(['Tabs NoticeList', 1]));
      TestBed.inject(NavProvider).open('#/notice-detail/7');
      await vi.waitFor(() => expect(shown()).toBe('Tabs NoticeDetail7'));
    });
  });

  it('opens an address typed by hand, and returns from one that names no page', async () => {
    setPages({ page: 'HomePage' });
    await becomes('Home', '#/home');
    // Such an address is answered by returning to the page that is shown. The next one names a
    // page, and gets the list beneath it although nobody has opened one.
    location.hash = '#/nowhere';
    await becomes('Home', '#/home');
    location.hash = '#/notice-detail/7';
    await becomes('Home NoticeList NoticeDetail7', '#/notice-detail/7');
    history.back();
    await becomes('Home NoticeList', '#/notice-list');
    history.back();
    await becomes('Home', '#/home');
  });

  it('opens an address that is entered while other pages slide in', async () => {
    setPages({ page: 'HomePage' }, { page: 'NoticeListPage', params: { of: 'a' } });
    await becomes('Home NoticeLista', '#/notice-list');
    let end = () => {};
    const set = nav.setPages.bind(nav);
    // Holds the views back until `end` is called, while the stack already names the new pages.
    nav.setPages = async (views) => {
      await new Promise<void>((resolve) => (end = resolve));
      await set(views);
    };
    setPages({ page: 'HomePage' }, { page: 'NoticeListPage', params: { of: 'b' } });
    await vi.waitFor(() => expect(shown()).toBe('Home NoticeListb'));
    location.hash = '#/notice-detail/7';
    await new Promise((resolve) => setTimeout(resolve, 50));
    // The held call goes on with `set` by itself; the next one, for the entered address, must not
    // be held again.
    nav.setPages = set;
    end();
    await becomes('Home NoticeList NoticeDetail7', '#/notice-detail/7');
    history.back();
    await becomes('Home NoticeList', '#/notice-list');
  });

  it('follows the last of two addresses, though the first is still waited for', async () => {
    let arrive = () => {};
    const late = new Promise<typeof TestPage>((resolve) => (arrive = () => resolve(TestPage)));
    const load = async () => TestPage;
    setLoaders({ HomePage: load, NoticeDetailPage: load, NoticeListPage: load, ProfilePage: load, SettingsPage: () => late });
    setPages({ page: 'HomePage' });
    await becomes('Home', '#/home');
    const enter = async (address: string) => {
      location.hash = address;
      await new Promise((moved) => addEventListener('popstate', moved, { once: true }));
    };
    await enter('#/settings');
    await enter('#/notice-detail/7');
    arrive();
    // Settings itself is gone, while Profile, which came with its address, stays at the bottom.
    await becomes('Profile NoticeList NoticeDetail7', '#/notice-detail/7');
  });

  it('follows an address that took the place of the page that is still shown, also when it is left and come back to', async () => {
    setPages({ page: 'HomePage' }, { page: 'NoticeListPage', params: { of: 'a' } });
    await becomes('Home NoticeLista', '#/notice-list');
    let close = () => {};
    // As long as this is open, the app can't answer the first step back, and all four moves happen
    // before it does.
    const closed = new Promise<boolean>((resolve) => (close = () => resolve(false)));
    vi.spyOn(TestBed.inject(UtilProvider), 'closeTop').mockReturnValue(closed);
    // Say the list is entry 3. Back leads to 2, and the address becomes a new 3: `enter` drops the
    // list from the way, counts 2 as shown and marks 3 as known by its address only. Going back
    // and forward ends on that 3, which has a state by now, and is still followed by its address.
    for (const move of [() => history.back(), () => (location.hash = '#/notice-detail/7'), () => history.back(), () => history.forward()]) {
      move();
      await new Promise((moved) => addEventListener('popstate', moved, { once: true }));
    }
    close();
    await becomes('Home NoticeList NoticeDetail7', '#/notice-detail/7');
  });

  it('covers no page with the wait for what lies beneath it', async () => {
    setPages({ page: 'HomePage' });
    await becomes('Home', '#/home');
    const overlay = TestBed.inject(LoadingOverlay);
    // Is not released: the wait belongs to Home, and must not lie over the list that opens above.
    overlay.hold('read');
    push({ page: 'NoticeListPage' });
    await becomes('Home NoticeList', '#/notice-list');
    expect(overlay.shown).toBe(false);
  });

  it('stays while something is changed, wherever an address leads', async () => {
    setPages({ page: 'HomePage' }, { page: 'NoticeListPage' });
    await becomes('Home NoticeList', '#/notice-list');
    const release = TestBed.inject(LoadingOverlay).hold('change');
    location.hash = '#/home';
    // The address reads `#/home` right after it has been set, so this holds only once the app has
    // sent the browser back.
    await vi.waitFor(() => expect(location.hash).toBe('#/notice-list'));
    await becomes('Home NoticeList', '#/notice-list');
    release();
    location.hash = '#/home';
    await becomes('Home', '#/home');
  });

  it('leaves a window over the first page open while something is changed in it', async () => {
    const closeTop = vi.spyOn(TestBed.inject(UtilProvider), 'closeTop');
    setPages({ page: 'HomePage' });
    await becomes('Home', '#/home');
    await TestBed.inject(NavProvider).settled();
    // Stands for a window that opens. The history then writes Home a second time above the first
    // entry, so that "back" has something to leave without leaving the app.
    document.dispatchEvent(new Event('ionModalWillPresent'));
    const release = TestBed.inject(LoadingOverlay).hold('change');
    const { state } = history;
    const goBack = async () => {
      history.back();
      await new Promise((moved) => addEventListener('popstate', moved, { once: true }));
      expect(history.state).not.toEqual(state);
      // The browser is sent forward again to the entry it left, whether the window was closed or
      // had to stay. Thus the next "back" finds the same place.
      await vi.waitFor(() => expect(history.state).toEqual(state));
    };
    await goBack();
    expect(closeTop).not.toHaveBeenCalled();
    release();
    closeTop.mockResolvedValueOnce(true);
    await goBack();
    expect(closeTop).toHaveBeenCalledOnce();
  });

  it('closes the page that was meant, and closes it once', async () => {
    setPages({ page: 'HomePage' }, { page: 'NoticeListPage' });
    push({ page: 'NoticeListPage' }, { page: 'NoticeDetailPage' });
    await becomes('Home NoticeList NoticeList NoticeDetail', '#/notice-detail');
    const detail = stack.top;
    // Two in a row without a target, and one for the page itself, all mean the detail page: only
    // one is closed.
    events.publish(NAV_POP_EVENT, undefined);
    events.publish(NAV_POP_EVENT, undefined);
    events.publish(NAV_POP_EVENT, detail);
    await becomes('Home NoticeList NoticeList', '#/notice-list');
    // A name leads back to the next page of that name beneath the top one. One that isn't in the
    // stack, as below, still closes the page.
    events.publish(NAV_POP_EVENT, 'NoticeListPage');
    await becomes('Home NoticeList', '#/notice-list');
    events.publish(NAV_POP_EVENT, 'LoginPage');
    await becomes('Home', '#/home');
  });

  it('clears a page before its successor is created', async () => {
    setPages({ page: 'NoticeDetailPage' });
    await becomes('NoticeDetail', '#/notice-detail');
    // The first page has logged its creation, too.
    log.length = 0;
    setPages({ page: 'NoticeDetailPage' });
    await vi.waitFor(() => expect(log).toEqual(['cleared', 'created']));
  });

  it('leads whoever has logged in to the main page as soon as its code can be had', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    const load = vi.fn(async () => TestPage);
    setLoaders({ HomePage: load, LoginPage: async () => TestPage });
    load.mockRejectedValueOnce(new Error('The line is dead.'));
    setPages({ page: 'LoginPage' });
    push({ page: 'HomePage', param: { root: true } });
    await vi.waitFor(() => {
      // Each round moves the faked clock on by a second, so that the pause before the next try
      // takes no real time.
      vi.advanceTimersByTime(1000);
      expect(shown()).toBe('Home');
    }, 5000);
  });

  it('leaves nobody on the login page who has logged in, whatever they tap until the main page comes', async () => {
    let arrive: ((page: typeof TestPage) => void) | undefined;
    setLoaders({ TabsPage: () => new Promise((resolve) => (arrive = resolve)), LoginPage: async () => TestPage });
    setPages({ page: 'LoginPage' });
    push({ page: 'TabsPage' });
    await vi.waitFor(() => expect(arrive).toBeDefined());
    // Elsewhere this drops the page that is coming. Over the login page it must not, or a member
    // who has logged in would be stuck there.
    TestBed.inject(PageViews).giveUp();
    arrive!(TestPage);
    await becomes('Login Tabs', '#/tabs');
  });

  it('waits for no code that has come before', async () => {
    const load = vi.fn(async () => TestPage);
    setLoaders({ HomePage: async () => TestPage, NoticeListPage: load });
    setPages({ page: 'HomePage' }, { page: 'NoticeListPage' });
    await becomes('Home NoticeList', '#/notice-list');
    // A second call of the loader would hang, so the second list can only open with the code that
    // has already come.
    load.mockReturnValue(new Promise(() => undefined));
    push({ page: 'NoticeListPage' });
    await becomes('Home NoticeList NoticeList', '#/notice-list');
  });

  it('stays where it is when a page cannot be created', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    setPages({ page: 'HomePage' });
    await becomes('Home', '#/home');
    nav.broken = true;
    push({ page: 'NoticeListPage' });
    // Home is true before the push as well; only after the error does the next line prove that the
    // stack has gone back.
    await vi.waitFor(() => expect(console.error).toHaveBeenCalled());
    await becomes('Home', '#/home');
  });
});
