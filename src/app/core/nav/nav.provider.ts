import { Injectable, Type, inject, reflectComponentType } from '@angular/core';
import { IonNav, ModalController } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { notOpenYet, showError } from '../../store/app/actions';
import { AppEvents, NAV_MODAL_EVENT, NAV_POP_EVENT, NAV_PUSH_EVENT, NAV_SET_PAGES_EVENT } from '../app-events';
import { LoadingOverlay } from '../loading-overlay';
import { UtilProvider } from '../util.provider';
import { BrowserHistory } from './browser-history';
import type { NavPage, NavRequest } from './nav-request';
import { addressOf, readAddress } from './page-address';
import { removePage } from './page-life';
import { pageLoaders } from './page-loaders';
import { PageName, isPageName, pageTable } from './page-table';

/** Performs every navigation of the app, one after the other, on the root page stack. */
@Injectable({ providedIn: 'root' })
export class NavProvider {
  private readonly events = inject(AppEvents);
  private readonly modals = inject(ModalController);
  private readonly overlay = inject(LoadingOverlay);
  private readonly store = inject(Store);
  private readonly util = inject(UtilProvider);

  private nav!: IonNav;
  private stack: NavPage[] = [];
  private last: Promise<void> = Promise.resolve();
  private history: BrowserHistory | null = null;
  /** Pages whose code could not be had. */
  private readonly missing = new Set<PageName>();

  /** Pages on the root stack. */
  get length(): number {
    return this.stack.length;
  }

  init(nav: IonNav): void {
    this.nav = nav;
    if (!this.util.isNative()) this.history = new BrowserHistory((address) => this.follow(address));
    this.events.subscribe(NAV_PUSH_EVENT, (request) => this.push(request));
    this.events.subscribe(NAV_POP_EVENT, (page) => this.pop(page));
    this.events.subscribe(NAV_MODAL_EVENT, (request) => this.openModal(request));
    this.events.subscribe(NAV_SET_PAGES_EVENT, (pages) => this.setPages(pages));
  }

  /** Shows the page that an address names, over its default history. False when it names none. */
  open(address: string): boolean {
    const named = readAddress(address);
    if (!named || !pageLoaders[named.page]) {
      if (named) this.store.dispatch(notOpenYet());
      return false;
    }
    const below = pageTable[named.page].defaultHistory.filter(isPageName).filter((page) => pageLoaders[page]);
    this.setPages([...below.map((page) => ({ page })), named], false);
    return true;
  }

  /** Replaces the whole stack, bottom first. */
  setPages(pages: NavPage[], animated = true): void {
    this.next(async () => {
      const components = await this.load(pages.map(({ page }) => page));
      if (!components) return;
      await this.sayFarewell(0);
      this.stack = pages;
      const views = pages.map(({ params }, index) => ({
        component: components[index],
        componentProps: inputsOf(components[index], params),
      }));
      await this.nav.setPages(views, { animated, direction: 'forward' });
      await this.history?.replace(this.address());
    });
  }

  private push({ page, param, opts }: NavRequest): void {
    if (param?.['root']) {
      this.setPages([{ page }]);
      return;
    }
    this.next(async () => {
      const components = await this.load([page]);
      if (!components) return;
      this.stack = [...this.stack, { page, params: param }];
      await this.nav.push(components[0], inputsOf(components[0], param), opts);
      this.history?.push(this.address());
    });
  }

  /** Back to the lowest page of that name, or one page. */
  private pop(page?: string): void {
    this.next(async () => {
      const named = this.stack.findIndex((entry) => entry.page === page);
      await this.popTo(named >= 0 ? named : this.stack.length - 2);
    });
  }

  /** `gone`: the browser itself went back, its history is there already. */
  private async popTo(index: number, gone = false): Promise<void> {
    const steps = this.stack.length - 1 - index;
    if (index < 0 || steps < 1) return;
    await this.sayFarewell(index + 1);
    this.stack = this.stack.slice(0, index + 1);
    await this.nav.popTo(index);
    if (!gone) await this.history?.back(steps, this.address());
  }

  private openModal({ page, param, opts }: NavRequest): void {
    this.next(async () => {
      const components = await this.load([page]);
      if (!components) return;
      const modal = await this.modals.create({ component: components[0], componentProps: inputsOf(components[0], param), ...opts });
      await modal.present();
    });
  }

  /** The browser's own back and forward buttons, or an address typed by hand. */
  private follow(address: string): void {
    this.next(async () => {
      if (address === this.address()) return;
      const below = this.stack.findLastIndex((entry) => addressOf(entry.page, entry.params) === address);
      // A page whose request runs stays: the answer would close another one.
      if ((below >= 0 && this.overlay.shown) || (await this.util.dismissModal())) {
        this.history?.push(this.address());
        return;
      }
      if (below >= 0) await this.popTo(below, true);
      else if (!this.open(address)) this.history?.push(this.address());
    });
  }

  private next(step: () => Promise<void>): void {
    this.last = this.last.then(step).catch((error: unknown) => console.error('Navigation failed:', error));
  }

  /** The pages' code comes when a page is first shown. Null when one cannot be had. */
  private async load(pages: PageName[]): Promise<Type<unknown>[] | null> {
    const loaders = pages.map((page) => pageLoaders[page]);
    if (!loaders.every((loader) => loader !== undefined)) {
      this.store.dispatch(notOpenYet());
      return null;
    }
    const release = this.overlay.hold();
    try {
      if (pages.some((page) => this.missing.has(page))) await this.startAnew(pages);
      return await Promise.all(loaders.map((loader) => loader()));
    } catch (error) {
      console.error('A page could not be loaded:', error);
      this.store.dispatch(showError(null));
      for (const page of pages) this.missing.add(page);
      if (this.stack.length > 0) return null;
      // Without a first page there is no button to try again with.
      await new Promise((resolve) => setTimeout(resolve, 3000));
      return await this.load(pages);
    } finally {
      release();
    }
  }

  /** A browser never asks again for code that it failed to get: when the server can be reached, the app starts at that page. */
  private async startAnew(pages: PageName[]): Promise<void> {
    const { ok } = await fetch(location.href, { method: 'HEAD', cache: 'no-store' });
    if (!ok) throw new Error('The server cannot be reached.');
    if (this.stack.length > 0) location.hash = addressOf(pages[pages.length - 1]);
    location.reload();
    await new Promise(() => undefined);
  }

  private async sayFarewell(from: number): Promise<void> {
    for (let index = this.stack.length - 1; index >= from; index--) {
      const view = await this.nav.getByIndex(index);
      if (view?.element) removePage(view.element);
    }
  }

  private address(): string {
    const top = this.stack[this.stack.length - 1];
    return addressOf(top.page, top.params);
  }
}

/** Only what the page declares: a request may carry more than its page wants. */
function inputsOf(component: Type<unknown>, params: Record<string, unknown> = {}): Record<string, unknown> {
  const declared = new Set(reflectComponentType(component)?.inputs.map((input) => input.templateName));
  return Object.fromEntries(Object.entries(params).filter(([name, value]) => declared.has(name) && value !== undefined));
}
