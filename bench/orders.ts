/*
 * Lets benchNextPage serve made-up bets in pages of 20, and compares the step from 1,000 to 1,020
 * rows with that from 20 to 40.
 */
import type { BenchRow } from './measure.ts';
import { benchNextPage } from './paging.ts';

export const benchOrders = (): Promise<BenchRow[]> =>
  benchNextPage({
    name: 'the next 20 bets below 1,000',
    path: 'app/order/list',
    // The index varies bonus and status: 7 gives bonus 1 and status 4.
    row: (index) => ({
      orderID: `D${index}`,
      lotteryID: 'cqssc',
      lotteryName: '重庆时时彩',
      gameName: '定位胆',
      issueNO: `20261223-${index}`,
      betAmount: 2.5,
      actualBonusAmount: index % 3,
      orderStatus: (index % 4) + 1,
      pfType: null,
    }),
    size: 20,
    upTo: 1000,
    limit: 1.5,
    address: 'order-hist',
    page: 'page-order-hist',
    rows: 'order-hist-item',
  });
