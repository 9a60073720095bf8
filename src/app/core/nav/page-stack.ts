import { Injectable } from '@angular/core';
import type { NavPage } from './nav-request';

/** The pages of the root stack, bottom first. One that is just being opened counts already: its first requests are its own. */
@Injectable({ providedIn: 'root' })
export class PageStack {
  pages: readonly NavPage[] = [];
  /** With this many pages or fewer the phone's back button offers to leave the app. */
  backNum = 1;
  /** Navigations that were asked for and aren't done yet. */
  waiting = 0;

  get top(): NavPage | undefined {
    return this.pages[this.pages.length - 1];
  }
}
