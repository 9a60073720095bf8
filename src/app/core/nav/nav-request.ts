import type { PageName } from './page-table';

export interface NavRequest {
  page: PageName;
  /** Inputs of the page; `root` true makes it the only page of the stack. */
  param?: Record<string, unknown>;
  opts?: { cssClass?: string; animated?: boolean; direction?: 'forward' | 'back'; duration?: number; easing?: string };
}

export interface NavPage {
  page: PageName;
  params?: Record<string, unknown>;
}
