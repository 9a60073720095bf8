/*
 * Holds one entry for each kind of AG bet, telling the history page how to draw a row and where a
 * tap on it leads. The page finds an entry by a key of platform and kind, joined by a hyphen.
 * Figures are read from the row by field name or function, and the helpers for amounts and items
 * turn them into text.
 */
import type { PageName } from '../../core/nav/page-table';
import type {
  AgHunterOrderDetail,
  AgRoundOrderDetail,
  AgSlotOrderDetail,
  AgSportOrderDetail,
  AgYoplayOrderDetail,
} from '../../services/casino-orders';
import { Figure, plain } from '../../shared/components/figures';
import { after, amount, item } from './order-texts';

/** What the rows of one kind of bet show, and where they lead. */
export interface OrderRows<R> {
  /**
   * The detail page has to match the kind, as it loads whatever order it is given the number of.
   */
  page: PageName;
  /** The field that names the order. */
  id: keyof R;
  /**
   * Fields may be missing, so a title has to manage without them.
   */
  title: (order: Partial<R>) => string;
  /**
   * The value goes to the status tag as it is, which takes true, 1 or '1' for done.
   */
  status: keyof R;
  /** Fish are hit or missed. */
  hunterSign?: boolean;
  figures: readonly Figure<R>[];
}

/**
 * Slots and yoplay differ only in their page and in the figure for the balance afterwards, so
 * these two are the parameters.
 */
const machine = <R extends AgSlotOrderDetail>(page: PageName, balance: Figure<R>): OrderRows<R> => ({
  page,
  id: 'billNO',
  title: ({ gameName }) => plain(gameName),
  status: 'flag',
  figures: [
    ['投注：', 'validAccount', amount],
    ['盈亏：', 'cusAccount', amount],
    ['变前金额：', 'srcAmount', amount],
    balance,
    ['订单号：', 'billNO', plain],
    ['', 'billTime', plain],
  ],
});

/**
 * With 100 before and a result of -20 this shows 80; without one of the two the number stays
 * blank.
 */
const slot = machine<AgSlotOrderDetail>('CasinoOrderAgSlotDetailPage', [
  '变后金额：',
  ({ srcAmount, cusAccount }) => after(srcAmount, cusAccount),
  amount,
]);
/**
 * The balance comes from the order: a dstAmount of 99 is shown even where 100 before and a result
 * of 5 would add up to 105.
 */
const yoplay = machine<AgYoplayOrderDetail>('CasinoOrderAgYoplayDetailPage', ['变后金额：', 'dstAmount', amount]);

/**
 * The same layout as a machine's row, but with other field names, so the builder does not fit.
 */
const round: OrderRows<AgRoundOrderDetail> = {
  page: 'CasinoOrderAgRoundDetailPage',
  id: 'billNO',
  title: ({ gameName }) => plain(gameName),
  status: 'flag',
  figures: [
    ['投注：', 'betAmount', amount],
    ['盈亏：', 'netAmount', amount],
    ['变前金额：', 'beforeCredit', amount],
    ['变后金额：', ({ beforeCredit, netAmount }) => after(beforeCredit, netAmount), amount],
    ['订单号：', 'billNO', plain],
    ['', 'betTime', plain],
  ],
};

/**
 * A sport row shows the market and the odds in place of balances. Both take the second item of
 * their text, the title the third.
 */
const sport: OrderRows<AgSportOrderDetail> = {
  page: 'CasinoOrderAgSportDetailPage',
  id: 'billNO',
  title: ({ competition }) => item(2)(competition),
  status: 'flag',
  figures: [
    ['投注：', 'validAccount', amount],
    ['盈亏：', 'cusAccount', amount],
    ['投注项目：', 'market', item(1)],
    ['倍率：', 'odds', item(1)],
    ['订单号：', 'billNO', plain],
    ['', 'billTime', plain],
  ],
};

/**
 * The number is billID here, not billNO, and the status comes from hunted, worded as hit or
 * missed. The title keeps its fixed part when fishType is missing.
 */
const hunter: OrderRows<AgHunterOrderDetail> = {
  page: 'CasinoOrderAgHunterDetailPage',
  id: 'billID',
  title: ({ fishType }) => `捕鱼王- ${plain(fishType)}`,
  status: 'hunted',
  hunterSign: true,
  figures: [
    ['支出：', 'userCashPay', amount],
    ['盈亏：', 'userCashDelta', amount],
    ['变前金额：', 'userCashBefore', amount],
    ['变后金额：', 'userCashCurrent', amount],
    ['订单号：', 'billID', plain],
    ['', 'time', plain],
  ],
};

/** By platform and kind of game. */
export const orderRows: Partial<Record<string, OrderRows<any>>> = {
  'AG-ROUND': round,
  'AG-SLOT': slot,
  'AG-SPORT': sport,
  'AG-YOPLAY': yoplay,
  'AG-HUNTER': hunter,
};
