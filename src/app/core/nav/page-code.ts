import { Injectable, InjectionToken, Type, inject } from '@angular/core';
import type { PageName } from './page-table';

export type PageLoaders = Partial<Record<PageName, () => Promise<Type<unknown>>>>;

/** The pages that are built, as the root names them. */
export const PAGE_LOADERS = new InjectionToken<PageLoaders>('page loaders', { factory: () => ({}) });

/** The code of pages, for those who show one without knowing it. */
@Injectable({ providedIn: 'root' })
export class PageCode {
  private readonly loaders = inject(PAGE_LOADERS);

  /** Undefined for a page that isn't built. */
  load(page: PageName): Promise<Type<unknown>> | undefined {
    return this.loaders[page]?.();
  }

  /** Fetches what is likely to be opened next, so that nobody waits for it on a bad line. */
  prepare(...pages: PageName[]): void {
    for (const page of pages) this.load(page)?.catch(() => undefined);
  }
}
