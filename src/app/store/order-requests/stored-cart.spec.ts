import { locks } from 'node:worker_threads';
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { CART_KEY } from '../../core/constants';
import { CREDENTIALS, TokenProvider } from '../../core/token.provider';
import { memory } from '../../device/memory';
import { useDatabase } from '../../device/testing/use-database';
import type { OrderRequest } from '../../services/order.provider';
import { getOrderRequestsState } from '../slices';
import { OrderRequestActions } from './actions';
import { orderRequestsReducer } from './reducer';
import { StoredCart } from './stored-cart';

const databases = useDatabase();
const bet = (originalBetNum: string) => ({ lotteryID: 'cqssc', originalBetNum, betCount: 1, betAmount: 1, multiCount: 1 }) as OrderRequest;

/** The app, opened anew on the same device. */
function start(): StoredCart {
  TestBed.resetTestingModule().configureTestingModule({
    providers: [provideStore({ orderRequests: orderRequestsReducer }), { provide: CREDENTIALS, useValue: { entries: {} } }],
  });
  return TestBed.inject(StoredCart);
}

it.each([
  [
    'the browser ends before it has written its local storage',
    () => {
      const written = { ...localStorage };
      return () => Object.assign(localStorage, written);
    },
  ],
  [
    'the database hears of it too late',
    () => {
      databases.refuse(true);
      return () => databases.refuse(false);
    },
  ],
])('bets that were placed are gone, though %s', async (_, strike) => {
  const cart = start();
  cart.write([bet('1')]);
  await memory.refresh();
  const end = strike();
  cart.placed([bet('1')]);
  await memory.refresh();
  end();
  expect(await start().takeOver('cqssc')).toEqual([]);
  TestBed.inject(StoredCart).write([bet('2')]);
  expect(TestBed.inject(StoredCart).read()).toEqual([bet('2')]);
});

it.each<[who: string, gather: (cart: StoredCart) => void]>([
  ['another window', () => void memory.set(CART_KEY, [bet('1')])],
  ['this window', (cart) => cart.write([bet('1')])],
])('bets that %s has gathered stay when those who waited for them have left', async (_, gather) => {
  vi.stubGlobal('navigator', Object.create(navigator, { locks: { value: locks } }));
  void locks.request('cart', { mode: 'shared' }, () => new Promise(() => undefined));
  const cart = start();
  gather(cart);
  const page = { destroyed: false };
  const shown = cart.takeOver('cqssc', page);
  page.destroyed = true;
  expect(await shown).toEqual([]);
  cart.write([bet('2')]);
  expect(cart.read()).toEqual([bet('1'), bet('2')]);
});

it('bets that another window places are gone, though no effects have come on a slow line', async () => {
  start();
  const store = TestBed.inject(Store);
  store.dispatch(OrderRequestActions.LoadSuccess([bet('1'), bet('2')]));
  const other = new BroadcastChannel('placing');
  other.postMessage({ member: TestBed.inject(TokenProvider).getMember(), orders: [bet('1')] });
  await vi.waitFor(() => expect(store.selectSignal(getOrderRequestsState)()).toEqual([bet('2')]));
  other.close();
});
