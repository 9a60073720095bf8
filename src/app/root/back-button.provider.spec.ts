/*
 * Sends one back press through BackButtonProvider per table row and counts the pop events it
 * publishes. Page stack, event bus and overlay are the real services; the rest are stubs. The
 * stubbed settled() plays an opening that finishes while the press waits, by putting up a window
 * or lengthening the stack.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { AppEvents, NAV_POP_EVENT } from '../core/app-events';
import { LoadingOverlay } from '../core/loading-overlay';
import { PageStack } from '../core/nav/page-stack';
import { UtilProvider } from '../core/util.provider';
import { PHONE } from '../device/phone';
import { BackButtonProvider } from './back-button.provider';
import { NavProvider } from './nav/nav.provider';
import { PageViews } from './nav/page-views';

describe('BackButtonProvider', () => {
  // Here pages is the stack's length after settled(), and closes is the number of pops expected.
  it.each([
    { opening: 'a window', window: true, pages: 2, closes: 0 },
    { opening: 'a page', window: false, pages: 3, closes: 0 },
    { opening: 'nothing', window: false, pages: 2, closes: 1 },
    { opening: 'a page whose code is still awaited', window: false, pages: 2, closes: 0, awaited: true },
    { opening: 'nothing, but something is being changed', window: false, pages: 2, closes: 0, changes: true },
  ])(
    'closes the page on show only when nothing is opening above it: $opening',
    async ({ window, pages, closes, awaited = false, changes = false }) => {
      const stack = [{ page: 'ProfilePage' }, { page: 'SalaryPage' }, { page: 'MailPage' }] as PageStack['pages'];
      // The first closeTop(), from goBack(), finds nothing standing; the second, after settled(),
      // can find the window and clear this again.
      let stands = false;
      const settled = async () => {
        stands = window;
        TestBed.inject(PageStack).pages = stack.slice(0, pages);
      };
      const closeTop = async () => {
        const closed = stands;
        stands = false;
        return closed;
      };
      TestBed.configureTestingModule({
        providers: [
          { provide: PHONE, useValue: { keyboard: { isOpen: () => false } } },
          { provide: NavProvider, useValue: { settled } },
          { provide: PageViews, useValue: { giveUp: () => awaited } },
          { provide: UtilProvider, useValue: { closeTop } },
          { provide: Store, useValue: { selectSignal: () => () => ({ showPage: false }) } },
        ],
      });
      // Each press starts with two pages, so pages: 3 means another page has come on top
      // meanwhile.
      TestBed.inject(PageStack).pages = stack.slice(0, 2);
      if (changes) TestBed.inject(LoadingOverlay).hold();
      let popped = 0;
      TestBed.inject(AppEvents).subscribe(NAV_POP_EVENT, () => popped++);
      await TestBed.inject(BackButtonProvider).goBack();
      // A window that opened during the wait must be closed as well, not just spared the pop.
      expect({ popped, stands }).toEqual({ popped: closes, stands: false });
    },
  );
});
