import { Injectable, inject } from '@angular/core';
import { CART_KEY } from '../../core/constants';
import { received } from '../../core/door';
import { storeJson, storedJson } from '../../core/stored-json';
import { TokenProvider } from '../../core/token.provider';
import { localTexts } from '../../device/local-texts';
import type { OrderRequest } from '../../services/order.provider';
import { BETS, Unanswered } from '../unanswered';

/** Whose cart the device keeps, and whose odds. */
export const MEMBER_KEY = 'betting-member';

/** The cart as the device keeps it for the member who logged in last. A window of another one leaves it alone. */
@Injectable({ providedIn: 'root' })
export class StoredCart {
  private readonly token = inject(TokenProvider);
  private readonly unanswered = inject(Unanswered);

  /** What another window is just placing may be placed, or not: the answer tells. */
  async whenPlaced(): Promise<OrderRequest[]> {
    await this.unanswered.elsewhere(BETS);
    return this.read();
  }

  read(): OrderRequest[] {
    if (!this.isOurs()) return [];
    return received<OrderRequest[]>(storedJson(CART_KEY), [
      { lotteryID: '', originalBetNum: '', betCount: 0, betAmount: 0, multiCount: 0 },
      'lotteryID',
    ]);
  }

  write(orders: readonly OrderRequest[]): void {
    if (this.isOurs()) storeJson(CART_KEY, orders);
  }

  private isOurs(): boolean {
    return [null, this.token.getUsername()].includes(localTexts.get(MEMBER_KEY));
  }
}
