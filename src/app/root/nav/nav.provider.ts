import { Injectable, inject } from '@angular/core';
import { IonNav } from '@ionic/angular/ion-nav';
import { ModalController } from '@ionic/angular/modal-controller';
import { Store } from '@ngrx/store';
import { notOpenYet, showError } from '../../core/app-actions';
import { AppEvents, NAV_MODAL_EVENT, NAV_POP_EVENT, NAV_PUSH_EVENT, NAV_SET_PAGES_EVENT } from '../../core/app-events';
import { endTyping } from '../../core/helpers/focus';
import { LoadingOverlay } from '../../core/loading-overlay';
import type { NavPage, NavRequest } from '../../core/nav/nav-request';
import { addressOf, ownParams, readAddress } from '../../core/nav/page-address';
import { removePage } from '../../core/nav/page-life';
import { PageStack } from '../../core/nav/page-stack';
import { PageName, isPageName, mainPages, pageTable } from '../../core/nav/page-table';
import { UtilProvider } from '../../core/util.provider';
import { getSession } from '../../store/login/selectors';
import { BrowserHistory } from './browser-history';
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

/** Those with nothing beneath them; any other has a way back. */
const standAlone: readonly PageName[] = [...mainPages, 'TabsPage', 'LoginPage', 'LinkRegPage'];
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
  /** What the browser's forward button opens again, the next page first. */
  private ahead: readonly NavPage[] = [];

  init(nav: IonNav): void {
    this.nav = nav;
    if (!this.util.isNative()) this.history = new BrowserHistory((history) => this.follow(history));
    this.events.subscribe(NAV_PUSH_EVENT, (request) => this.push(request));
    this.events.subscribe(NAV_POP_EVENT, (page) => this.pop(page));
    this.events.subscribe(NAV_MODAL_EVENT, (request) => this.openModal(request));
    this.events.subscribe(NAV_SET_PAGES_EVENT, (pages) => this.setPages(pages));
  }

  /** Resolves when every navigation asked for until now is done. */
  settled(): Promise<void> {
    return this.last;
  }

  /** Shows the page that an address names, over its default history. False when it names none that may be seen. */
  open(address: string): boolean {
    const named = readAddress(address);
    const mayBeSeen = (page: PageName) => openToAll.includes(page) || this.session() !== null;
    if (named && !mayBeSeen(named.page)) return false;
    if (!named || !pageLoaders[named.page]) {
      if (named) this.store.dispatch(notOpenYet());
      return false;
    }
    if (this.session() && homeward.includes(named.page)) {
      this.setPages([{ page: 'HomePage' }], false, 0);
      return true;
    }
    const below = this.beneath(named.page);
    const history: PageName[] = below.every(mayBeSeen) ? below : ['LoginPage'];
    this.setPages([...history.map((page) => ({ page, params: ownParams(page, named.params) })), named], false, 0);
    return true;
  }

  private beneath(page: PageName): PageName[] {
    const below = this.util.isNative() ? [] : pageTable[page].defaultHistory.filter(isPageName).filter((name) => pageLoaders[name]);
    return standAlone.includes(below[0] ?? page) ? below : ['HomePage', ...below];
  }

  /** Replaces the whole stack, bottom first. Nothing of the old one is left for the browser to go back to. */
  setPages(wanted: NavPage[], animated = true, entries = Infinity): void {
    const inTabs = this.util.isNative() && mainPages.includes(wanted[0].page);
    const pages: NavPage[] = inTabs ? [{ page: 'TabsPage' }, ...wanted.slice(1)] : wanted;
    this.next(async () => {
      // Main pages stand beside each other.
      const besides = isMain(this.stack.top) && isMain(pages[pages.length - 1]);
      const views = await this.views.of(pages, besides);
      if (!views) return;
      await this.sayFarewell(0);
      this.stack.pages = pages;
      this.stack.backNum = 1;
      this.ahead = [];
      // What an address brings along beneath its own page has no entry.
      const [first, ...above] = entries ? pages : pages.slice(-1);
      await Promise.all([
        this.nav.setPages(views, { animated: animated && !besides, direction: 'forward' }),
        this.history?.back(entries, addressOf(first.page, first.params)),
      ]);
      for (const { page, params } of above) this.history?.push(addressOf(page, params));
      if (this.besidesFirst()) this.history?.cover();
    });
  }

  private push({ page, param, opts }: NavRequest): void {
    if (param?.['root']) {
      this.setPages([{ page }]);
      return;
    }
    this.next(() => this.add([{ page, params: param }], opts));
  }

  private async add(pages: readonly NavPage[], opts?: NavRequest['opts'], newEntry = true): Promise<void> {
    const views = await this.views.of(pages, true);
    if (!views) return;
    this.stack.pages = [...this.stack.pages, ...pages];
    if (newEntry) {
      this.ahead = [];
      this.history?.push(this.address());
    }
    await this.nav.insertPages(-1, views, opts);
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
      await this.popTo(named >= 0 ? named : pages.length - 2);
    });
  }

  private async popTo(index: number, entries?: number): Promise<void> {
    const removed = this.stack.pages.slice(index + 1);
    if (index < 0 || removed.length === 0) return;
    await this.sayFarewell(index + 1);
    this.stack.pages = this.stack.pages.slice(0, index + 1);
    this.ahead = [...removed, ...this.ahead];
    await Promise.all([this.nav.popTo(index), this.history?.back(entries ?? removed.length, this.address())]);
  }

  private openModal({ page, param, opts }: NavRequest): void {
    endTyping();
    this.next(async () => {
      const views = await this.views.of([{ page, params: param }]);
      if (!views) return;
      const modal = await this.modals.create({ ...views[0], ...opts });
      void modal.onWillDismiss().then(() => removePage(modal));
      await modal.present();
    });
  }

  /** The browser's own back and forward buttons, or an address typed by hand. */
  private follow(history: BrowserHistory): void {
    const waited = this.views.giveUp();
    this.next(async () => {
      const steps = history.distance;
      if (steps === 0) return this.uncover(history);
      const back = steps < 0;
      // Nobody leaves while something is changed. As with the phone's back button, what lies over the page closes first.
      const stays = this.overlay.blocks || (back && waited) || ((await this.util.closeTop()) && back);
      if (stays || !(await this.moveTo(location.hash, steps, history))) await history.stay(this.address());
    });
  }

  /** Another main page than the first, alone. */
  private besidesFirst(): boolean {
    const { pages, top } = this.stack;
    return pages.length === 1 && isMain(top) && top?.page !== mainPages[0];
  }

  /** Back on the lowest page: closes what lies over it, leads to the first main page, or leaves the app. */
  private async uncover(history: BrowserHistory): Promise<void> {
    if (!history.leaving) return;
    if (this.overlay.blocks || (await this.util.closeTop())) {
      history.cover();
      return;
    }
    if (this.besidesFirst()) {
      this.setPages([{ page: mainPages[0] }]);
      return;
    }
    await history.stay(this.address());
    window.history.back();
  }

  /** False when there is nothing to be shown. */
  private async moveTo(address: string, steps: number, history: BrowserHistory): Promise<boolean> {
    const index = this.stack.pages.length - 1 + steps;
    const again = this.ahead.slice(0, Math.max(steps, 0));
    const wanted = steps < 0 ? this.stack.pages[index] : again[steps - 1];
    if (!wanted || addressOf(wanted.page, wanted.params) !== address) {
      const opens = this.open(address);
      if (opens) history.follow();
      return opens;
    }
    history.follow();
    if (steps < 0) {
      await this.popTo(index, 0);
    } else {
      this.ahead = this.ahead.slice(steps);
      await this.add(again, undefined, false);
    }
    return true;
  }

  private next(step: () => Promise<void>): void {
    this.stack.waiting++;
    this.last = this.last.then(async () => {
      const { pages } = this.stack;
      await step().catch(async (error: unknown) => {
        console.error('Navigation failed:', error);
        const added = Math.max(this.stack.pages.length - pages.length, 0);
        this.stack.pages = pages;
        this.store.dispatch(showError(null));
        await this.history?.back(added, this.address());
      });
      this.stack.waiting--;
    });
  }

  private async sayFarewell(from: number): Promise<void> {
    for (let index = this.stack.pages.length - 1; index >= from; index--) {
      const view = await this.nav.getByIndex(index);
      if (view?.element) removePage(view.element);
    }
  }

  private address(): string {
    const { top } = this.stack;
    return top ? addressOf(top.page, top.params) : '';
  }
}
