/*
 * Checks what the start date of the cash history becomes when its page is left open past midnight
 * and the window gets the focus again. It runs the real page and reducers on a fake clock.
 */
import { TestBed } from '@angular/core/testing';
import { ModalController } from '@ionic/angular/modal-controller';
import { Store, provideStore } from '@ngrx/store';
import { UtilProvider } from '../../core/util.provider';
import { CashHistPage } from './cash-hist';
import { CashHistActions } from '../../store/cash-hist/actions';
import { cashHistReducer } from '../../store/cash-hist/reducer';
import { domainHealthReducer } from '../../store/domain-health/reducer';
import { masterReducer } from '../../store/master/reducer';

describe('a list that has stood overnight', () => {
  // Months count from 0, so this is 9 March, ten minutes before midnight.
  const evening = new Date(2026, 2, 9, 23, 50);
  const morning = new Date(2026, 2, 10, 8);

  // Without this the fake clock would carry over into later tests.
  afterEach(() => vi.useRealTimers());

  // The evening's own day moves on to the new one, while 8 March was already past that evening, so
  // it counts as chosen and stays.
  it.each([
    ['shows today’s when the member comes back', '2026-03-09', '2026-03-10'],
    ['keeps the days that were chosen', '2026-03-08', '2026-03-08'],
  ])('%s', (_, dateFrom, then) => {
    // The clock has to be set before the page and the store are made, so that they start out in
    // the evening.
    vi.useFakeTimers({ now: evening });
    TestBed.configureTestingModule({
      providers: [
        provideStore({ cashHist: cashHistReducer, domainHealth: domainHealthReducer, master: masterReducer }),
        { provide: UtilProvider, useValue: {} },
        { provide: ModalController, useValue: {} },
      ],
    });
    const store = TestBed.inject(Store);
    const fixture = TestBed.createComponent(CashHistPage);
    // The class of an Ionic page and a list of rects that isn't empty give the fixture the marks
    // of a page on display.
    fixture.nativeElement.classList.add('ion-page');
    fixture.nativeElement.getClientRects = () => [new DOMRect()];
    fixture.detectChanges();
    store.dispatch(CashHistActions.UpdateDateFrom(dateFrom));
    vi.setSystemTime(morning);
    window.dispatchEvent(new Event('focus'));
    // Lets timers of up to 200 ms that the focus started run out before the date is read.
    vi.advanceTimersByTime(200);
    expect(store.selectSignal((state: any) => state.cashHist.dateFrom)()).toBe(then);
  });
});
