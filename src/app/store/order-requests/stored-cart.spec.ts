/*
 * Stages windows on one device that open, close or hang, and checks which bets a later
 * StoredCart.takeOver gives back. Each open() stands for a window, and what it wrote through
 * `memory` outlives it. The last group ties real locks to promises that the test settles, since a
 * cart passes on only when its window's lock is free.
 */
import { locks } from 'node:worker_threads';
import { TestBed } from '@angular/core/testing';
import { CREDENTIALS } from '../../core/token.provider';
import { memory } from '../../device/memory';
import { useDatabase } from '../../device/testing/use-database';
import type { OrderRequest } from '../../services/order.provider';
import { StoredCart } from './stored-cart';

const databases = useDatabase();
const bet = (originalBetNum: string, lotteryID = 'cqssc') =>
  ({ lotteryID, originalBetNum, betCount: 1, betAmount: 1, multiCount: 1 }) as OrderRequest;

/** A new window on the same device. */
function open(username = 'anan'): StoredCart {
  // Without the reset, inject would return the same root StoredCart again, and there would be no
  // second window.
  TestBed.resetTestingModule().configureTestingModule({ providers: [{ provide: CREDENTIALS, useValue: { entries: { username } } }] });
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
  const cart = open();
  await cart.write([bet('1')]);
  await memory.refresh();
  const end = strike();
  await cart.write([]);
  await memory.refresh();
  end();
  expect(await open().takeOver('cqssc')).toEqual([]);
});

it('a cart is found by its member alone', async () => {
  await open().write([bet('1')]);
  // Another member's digest makes read give no orders, so the name isn't even taken and the cart
  // stays for its owner.
  expect(await open('bao').takeOver('cqssc')).toEqual([]);
  expect(await open().takeOver('cqssc')).toEqual([bet('1')]);
});

it('where the browser never tells whether another window holds a cart, nobody waits for it, or places it', async () => {
  await open().write([bet('1')]);
  // The request never settles, so take gives up after PATIENCE, 1000 ms, and answers false.
  vi.stubGlobal('navigator', Object.create(navigator, { locks: { value: { request: () => new Promise(() => undefined) } } }));
  expect(await open().takeOver('cqssc')).toEqual([]);
});

describe('of several windows', () => {
  let close: () => void;
  let closed: Promise<void>;

  beforeEach(() => {
    const request = (name: string, options: object, hold: (lock: unknown) => unknown) => {
      // Read at the request, as `closed` may belong to another window once the lock is granted.
      // StoredCart's hold never ends by itself: this promise frees the lock.
      const ends = closed;
      return locks.request(name, options, (lock) => Promise.race([hold(lock), ends]));
    };
    vi.stubGlobal('navigator', Object.create(navigator, { locks: { value: { request } } }));
  });

  /** Gives what closes it. */
  async function leave(...orders: OrderRequest[]): Promise<() => Promise<void>> {
    closed = new Promise((resolve) => (close = resolve));
    const closes = close;
    // Awaited before `closed` is replaced, since a first write may request more locks for this
    // window.
    await open().write(orders);
    closed = new Promise(() => undefined);
    return async () => {
      closes();
      await new Promise((released) => setTimeout(released));
    };
  }

  it('none shows the cart of another that lives, and one alone takes it over after that', async () => {
    const end = await leave(bet('1'));
    const others = [open(), open()];
    const found = async () => (await Promise.all(others.map((cart) => cart.takeOver('cqssc')))).flat();
    expect(await found()).toEqual([]);
    await end();
    expect(await found()).toEqual([bet('1')]);
  });

  it('what one has left behind gives way to the first bet that is gathered, unless it was for another lottery that is opened', async () => {
    // Both stay open until both have written: a first write takes over and clears what ended
    // windows left, and bet 1 would be gone.
    const ends = [await leave(bet('1')), await leave(bet('2', 'hk6'))];
    for (const end of ends) await end();
    const opened = open();
    await opened.write(await opened.takeOver('cqssc'));
    await opened.write([bet('3')]);
    expect(await opened.takeOver('cqssc')).toEqual([bet('3')]);
    expect(await open().takeOver('hk6')).toEqual([bet('2', 'hk6')]);

    await (
      await leave(bet('4'))
    )();
    // Without a takeOver before it, the first write itself takes bet 4's name and clears it, so
    // emptying the cart can't bring it back.
    const gathered = open();
    await gathered.write([bet('5')]);
    await gathered.write([]);
    expect(await gathered.takeOver('cqssc')).toEqual([]);
  });
});
