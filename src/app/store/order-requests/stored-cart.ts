import { Injectable, inject } from '@angular/core';
import { CART_KEY } from '../../core/constants';
import { received } from '../../core/door';
import { sameCode } from '../../core/helpers/numbers';
import { memory } from '../../device/memory';
import type { OrderRequest } from '../../services/order.provider';
import { PlaysMemory } from '../betting/plays-memory';
import { BETS, Unanswered } from '../unanswered';
import { without } from './reducer';

/** Every window holds this lock while it is open. */
const LOCK = 'cart';

/**
 * The cart as the device keeps it for the member who logged in last. A window of another one leaves it alone, and each only
 * changes what it has gathered or taken over: the others may hold bets of their own.
 */
@Injectable({ providedIn: 'root' })
export class StoredCart {
  private readonly plays = inject(PlaysMemory);
  private readonly unanswered = inject(Unanswered);
  private own: OrderRequest[] = [];

  constructor() {
    void this.begin();
  }

  /** What another window is just placing may be placed, or not: the answer tells. */
  async takeOver(lotteryID: string): Promise<OrderRequest[]> {
    await this.unanswered.elsewhere(BETS);
    await memory.refresh();
    this.own = this.read().filter((order) => sameCode(order.lotteryID, lotteryID));
    return this.own;
  }

  read(): OrderRequest[] {
    if (!this.plays.isOurs()) return [];
    return received<OrderRequest[]>(memory.get(CART_KEY), [
      { lotteryID: '', originalBetNum: '', betCount: 0, betAmount: 0, multiCount: 0 },
      'lotteryID',
    ]);
  }

  write(orders: readonly OrderRequest[]): void {
    this.keep([...without(this.read(), this.own), ...orders]);
    this.own = [...orders];
  }

  /** Where another window places them, that one takes them out of the device's cart, once it knows. */
  placed(orders: readonly OrderRequest[], elsewhere: boolean): void {
    this.own = without(this.own, orders);
    if (!elsewhere) this.keep(without(this.read(), orders));
  }

  private keep(orders: readonly OrderRequest[]): void {
    if (this.plays.isOurs()) void memory.set(CART_KEY, orders);
  }

  /** What no window shows any more gives way to what is gathered next: beside that it would be back once that is placed. */
  private async begin(): Promise<void> {
    const { locks } = navigator;
    const alone = (await locks?.request(LOCK, { ifAvailable: true }, Boolean).catch(() => false)) ?? true;
    locks?.request(LOCK, { mode: 'shared' }, () => new Promise(() => undefined)).catch(() => undefined);
    if (alone && !this.own.length) this.own = this.read();
  }
}
