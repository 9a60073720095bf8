import { CART_KEY } from '../../core/constants';
import { received } from '../../core/door';
import { storedJson } from '../../core/stored-json';
import type { OrderRequest } from '../../services/order.provider';

/** The cart as the device keeps it. */
export const storedCart = {
  read: () =>
    received<OrderRequest[]>(storedJson(CART_KEY), [
      { lotteryID: '', originalBetNum: '', betCount: 0, betAmount: 0, multiCount: 0 },
      'lotteryID',
    ]),

  write(orders: readonly OrderRequest[]): void {
    // One that is too big to be kept must not leave the last one standing.
    localStorage.removeItem(CART_KEY);
    if (orders.length === 0) return;
    try {
      localStorage.setItem(CART_KEY, JSON.stringify(orders));
    } catch (error) {
      console.warn('The cart is too big to be remembered:', error);
    }
  },
};
