import { Injectable, InjectionToken, Type, inject } from '@angular/core';
import { loadCode } from '../helpers/code';
import { whenDrawn } from '../helpers/drawn';
import type { PageName } from './page-table';

export type PageLoaders = Partial<Record<PageName, () => Promise<Type<unknown>>>>;

/** The pages that are built, as the root names them. */
export const PAGE_LOADERS = new InjectionToken<PageLoaders>('page loaders', { factory: () => ({}) });

/** The code of pages, for those who show one without knowing it. */
@Injectable({ providedIn: 'root' })
export class PageCode {
  private readonly loaders = inject(PAGE_LOADERS);
  /** Asked for again, even these would come late on a slow phone: whoever taps on meanwhile seems to have changed their mind. */
  private readonly had = new Map<PageName, Type<unknown>>();

  /** Undefined for a page that isn't built. */
  load(page: PageName): Promise<Type<unknown>> | undefined {
    const load = this.loaders[page];
    const had = this.had.get(page);
    if (!load || had) return had && Promise.resolve(had);
    return loadCode(page, load).then((component) => {
      this.had.set(page, component);
      return component;
    });
  }

  /**
   * Fetches what is likely to be opened next, so that nobody waits for it on a bad line. Where something is typed, the app
   * would have to start anew without it, should the server have another version by then. Asked for at once, it would keep a
   * slow phone from drawing the page that stands.
   */
  prepare(...pages: PageName[]): void {
    for (const page of pages) void whenDrawn().then(() => this.load(page)?.catch(() => undefined));
  }
}
