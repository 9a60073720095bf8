import { CART_KEY } from '../../core/constants';
import { received } from '../../core/door';
import { storeJson, storedJson } from '../../core/stored-json';
import type { OrderRequest } from '../../services/order.provider';

/** The cart as the device keeps it. */
export const storedCart = {
  read: () =>
    received<OrderRequest[]>(storedJson(CART_KEY), [
      { lotteryID: '', originalBetNum: '', betCount: 0, betAmount: 0, multiCount: 0 },
      'lotteryID',
    ]),
  write: (orders: readonly OrderRequest[]) => storeJson(CART_KEY, orders),
};
