/*
 * Tests the chase page against a real store with reducers but no effects, so actions change the
 * state and load nothing. The first test lets the store run ahead of the drawn rows and checks
 * that presses still reach the right issue. The second closes the page and counts the orders left
 * in the cart.
 */
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { removePage } from '../../core/nav/page-life';
import { UtilProvider } from '../../core/util.provider';
import type { AddInfo, OrderRequest } from '../../services/order.provider';
import { AddOrdersActions } from '../../store/add-orders/actions';
import { addOrdersReducer } from '../../store/add-orders/reducer';
import { getAddOrdersState } from '../../store/slices';
import { domainHealthReducer } from '../../store/domain-health/reducer';
import { OrderRequestActions } from '../../store/order-requests/actions';
import { orderRequestsReducer } from '../../store/order-requests/reducer';
import { getOrderCount } from '../../store/order-requests/selectors';
import { userInfoReducer } from '../../store/user-info/reducer';
import { AddOrderPage } from './add-order';

beforeEach(() => {
  const reducers = { addOrders: addOrdersReducer, domainHealth: domainHealthReducer, orderRequests: orderRequestsReducer };
  // UtilProvider is an empty object here, so calling a method of it would throw; the tests hold
  // only while the page needs none.
  TestBed.configureTestingModule({
    providers: [provideStore({ ...reducers, userInfo: userInfoReducer }), { provide: UtilProvider, useValue: {} }],
  });
});

it('What is changed in a chase belongs to the issue beside it, though one has closed that a busy page still shows', () => {
  const store = TestBed.inject(Store);
  const rows = (...issues: string[]) =>
    AddOrdersActions.CreateCurrentIssueInfosSuccess(
      issues.map((issueNO): AddInfo => ({ issueNO, multiCount: 1, betAmount: 2, endTime: '', isChecked: true })),
    );
  store.dispatch(rows('1', '2', '3'));
  const fixture = TestBed.createComponent(AddOrderPage);
  fixture.detectChanges();
  const shown = [...(fixture.nativeElement as HTMLElement).querySelectorAll('add-order-list-item')];

  // No detectChanges follows, so the DOM still shows 1, 2 and 3 while the store holds 2, 3 and 4.
  store.dispatch(rows('2', '3', '4'));
  // These rows show issues 1 and 2. Issue 1 is gone from the store, so its press must change
  // nothing; issue 2 loses its check though it has moved.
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
  // The row was drawn second, at index 1, but its issue 2 now stands first in the store, hence
  // index 0.
  expect(dispatch).toHaveBeenLastCalledWith(AddOrdersActions.ChangeIssueMultiCount({ index: 0, multiCount: 5 }));
});

it.each([
  ['leaves the cart that it came from', false, 1],
  ['takes along what was chosen for it alone', true, 0],
])('A chase that is closed %s', (_, reset, left) => {
  const store = TestBed.inject(Store);
  // One order is in the cart before the page exists, so 1 and 0 tell a kept cart from an emptied
  // one.
  store.dispatch(OrderRequestActions.LoadSuccess([{ lotteryID: 'cqssc' } as OrderRequest]));
  const fixture = TestBed.createComponent(AddOrderPage);
  fixture.componentRef.setInput('reset', reset);
  fixture.detectChanges();
  removePage(fixture.nativeElement);
  expect(store.selectSignal(getOrderCount)()).toBe(left);
});
