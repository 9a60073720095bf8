import { Injectable, Type, inject, reflectComponentType } from '@angular/core';
import { Store } from '@ngrx/store';
import { defer, firstValueFrom, timeout } from 'rxjs';
import { notOpenYet, showError } from '../../core/app-actions';
import { HTTP_TIMEOUT } from '../../core/constants';
import { startAnew } from '../../core/helpers/code';
import { LoadingOverlay } from '../../core/loading-overlay';
import type { NavPage } from '../../core/nav/nav-request';
import { addressOf } from '../../core/nav/page-address';
import { PageStack } from '../../core/nav/page-stack';
import type { PageName } from '../../core/nav/page-table';
import { pageLoaders } from './page-loaders';

interface View {
  component: Type<unknown>;
  componentProps: Record<string, unknown>;
}

/** What the page stack needs to show pages. Their code comes when they are first shown. */
@Injectable({ providedIn: 'root' })
export class PageViews {
  private readonly overlay = inject(LoadingOverlay);
  private readonly stack = inject(PageStack);
  private readonly store = inject(Store);
  /** Pages whose code could not be had. */
  private readonly missing = new Set<PageName>();

  /** Null when one cannot be had; the member has been told. */
  async of(pages: readonly NavPage[]): Promise<View[] | null> {
    const loaders = pages.map(({ page }) => pageLoaders[page]);
    if (!loaders.every((loader) => loader !== undefined)) {
      this.store.dispatch(notOpenYet());
      return null;
    }
    const names = pages.map(({ page }) => page);
    const release = this.overlay.hold();
    try {
      const code = defer(async () => {
        if (names.some((page) => this.missing.has(page))) await startAnew(this.stack.top && addressOf(names[names.length - 1]));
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
      return await this.of(pages);
    } finally {
      release();
    }
  }
}

/** Only what the page declares: a request may carry more than its page wants. */
function inputsOf(component: Type<unknown>, params: Record<string, unknown> = {}): Record<string, unknown> {
  const declared = new Set(reflectComponentType(component)?.inputs.map((input) => input.templateName));
  return Object.fromEntries(Object.entries(params).filter(([name, value]) => declared.has(name) && value !== undefined));
}
