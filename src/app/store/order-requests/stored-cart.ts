import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { CART_KEY } from '../../core/constants';
import { received } from '../../core/door';
import { sameCode } from '../../core/helpers/numbers';
import { TokenProvider } from '../../core/token.provider';
import { attempt, memory } from '../../device/memory';
import type { OrderRequest } from '../../services/order.provider';
import { PlaysMemory } from '../betting/plays-memory';
import { BETS, Unanswered } from '../unanswered';
import { OrderRequestActions } from './actions';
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
  private readonly store = inject(Store);
  private readonly token = inject(TokenProvider);
  private readonly unanswered = inject(Unanswered);
  /** Where a browser keeps nothing, no window hears of another. */
  private readonly windows = attempt(() => new BroadcastChannel('placing'));
  private own: OrderRequest[] = [];

  constructor() {
    void this.begin();
    // On a slow line the cart stands on the screen long before there are effects.
    this.windows?.addEventListener('message', ({ data: { member, orders } }: MessageEvent<{ member: string; orders: OrderRequest[] }>) => {
      if (member !== this.token.getMember()) return;
      // That window takes them out of the device's cart, once it knows.
      this.own = without(this.own, orders);
      this.store.dispatch(OrderRequestActions.PlacedElsewhere(orders));
    });
  }

  /** What another window is just placing may be placed, or not: the answer tells. A page that was left meanwhile gets nothing. */
  async takeOver(lotteryID: string, page?: { destroyed: boolean }): Promise<OrderRequest[]> {
    // Whoever leaves before they are shown hasn't given them up for what is gathered next.
    this.own = [];
    await this.unanswered.elsewhere(BETS);
    await memory.refresh();
    if (page?.destroyed) return [];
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

  /** They leave, together or in a chase: no other window may place them. */
  sent(orders: readonly OrderRequest[]): void {
    this.windows?.postMessage({ member: this.token.getMember(), orders });
  }

  placed(orders: readonly OrderRequest[]): void {
    this.own = without(this.own, orders);
    this.keep(without(this.read(), orders));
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
