import { Injectable, InjectionToken, Type, inject } from '@angular/core';
import { defer, firstValueFrom, tap, timeout } from 'rxjs';
import { HTTP_TIMEOUT } from '../constants';
import { loadAgain } from '../helpers/code';
import type { PageName } from './page-table';

export type PageLoaders = Partial<Record<PageName, () => Promise<Type<unknown>>>>;

/** The pages that are built, as the root names them. */
export const PAGE_LOADERS = new InjectionToken<PageLoaders>('page loaders', { factory: () => ({}) });

/** The code of pages, for those who show one without knowing it. */
@Injectable({ providedIn: 'root' })
export class PageCode {
  private readonly loaders = inject(PAGE_LOADERS);
  /** Pages whose code could not be had. */
  private readonly missing = new Set<PageName>();
  /** Asked for again, even these would come late on a slow phone: whoever taps on meanwhile seems to have changed their mind. */
  private readonly had = new Map<PageName, Type<unknown>>();

  /** Undefined for a page that isn't built. Should the app have to start anew for it, it does so at the address, if anybody still waits. */
  load(page: PageName, address?: string, waits?: AbortSignal): Promise<Type<unknown>> | undefined {
    if (!this.loaders[page]) return undefined;
    const had = this.had.get(page);
    if (had) return Promise.resolve(had);
    const code = defer(() => (this.missing.has(page) ? loadAgain(() => this.fetch(page), address, waits) : this.fetch(page)));
    return firstValueFrom(code.pipe(timeout(HTTP_TIMEOUT), tap({ error: () => this.missing.add(page) })));
  }

  /** Fetches what is likely to be opened next, so that nobody waits for it on a bad line. */
  prepare(...pages: PageName[]): void {
    for (const page of pages) if (this.loaders[page]) void this.fetch(page).catch(() => undefined);
  }

  private async fetch(page: PageName): Promise<Type<unknown>> {
    try {
      const component = await this.loaders[page]!();
      this.missing.delete(page);
      this.had.set(page, component);
      return component;
    } catch (error) {
      this.missing.add(page);
      throw error;
    }
  }
}
