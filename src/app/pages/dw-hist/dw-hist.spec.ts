import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { Store, provideStore } from '@ngrx/store';
import { removePage } from '../../core/nav/page-life';
import { UtilProvider } from '../../core/util.provider';
import type { DwRecord } from '../../services/dw.provider';
import { DwHistActions } from '../../store/dw-hist/actions';
import { dwHistReducer } from '../../store/dw-hist/reducer';
import { masterReducer } from '../../store/master/reducer';
import { getDwHistState } from '../../store/selectors';
import { DwHistPage } from './dw-hist';

it('a list is cleared when its page is left, and keeps its rows while that slides away', () => {
  TestBed.configureTestingModule({
    providers: [
      provideStore({ dwHist: dwHistReducer, master: masterReducer }),
      { provide: UtilProvider, useValue: {} },
      provideIonicAngular(),
    ],
  });
  const store = TestBed.inject(Store);
  const page = TestBed.createComponent(DwHistPage);
  const rows = () => {
    page.detectChanges();
    return page.nativeElement.querySelectorAll('dw-hist-item').length;
  };
  rows();
  store.dispatch(DwHistActions.LoadSuccess({ dwHists: [{ orderID: 1 } as DwRecord], totalPage: 1 }));
  expect(rows()).toBe(1);
  removePage(page.nativeElement);
  expect([store.selectSignal(getDwHistState)().dwHists.length, rows()]).toEqual([0, 1]);
});
