import { Injectable, Type, inject, reflectComponentType } from '@angular/core';
import { IonNav, ModalController } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { defer, firstValueFrom, timeout } from 'rxjs';
import { notOpenYet, showError } from '../../store/app/actions';
import { AppEvents, NAV_MODAL_EVENT, NAV_POP_EVENT, NAV_PUSH_EVENT, NAV_SET_PAGES_EVENT } from '../app-events';
import { HTTP_TIMEOUT } from '../constants';
import { LoadingOverlay } from '../loading-overlay';
import { UtilProvider } from '../util.provider';
import { BrowserHistory } from './browser-history';
import type { NavPage, NavRequest } from './nav-request';
import { addressOf, readAddress } from './page-address';
import { removePage } from './page-life';
import { pageLoaders } from './page-loaders';
import { PageStack } from './page-stack';
import { PageName, isPageName, pageTable } from './page-table';

interface View {
  component: Type<unknown>;
  componentProps: Record<string, unknown>;
}

/** Performs every navigation of the app, one after the other, on the root page stack. */
@Injectable({ providedIn: 'root' })
export class NavProvider {
  private readonly events = inject(AppEvents);
  private readonly modals = inject(ModalController);
  private readonly overlay = inject(LoadingOverlay);
  private readonly stack = inject(PageStack);
  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);

  private nav!: IonNav;
  private last: Promise<void> = Promise.resolve();
  /** Navigations that were asked for and aren't done yet. */
  private waiting = 0;
  private history: BrowserHistory | null = null;
  /** What the browser's forward button opens again, the next page first. */
  private ahead: readonly NavPage[] = [];
  /** Pages whose code could not be had. */
  private readonly missing = new Set<PageName>();

  init(nav: IonNav): void {
    this.nav = nav;
    if (!this.util.isNative()) this.history = new BrowserHistory(() => this.follow());
    this.events.subscribe(NAV_PUSH_EVENT, (request) => this.push(request));
    this.events.subscribe(NAV_POP_EVENT, (page) => this.pop(page));
    this.events.subscribe(NAV_MODAL_EVENT, (request) => this.openModal(request));
    this.events.subscribe(NAV_SET_PAGES_EVENT, (pages) => this.setPages(pages));
    document.addEventListener('click', (event) => this.ignoreSecondTap(event), { capture: true });
  }

  /** Shows the page that an address names, over its default history. False when it names none. */
  open(address: string): boolean {
    const named = readAddress(address);
    if (!named || !pageLoaders[named.page]) {
      if (named) this.store.dispatch(notOpenYet());
      return false;
    }
    const below = pageTable[named.page].defaultHistory.filter(isPageName).filter((page) => pageLoaders[page]);
    this.setPages([...below.map((page) => ({ page })), named], false, 0);
    return true;
  }

  /** Replaces the whole stack, bottom first. Nothing of the old one is left for the browser to go back to. */
  setPages(pages: NavPage[], animated = true, entries = Infinity): void {
    this.next(async () => {
      const views = await this.viewsOf(pages);
      if (!views) return;
      await this.sayFarewell(0);
      this.stack.pages = pages;
      this.ahead = [];
      await Promise.all([this.nav.setPages(views, { animated, direction: 'forward' }), this.history?.back(entries, this.address())]);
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
    const views = await this.viewsOf(pages);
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
    this.next(async () => {
      const views = await this.viewsOf([{ page, params: param }]);
      if (!views) return;
      const modal = await this.modals.create({ ...views[0], ...opts });
      void modal.onWillDismiss().then(() => removePage(modal));
      await modal.present();
    });
  }

  /** The browser's own back and forward buttons, or an address typed by hand. */
  private follow(): void {
    this.next(async () => {
      const { ahead, history } = this;
      const { pages } = this.stack;
      const steps = history?.distance;
      if (!history || !steps) return;
      const address = location.hash;
      const isThere = (page: NavPage | undefined) => page !== undefined && addressOf(page.page, page.params) === address;
      const below = pages.length - 1 + steps;

      const goesBack = steps < 0;

      if ((goesBack && this.overlay.shown) || ((await this.util.closeTop()) && goesBack)) {
        await history.stay(this.address());
      } else if (goesBack && isThere(pages[below])) {
        history.follow();
        await this.popTo(below, 0);
      } else if (isThere(ahead[steps - 1])) {
        history.follow();
        this.ahead = ahead.slice(steps);
        await this.add(ahead.slice(0, steps), undefined, false);
      } else if (this.open(address)) {
        history.follow();
      } else {
        await history.stay(this.address());
      }
    });
  }

  private next(step: () => Promise<void>): void {
    this.waiting++;
    this.last = this.last.then(async () => {
      const { pages } = this.stack;
      await step().catch(async (error: unknown) => {
        console.error('Navigation failed:', error);
        const added = Math.max(this.stack.pages.length - pages.length, 0);
        this.stack.pages = pages;
        this.store.dispatch(showError(null));
        await this.history?.back(added, this.address());
      });
      this.waiting--;
    });
  }

  /** A finger that taps twice must not open or close a second page. */
  private ignoreSecondTap(event: Event): void {
    if (this.waiting === 0 || !(event.target as Element).closest('ion-nav, ion-modal')) return;
    event.preventDefault();
    event.stopPropagation();
  }

  /** The pages' code comes when a page is first shown. Null when one cannot be had. */
  private async viewsOf(pages: readonly NavPage[]): Promise<View[] | null> {
    const loaders = pages.map(({ page }) => pageLoaders[page]);
    if (!loaders.every((loader) => loader !== undefined)) {
      this.store.dispatch(notOpenYet());
      return null;
    }
    const names = pages.map(({ page }) => page);
    const release = this.overlay.hold();
    try {
      const code = defer(async () => {
        if (names.some((page) => this.missing.has(page))) await this.startAnew(names);
        return Promise.all(loaders.map((loader) => loader())).catch((error: unknown) => {
          for (const page of names) this.missing.add(page);
          throw error;
        });
      });
      const components = await firstValueFrom(code.pipe(timeout(HTTP_TIMEOUT)));
      return components.map((component, index) => ({ component, componentProps: inputsOf(component, pages[index].params) }));
    } catch (error) {
      console.error('A page could not be loaded:', error);
      this.store.dispatch(showError(null));
      if (this.stack.top) return null;
      // Without a first page there is no button to try again with.
      await new Promise((resolve) => setTimeout(resolve, 3000));
      return await this.viewsOf(pages);
    } finally {
      release();
    }
  }

  /** A browser never asks again for code that it failed to get: when the server can be reached, the app starts at that page. */
  private async startAnew(pages: PageName[]): Promise<void> {
    const { ok } = await fetch(location.href, { method: 'HEAD', cache: 'no-store' });
    if (!ok) throw new Error('The server cannot be reached.');
    if (this.stack.top) location.hash = addressOf(pages[pages.length - 1]);
    location.reload();
    await new Promise(() => undefined);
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

/** Only what the page declares: a request may carry more than its page wants. */
function inputsOf(component: Type<unknown>, params: Record<string, unknown> = {}): Record<string, unknown> {
  const declared = new Set(reflectComponentType(component)?.inputs.map((input) => input.templateName));
  return Object.fromEntries(Object.entries(params).filter(([name, value]) => declared.has(name) && value !== undefined));
}
