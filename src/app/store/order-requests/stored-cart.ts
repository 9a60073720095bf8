import { Injectable, inject } from '@angular/core';
import { md5 } from 'js-md5';
import { CART_KEY } from '../../core/constants';
import { received } from '../../core/door';
import { sameCode } from '../../core/helpers/numbers';
import { TokenProvider } from '../../core/token.provider';
import { memory } from '../../device/memory';
import { within } from '../../device/within';
import type { OrderRequest } from '../../services/order.provider';

/** Browsers know it at once. */
const PATIENCE = 1000;

interface Cart {
  /** A digest: the device names nobody. */
  member: string;
  orders: readonly OrderRequest[];
}

/** The cart as the device keeps it. Each window has its own, and no other shows or places it while that window lives, awake or asleep. */
@Injectable({ providedIn: 'root' })
export class StoredCart {
  private readonly token = inject(TokenProvider);
  /** The names that this window holds: that of its own cart, then those it has taken over. */
  private readonly names = [`${CART_KEY} ${Math.random()}`];
  private isNew = true;

  constructor() {
    void take(this.names[0]);
  }

  /** What the window has kept of a lottery, with what a reload, a crash or the phone has left behind. */
  async takeOver(lotteryID: string): Promise<OrderRequest[]> {
    await memory.refresh();
    this.isNew = false;
    const ordersIn = (name: string) => this.read(name).filter((order) => sameCode(order.lotteryID, lotteryID));
    await this.takeLeft((name) => ordersIn(name).length > 0);
    return this.names.flatMap(ordersIn);
  }

  async write(orders: readonly OrderRequest[]): Promise<void> {
    void memory.set(this.names[0], orders.length ? { member: this.member(), orders } : null);
    // What was left behind gives way to the first bet: beside that it would be back once that is placed.
    if (this.isNew) await this.takeLeft(() => true);
    this.isNew = false;
    for (const name of this.names.splice(1)) void memory.set(name, null);
  }

  private async takeLeft(isWanted: (name: string) => boolean): Promise<void> {
    for (const name of memory.names(CART_KEY)) {
      if (!this.names.includes(name) && isWanted(name) && (await take(name))) this.names.push(name);
    }
  }

  private read(name: string): OrderRequest[] {
    const cart = memory.get<Cart>(name);
    return received(cart?.member === this.member() ? cart.orders : [], [
      { lotteryID: '', originalBetNum: '', betCount: 0, betAmount: 0, multiCount: 0 },
      'lotteryID',
    ]);
  }

  private readonly member = () => md5(this.token.getMember());
}

/**
 * Whether no window holds it. This one does from now on, until it ends. Browsers without locks can't tell; where one says
 * nothing, no cart is better than one that another window places, too.
 */
const take = (name: string) =>
  within(
    PATIENCE,
    new Promise<boolean>((taken) => {
      const hold = (lock: Lock | null) => {
        taken(lock !== null);
        return lock && new Promise(() => undefined);
      };
      navigator.locks?.request(name, { ifAvailable: true }, hold).catch(() => taken(true)) ?? taken(true);
    }),
  ).catch(() => false);
