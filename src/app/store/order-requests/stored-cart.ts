import { Injectable, inject } from '@angular/core';
import { CART_KEY } from '../../core/constants';
import { received } from '../../core/door';
import { sameCode } from '../../core/helpers/numbers';
import { storeJson, storedJson } from '../../core/stored-json';
import { TokenProvider } from '../../core/token.provider';
import { AppStorage } from '../../device/app-storage';
import { localTexts } from '../../device/local-texts';
import type { OrderRequest } from '../../services/order.provider';
import { BETS, MEMBER_KEY, Unanswered } from '../unanswered';
import { without } from './reducer';

/**
 * The cart as the device keeps it for the member who logged in last. A window of another one leaves it alone, and each only
 * changes what it has gathered or taken over: the others may hold bets of their own.
 */
@Injectable({ providedIn: 'root' })
export class StoredCart {
  private readonly storage = inject(AppStorage);
  private readonly token = inject(TokenProvider);
  private readonly unanswered = inject(Unanswered);
  private own: OrderRequest[] = [];

  constructor() {
    void this.refresh();
  }

  /** What another window is just placing may be placed, or not: the answer tells. */
  async takeOver(lotteryID: string): Promise<OrderRequest[]> {
    await this.unanswered.elsewhere(BETS);
    await this.refresh();
    this.own = this.read().filter((order) => sameCode(order.lotteryID, lotteryID));
    return this.own;
  }

  read(): OrderRequest[] {
    if (!this.isOurs()) return [];
    return received<OrderRequest[]>(storedJson(CART_KEY), [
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
    if (!this.isOurs()) return;
    storeJson(CART_KEY, orders);
    void this.storage.set(this.copy(), orders);
  }

  /** Browsers write local storage late, and tell other windows of it late: bets that are placed would be in there again. */
  private async refresh(): Promise<void> {
    const [own, copy] = [this.own, this.copy()];
    const orders = await this.storage.get(copy).catch(() => null);
    // Whatever was gathered or placed meanwhile is newer, and somebody else may have logged in.
    if (orders && own === this.own && copy === this.copy() && this.isOurs()) storeJson(CART_KEY, orders);
  }

  private readonly copy = () => `${CART_KEY} ${this.token.getMember()}`;

  private isOurs(): boolean {
    return [null, this.token.getUsername()].includes(localTexts.get(MEMBER_KEY));
  }
}
