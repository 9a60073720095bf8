import { Injectable, inject } from '@angular/core';
import { CART_KEY } from '../../core/constants';
import { received } from '../../core/door';
import { sameCode } from '../../core/helpers/numbers';
import { storeJson, storedJson } from '../../core/stored-json';
import { TokenProvider } from '../../core/token.provider';
import { localTexts } from '../../device/local-texts';
import type { OrderRequest } from '../../services/order.provider';
import { BETS, Unanswered } from '../unanswered';
import { without } from './reducer';

/** Whose cart the device keeps, and whose odds. */
export const MEMBER_KEY = 'betting-member';

/**
 * The carts as the device keeps them for the member who logged in last. A window of another one leaves them alone. Each
 * lottery has its own: other windows may be gathering bets, too.
 */
@Injectable({ providedIn: 'root' })
export class StoredCart {
  private readonly token = inject(TokenProvider);
  private readonly unanswered = inject(Unanswered);
  /** The lottery whose cart was written last: an empty one doesn't tell. */
  private lotteryID?: string;

  /** What another window is just placing may be placed, or not: the answer tells. */
  async whenPlaced(lotteryID: string): Promise<OrderRequest[]> {
    await this.unanswered.elsewhere(BETS);
    return this.read().filter((order) => sameCode(order.lotteryID, lotteryID));
  }

  read(): OrderRequest[] {
    if (!this.isOurs()) return [];
    return received<OrderRequest[]>(storedJson(CART_KEY), [
      { lotteryID: '', originalBetNum: '', betCount: 0, betAmount: 0, multiCount: 0 },
      'lotteryID',
    ]);
  }

  write(orders: readonly OrderRequest[]): void {
    this.lotteryID = orders[0]?.lotteryID ?? this.lotteryID;
    const others = this.read().filter((order) => !sameCode(order.lotteryID, this.lotteryID));
    this.keep([...others, ...orders]);
  }

  /** Another window may have gathered more since. */
  remove(placed: readonly OrderRequest[]): void {
    this.keep(without(this.read(), placed));
  }

  private keep(orders: readonly OrderRequest[]): void {
    if (this.isOurs()) storeJson(CART_KEY, orders);
  }

  private isOurs(): boolean {
    return [null, this.token.getUsername()].includes(localTexts.get(MEMBER_KEY));
  }
}
