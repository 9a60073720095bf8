import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { UtilProvider } from '../../core/util.provider';
import type { AddInfo } from '../../services/order.provider';
import { AddOrdersActions } from '../../store/add-orders/actions';
import { addOrdersReducer } from '../../store/add-orders/reducer';
import { getAddOrdersState } from '../../store/add-orders/selectors';
import { domainHealthReducer } from '../../store/domain-health/reducer';
import { orderRequestsReducer } from '../../store/order-requests/reducer';
import { userInfoReducer } from '../../store/user-info/reducer';
import { AddOrderPage } from './add-order';

it('What is changed in a chase belongs to the issue beside it, though one has closed that a busy page still shows', () => {
  const reducers = { addOrders: addOrdersReducer, domainHealth: domainHealthReducer, orderRequests: orderRequestsReducer };
  TestBed.configureTestingModule({
    providers: [provideStore({ ...reducers, userInfo: userInfoReducer }), { provide: UtilProvider, useValue: {} }],
  });
  const store = TestBed.inject(Store);
  const rows = (...issues: string[]) =>
    AddOrdersActions.CreateCurrentIssueInfosSuccess(
      issues.map((issueNO): AddInfo => ({ issueNO, multiCount: 1, betAmount: 2, endTime: '', isChecked: true })),
    );
  store.dispatch(rows('1', '2', '3'));
  const fixture = TestBed.createComponent(AddOrderPage);
  fixture.detectChanges();
  const shown = [...(fixture.nativeElement as HTMLElement).querySelectorAll('add-order-list-item')];

  store.dispatch(rows('2', '3', '4'));
  for (const row of shown.slice(0, 2)) row.querySelector('button')!.click();
  const chase = store.selectSignal(getAddOrdersState);
  expect(chase().issueInfos.map(({ issueNO, isChecked }) => [issueNO, isChecked])).toEqual([
    ['2', false],
    ['3', true],
    ['4', true],
  ]);

  const dispatch = vi.spyOn(store, 'dispatch');
  const multiple = shown[1].querySelector('input')!;
  multiple.value = '5';
  multiple.dispatchEvent(new Event('input'));
  expect(dispatch).toHaveBeenLastCalledWith(AddOrdersActions.ChangeIssueMultiCount({ index: 0, multiCount: 5 }));
});
