import { Injectable, Type, inject, reflectComponentType } from '@angular/core';
import { Store } from '@ngrx/store';
import { notOpenYet, showError } from '../../core/app-actions';
import { MissingCode, orReload } from '../../core/helpers/code';
import { LoadingOverlay } from '../../core/loading-overlay';
import type { NavPage } from '../../core/nav/nav-request';
import { PageCode } from '../../core/nav/page-code';
import { PageStack } from '../../core/nav/page-stack';
import type { PageName } from '../../core/nav/page-table';
import { TokenProvider } from '../../core/token.provider';
import { getSession } from '../../store/login/selectors';

const loginPages: readonly PageName[] = ['LoginPage', 'GoogleCheckPage'];

interface View {
  component: Type<unknown>;
  componentProps: Record<string, unknown>;
}

/** What the page stack needs to show pages. Their code comes when they are first shown. */
@Injectable({ providedIn: 'root' })
export class PageViews {
  private readonly code = inject(PageCode);
  private readonly overlay = inject(LoadingOverlay);
  private readonly stack = inject(PageStack);
  private readonly store = inject(Store);
  private readonly session = this.store.selectSignal(getSession);
  private readonly token = inject(TokenProvider);

  private leave?: () => void;
  /** The same for the end of a session: nobody is left to wait, wherever the member had to. */
  private end?: () => void;

  /** Who has logged in finds nothing more to do on the pages of the login. */
  private get hasPassed(): boolean {
    return this.session() !== null && loginPages.includes(this.stack.top!.page);
  }

  /** A page's code is on its way, and the member may still go elsewhere. */
  get awaited(): boolean {
    return this.leave !== undefined;
  }

  /** The member goes elsewhere instead of waiting. False when nothing is on its way that may be left. */
  giveUp(leave = this.leave): boolean {
    // What waits behind that page hears first where the member goes instead.
    if (leave) setTimeout(leave);
    return leave !== undefined;
  }

  endSession(): void {
    this.giveUp(this.end);
  }

  /** Null when one cannot be had, and the member has been told; or when they have left, where they may. */
  async of(pages: readonly NavPage[], mayLeave = false, beforeReload?: () => unknown): Promise<View[] | null> {
    const loads = pages.map(({ page }) => this.code.load(page));
    if (!loads.every((load) => load !== undefined)) {
      this.store.dispatch(notOpenYet());
      return null;
    }
    mayLeave &&= !this.hasPassed;
    const release = this.overlay.hold(mayLeave ? 'read' : 'change');
    let waits = true;
    const left = new Promise<null>((resolve) => {
      this.end = () => resolve(null);
      if (mayLeave) this.leave = this.end;
    });
    const before = async () => {
      if (waits) await this.token.keepTyped();
      return waits && beforeReload?.();
    };
    const code = Promise.all(loads).catch((error: MissingCode) => orReload(error, before));
    try {
      const components = await Promise.race([code, left]);
      return components && components.map((component, index) => ({ component, componentProps: inputsOf(component, pages[index].params) }));
    } catch (error) {
      console.error('A page could not be loaded:', error);
      this.store.dispatch(showError(null));
      // Without a first page there is no button to try again with.
      const hasOthers = pages.length > 1 && (error as MissingCode).hopeless;
      if (this.stack.top ? !this.hasPassed : hasOthers) return null;
      const again = new Promise<true>((resolve) => setTimeout(resolve, 3000, true));
      return (await Promise.race([again, left])) && (await this.of(pages, false, beforeReload));
    } finally {
      waits = false;
      this.leave = undefined;
      release();
    }
  }
}

/** Only what the page declares: a request may carry more than its page wants. */
function inputsOf(component: Type<unknown>, params: Record<string, unknown> = {}): Record<string, unknown> {
  const declared = new Set(reflectComponentType(component)?.inputs.map((input) => input.templateName));
  return Object.fromEntries(Object.entries(params).filter(([name, value]) => declared.has(name) && value !== undefined));
}
