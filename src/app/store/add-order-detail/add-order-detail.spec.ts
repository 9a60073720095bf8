/*
 * Checks that cancelling an order recovers when its status in the store is out of date. The
 * provider is a stub that accepts just the request that fits the order's current status, so the
 * first try fails, the chase is loaded again and the second try takes the other path.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { of } from 'rxjs';
import { UtilProvider } from '../../core/util.provider';
import { ViewProvider } from '../../core/view.provider';
import { OrderProvider } from '../../services/order.provider';
import { getAddOrderDetailState } from '../slices';
import { AddOrderDetailActions } from './actions';
import { AddOrderDetailEffects } from './effects';
import { addOrderDetailReducer } from './reducer';

it('an issue that has been placed since the page was opened can be cancelled with the second try', () => {
  const order = { orderID: 'D2', orderStatus: 0 };
  // The copy keeps the store's order apart from the one the test changes, so the store still shows
  // 0 after the status here has become 1.
  const answer = (success: boolean) => of({ success, items: { addOrderID: 'Z1', orders: [{ ...order }] }, errorMessage: '订单不存在！' });
  TestBed.configureTestingModule({
    providers: [
      provideStore({ addOrderDetail: addOrderDetailReducer }),
      provideEffects(AddOrderDetailEffects),
      {
        provide: OrderProvider,
        useValue: {
          getAddOrder: () => answer(true),
          revokeNoOrder: () => answer(order.orderStatus === 0),
          revokeOrder: () => answer(order.orderStatus === 1),
        },
      },
      { provide: UtilProvider, useValue: { doCheckNetwork: () => true, startLoading: () => () => undefined } },
      { provide: ViewProvider, useValue: {} },
    ],
  });
  const store = TestBed.inject(Store);
  const shown = () => store.selectSignal(getAddOrderDetailState)()!.orders![0];
  store.dispatch(AddOrderDetailActions.Load('Z1'));
  order.orderStatus = 1;
  // The store says 0, so revokeNoOrder is called and refused. The reload then brings 1, with which
  // the next try calls revokeOrder and ends at 4.
  store.dispatch(AddOrderDetailActions.DoRevokeOrder(shown()));
  expect(shown().orderStatus).toBe(1);
  store.dispatch(AddOrderDetailActions.DoRevokeOrder(shown()));
  expect(shown().orderStatus).toBe(4);
});
