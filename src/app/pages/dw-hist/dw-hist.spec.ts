/*
 * Tests the page of payment records against a real store with three reducers and no effects, so
 * that answers come just from the actions a test dispatches. Before each test the page is rendered
 * and then given two records, one with a remark and one without.
 */
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { Store, provideStore } from '@ngrx/store';
import { removePage } from '../../core/nav/page-life';
import { UtilProvider } from '../../core/util.provider';
import type { DwRecord } from '../../services/dw.provider';
import { domainHealthReducer } from '../../store/domain-health/reducer';
import { DwHistActions } from '../../store/dw-hist/actions';
import { dwHistReducer } from '../../store/dw-hist/reducer';
import { masterReducer } from '../../store/master/reducer';
import { getDwHistState } from '../../store/selectors';
import { DwHistPage } from './dw-hist';

describe('the records of payments', () => {
  let store: Store;
  let page: ComponentFixture<DwHistPage>;
  // Renders before it looks, so a test may dispatch or click and then query without a step
  // between.
  const all = (selector: string): HTMLElement[] => {
    page.detectChanges();
    return [...page.nativeElement.querySelectorAll(selector)];
  };
  // Just the fields these tests need; the cast stands in for the rest of the record.
  const record = (orderID: number, remark: string) => ({ orderID, remark }) as DwRecord;

  beforeEach(() => {
    // Has to be there before the page is created. It never calls back, so nothing that waits for
    // an intersection happens during a test.
    vi.stubGlobal(
      'IntersectionObserver',
      class {
        observe = vi.fn();
        disconnect = vi.fn();
      },
    );
    TestBed.configureTestingModule({
      providers: [
        provideStore({ domainHealth: domainHealthReducer, dwHist: dwHistReducer, master: masterReducer }),
        { provide: UtilProvider, useValue: {} },
        provideIonicAngular(),
      ],
    });
    store = TestBed.inject(Store);
    page = TestBed.createComponent(DwHistPage);
    page.detectChanges();
    store.dispatch(DwHistActions.LoadSuccess({ dwHists: [record(1, '审核'), record(2, '')], totalPage: 2 }));
  });

  it('are cleared when their page is left, and stand there while it slides away', () => {
    expect(all('dw-hist-item').length).toBe(2);
    removePage(page.nativeElement);
    // The store is empty at once, yet the page still draws both items after another round of
    // change detection.
    expect([store.selectSignal(getDwHistState)().dwHists.length, all('dw-hist-item').length]).toEqual([0, 2]);
  });

  it('unfold their remarks, where there is one, until a new first page has come', () => {
    const folded = () => all('.remark').map((remark) => remark.getAttribute('aria-expanded'));
    all('.remark').forEach((remark) => remark.click());
    // The second remark is empty, so it has no aria-expanded even after the click.
    expect(folded()).toEqual(['true', null]);
    store.dispatch(DwHistActions.AppendList());
    store.dispatch(DwHistActions.AppendListSuccess({ dwHists: [record(3, '银行')], totalPage: 2 }));
    // The records already there are the same objects, so their items stay and the first remains
    // open; the appended one starts folded.
    expect(folded()).toEqual(['true', null, 'false']);
    store.dispatch(DwHistActions.LoadSuccess({ dwHists: [record(1, '审核')], totalPage: 1 }));
    // It has the orderID 1 again but is a new object. The list tracks records by identity, so it
    // gets a new item, which starts folded.
    expect(folded()).toEqual(['false']);
  });
});
