import { Injectable, inject } from '@angular/core';
import { CART_KEY } from '../../core/constants';
import { received } from '../../core/door';
import { sameCode } from '../../core/helpers/numbers';
import { storeJson, storedJson } from '../../core/stored-json';
import { TokenProvider } from '../../core/token.provider';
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
  private readonly token = inject(TokenProvider);
  private readonly unanswered = inject(Unanswered);
  private own: OrderRequest[] = [];

  /** What another window is just placing may be placed, or not: the answer tells. */
  async takeOver(lotteryID: string): Promise<OrderRequest[]> {
    await this.unanswered.elsewhere(BETS);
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
    if (this.isOurs()) storeJson(CART_KEY, orders);
  }

  private isOurs(): boolean {
    return [null, this.token.getUsername()].includes(localTexts.get(MEMBER_KEY));
  }
}
