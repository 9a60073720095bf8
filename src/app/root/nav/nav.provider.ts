import { Injectable, inject } from '@angular/core';
import { IonNav } from '@ionic/angular/ion-nav';
import { ModalController } from '@ionic/angular/modal-controller';
import { Store } from '@ngrx/store';
import { notOpenYet, showError } from '../../core/app-actions';
import { AppEvents, NAV_MODAL_EVENT, NAV_PARAMS_EVENT, NAV_POP_EVENT, NAV_PUSH_EVENT, NAV_SET_PAGES_EVENT } from '../../core/app-events';
import { beforeChange } from '../../core/before-change';
import { endTyping } from '../../core/helpers/focus';
import { LoadingOverlay } from '../../core/loading-overlay';
import type { NavPage, NavRequest } from '../../core/nav/nav-request';
import { addressOf, ownParams, readAddress } from '../../core/nav/page-address';
import { removePage } from '../../core/nav/page-life';
import { PageStack } from '../../core/nav/page-stack';
import { PageName, isPageName, mainPages, pageTable, standAlone } from '../../core/nav/page-table';
import { UtilProvider } from '../../core/util.provider';
import { getSession } from '../../store/login/selectors';
import { BrowserHistory, shared } from './browser-history';
import { pageLoaders } from './page-loaders';
import { PageViews } from './page-views';

/** Without a login, other pages would show what the store still holds of the last member. */
const openToAll: PageName[] = [
  'LoginPage',
  'LinkRegPage',
  'AdDownloadPage',
  'AppDownLoadPage',
  'TermServicePage',
  'PrivacyPoliciesPage',
  'FreeStatementPage',
  // In a window of its own, which may not know of the login.
  'CasionLoadingPage',
];

/** Whoever is logged in finds home at their addresses: three belong to a login, and the tabs are what home is in the installed app. */
const homeward: readonly PageName[] = ['LoginPage', 'VerifyPage', 'GoogleCheckPage', 'TabsPage'];

const isMain = (entry: NavPage | undefined) => entry !== undefined && mainPages.includes(entry.page);

/** Performs every navigation of the app, one after the other, on the root page stack. */
@Injectable({ providedIn: 'root' })
export class NavProvider {
  private readonly events = inject(AppEvents);
  private readonly modals = inject(ModalController);
  private readonly overlay = inject(LoadingOverlay);
  private readonly stack = inject(PageStack);
  private readonly store = inject(Store);
  private readonly session = this.store.selectSignal(getSession);
  private readonly util = inject(UtilProvider);
  private readonly views = inject(PageViews);

  private nav!: IonNav;
  private last: Promise<void> = Promise.resolve();
  private history: BrowserHistory | null = null;
  /** How often the browser has moved. */
  private moves = 0;

  init(nav: IonNav): void {
    this.nav = nav;
    // A game opens in a window of its own, and nobody goes back from there to a page of ours. Who has logged out needs the whole app.
    if (!this.util.isNative() && readAddress(location.hash)?.page === 'CasionLoadingPage') {
      this.events.subscribe(NAV_PUSH_EVENT, ({ page }) => void (location.hash = addressOf(page)));
      return;
    }
    if (!this.util.isNative()) this.history = new BrowserHistory((history) => this.follow(history));
    this.events.subscribe(NAV_PUSH_EVENT, (request) => this.push(request));
    this.events.subscribe(NAV_POP_EVENT, (page) => this.pop(page));
    this.events.subscribe(NAV_MODAL_EVENT, (request) => this.openModal(request));
    this.events.subscribe(NAV_SET_PAGES_EVENT, (pages) => this.setPages(pages));
    this.events.subscribe(NAV_PARAMS_EVENT, (params) => this.rename(params));
  }

  /** Resolves when every navigation asked for until now is done. */
  settled(): Promise<void> {
    return this.last;
  }

  /** Shows the page that an address names, over those it was opened on or its default history. False when it names none that may be seen. */
  open(address: string): boolean {
    const pages = this.read(address);
    if (pages) this.next(() => this.show(pages, shared(pages, this.stack.pages), { animated: false }));
    return pages !== null;
  }

  private readonly mayBeSeen = ({ page }: NavPage) => openToAll.includes(page) || this.session() !== null;

  private read(address: string): NavPage[] | null {
    const named = readAddress(address);
    const { mayBeSeen } = this;
    if (!named || !mayBeSeen(named)) return null;
    if (!pageLoaders[named.page]) {
      this.store.dispatch(notOpenYet());
      return null;
    }
    if (this.session() && homeward.includes(named.page)) return this.inTabs([{ page: 'HomePage' }]);
    const known = this.history?.pages;
    if (known?.every((page) => mayBeSeen(page) && pageLoaders[page.page])) return known;
    const below = this.beneath(named.page).map((page) => ({ page, params: ownParams(page, named.params) }));
    return this.inTabs([...(below.every(mayBeSeen) ? below : [{ page: 'LoginPage' } as const]), named]);
  }

  private beneath(page: PageName): PageName[] {
    const below = this.util.isNative() ? [] : pageTable[page].defaultHistory.filter(isPageName).filter((name) => pageLoaders[name]);
    return standAlone.includes(below[0] ?? page) ? below : ['HomePage', ...below];
  }

  /** The main pages of the installed app. */
  private inTabs(pages: NavPage[]): NavPage[] {
    return this.util.isNative() && isMain(pages[0]) ? [{ page: 'TabsPage' }, ...pages.slice(1)] : pages;
  }

  /** Replaces the whole stack, bottom first. */
  setPages(wanted: NavPage[], animated = true): void {
    const pages = this.inTabs(wanted);
    this.next(() => {
      // Main pages stand beside each other.
      const besides = isMain(this.stack.top) && isMain(pages[pages.length - 1]);
      return this.show(pages, 0, { animated: animated && !besides, direction: 'forward' }, besides);
    });
  }

  private push({ page, param, opts }: NavRequest): void {
    // What is still shown may be another member's.
    if (page === 'LoginPage') this.views.endSession();
    if (param?.['root']) this.setPages([{ page }]);
    else this.next(() => this.show([...this.stack.pages, { page, params: param }], this.stack.pages.length, opts));
  }

  /**
   * Back to the lowest page of that name, or one page. Without a name it closes the page that is on top now: who asks
   * twice closes it once, and who asks late closes no other.
   */
  private pop(page: string | NavPage | undefined = this.stack.top): void {
    this.next(async () => {
      const { pages, top } = this.stack;
      if (typeof page === 'object' && page !== top) return;
      const named = pages.findIndex((entry) => entry.page === page);
      const left = named < 0 ? pages.length - 1 : named + 1;
      if (left > 0) await this.show(pages.slice(0, left), left);
    });
  }

  /** Whoever loads the page anew finds what it shows now. */
  private rename(params: NavPage['params']): void {
    const { top } = this.stack;
    this.next(async () => void Object.assign(top!, { params }));
  }

  /** The stack becomes these pages. So many of its lowest stay as they are. */
  private async show(pages: readonly NavPage[], stay: number, opts?: NavRequest['opts'], mayLeave = true): Promise<void> {
    const { top } = this.stack;
    const removes = stay < this.stack.pages.length;
    const adds = stay < pages.length;
    if (!removes && !adds) return;
    if (removes && adds) stay = 0;
    if (adds && top) this.history?.expect(pages);
    const views = adds ? await this.views.of(pages.slice(stay), mayLeave && top !== undefined, () => this.handOver(pages)) : [];
    // What lies beneath a first page that can't be had may do.
    if (!views) return top ? undefined : this.show(pages.slice(0, -1).filter(this.mayBeSeen), 0, opts);
    await this.sayFarewell(stay);
    this.overlay.leavePage();
    this.stack.pages = [...this.stack.pages.slice(0, stay), ...pages.slice(stay)];
    if (stay === 0) this.stack.backNum = 1;
    const turn = () =>
      stay === 0 ? this.nav.setPages(views, opts) : adds ? this.nav.insertPages(-1, views, opts) : this.nav.popTo(stay - 1, opts);
    await Promise.all([turn(), this.history?.write(this.stack.pages)]);
  }

  /** The app starts anew with these pages. */
  private async handOver(pages: readonly NavPage[]): Promise<void> {
    const { page, params } = pages[pages.length - 1];
    if (this.history) await this.history.write(pages);
    else location.hash = addressOf(page, params);
  }

  private openModal({ page, param, opts }: NavRequest): void {
    endTyping();
    const { top } = this.stack;
    this.next(async () => {
      // It belongs to the page that it was asked for on, and to none if the member is going on already.
      if (this.stack.top !== top || this.stack.waiting > 1) return;
      const views = await this.views.of([{ page, params: param }]);
      if (!views) return;
      const modal = await this.modals.create({ ...views[0], ...opts });
      void modal.onWillDismiss().then(() => removePage(modal));
      await modal.present();
    });
  }

  /** The browser's own back and forward buttons, or an address typed by hand. */
  private follow(history: BrowserHistory): void {
    beforeChange.next(null);
    const waited = history.asks && this.views.giveUp();
    const moving = this.stack.waiting > 0;
    const move = ++this.moves;
    this.next(async () => {
      if (!history.asks) return;
      const { back, out } = history;
      // Nobody leaves while something is changed.
      if (this.overlay.blocks || (back && waited)) return history.stay();
      const [lowest] = this.stack.pages;
      const first = isMain(lowest) ? { page: mainPages[0] } : lowest;
      const pages = out ? [first] : this.read(location.hash);
      const stay = shared(pages ?? [], this.stack.pages);
      const leaves = out && stay === this.stack.pages.length;
      // Until the code is there, something may still open over the page that stands.
      const comes = pages && (back || (await this.views.of(pages)));
      // As with the phone's back button, what lies over the page closes first.
      const closed = await this.util.closeTop();
      // It has moved again, and is followed there.
      if (move !== this.moves) return;
      // Who goes back twice in a hurry meant the page that has just gone.
      if (!comes || (back && closed) || (leaves && moving)) return history.stay();
      history.follow();
      if (leaves) window.history.back();
      else await this.show(pages, stay, { animated: back && stay > 0 });
    });
  }

  private next(step: () => Promise<void>): void {
    this.stack.waiting++;
    this.last = this.last.then(async () => {
      const { pages } = this.stack;
      await step().catch((error: unknown) => {
        console.error('Navigation failed:', error);
        this.stack.pages = pages;
        this.store.dispatch(showError(null));
      });
      if (!this.history?.asks) await this.history?.write(this.stack.pages);
      this.stack.waiting--;
    });
  }

  private async sayFarewell(from: number): Promise<void> {
    for (let index = this.stack.pages.length - 1; index >= from; index--) {
      const view = await this.nav.getByIndex(index);
      if (view?.element) removePage(view.element);
    }
  }
}
