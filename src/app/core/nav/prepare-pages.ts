import { pageLoaders } from './page-loaders';
import type { PageName } from './page-table';

/** Fetches the code of pages that are likely to be opened next, so that nobody waits for it on a bad line. */
export function preparePages(...pages: PageName[]): void {
  for (const page of pages) pageLoaders[page]?.().catch(() => undefined);
}
