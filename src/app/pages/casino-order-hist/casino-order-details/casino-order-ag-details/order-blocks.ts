/*
 * Describes, as plain data, what the detail page of each kind of AG order shows. A figure is a
 * label, then a field name or a function of the order, then a writer that turns the value into
 * text. The order may still be missing when these functions run, so they have to bear undefined
 * fields. Slots and yoplay share one builder, while the other kinds are written out because their
 * fields differ.
 */
import type {
  AgHunterOrderDetail,
  AgRoundOrderDetail,
  AgSlotOrderDetail,
  AgSportOrderDetail,
  AgYoplayOrderDetail,
} from '../../../../services/casino-orders';
import { type Figure, plain } from '../../../../shared/components/figures';
import { after, amount, item, paidAt } from '../../order-texts';
import type { OrderBlocks } from '../casino-order-frame';

/** Its number and times, under the names that most kinds give them. */
const facts: readonly Figure<AgSlotOrderDetail | AgSportOrderDetail>[] = [
  ['订单号', 'billNO', plain],
  ['投注时间', 'billTime', plain],
  ['派彩时间', ({ flag, reckonTime }) => paidAt(flag, reckonTime), plain],
];

/**
 * Builds the blocks of both machine kinds. The caller gives what differs: extra summary figures,
 * placed behind the kind of game, and the figure for the balance after the bet.
 */
const machine = <R extends AgSlotOrderDetail>(summary: readonly Figure<R>[], balance: Figure<R>): OrderBlocks<R> => ({
  title: ({ gameName }) => plain(gameName),
  summary: [['游戏类型：', 'gameType', plain], ...summary],
  status: 'flag',
  amounts: [
    [
      ['普通投注：', 'validAccount', amount],
      ['普通盈亏：', 'cusAccount', amount],
    ],
    [['操作前金额：', 'srcAmount', amount], balance],
  ],
  facts,
});

/**
 * Here the balance afterwards is a field of the order, so it is shown as it came and not worked
 * out.
 */
export const yoplay = machine<AgYoplayOrderDetail>([['游戏局号：', 'gameCode', plain]], ['操作后金额：', 'dstAmount', amount]);
/**
 * A slot's balance is worked out from the one before: 100 with a result of -20 gives 80. If either
 * part is missing, the amount stays blank and does not count as 0.
 */
export const slot = machine<AgSlotOrderDetail>([], ['操作后金额：', ({ srcAmount, cusAccount }) => after(srcAmount, cusAccount), amount]);

/**
 * The time of paying out depends on the flag: 0 shows a dash, 1 shows recalcuTime, and anything
 * else shows nothing. The facts are written out because the times have other field names than in
 * the shared list.
 */
export const round: OrderBlocks<AgRoundOrderDetail> = {
  title: ({ gameName }) => plain(gameName),
  summary: [
    ['游戏类型：', 'gameType', plain],
    ['桌台：', 'tableCode', plain],
    ['玩法：', 'gamePlayName', plain],
  ],
  status: 'flag',
  amounts: [
    [
      ['投注金额：', 'betAmount', amount],
      ['盈亏：', 'netAmount', amount],
    ],
    [
      ['操作前金额：', 'beforeCredit', amount],
      ['操作后金额：', ({ beforeCredit, netAmount }) => after(beforeCredit, netAmount), amount],
    ],
  ],
  facts: [
    ['订单号', 'billNO', plain],
    ['投注时间', 'betTime', plain],
    ['派彩时间', ({ flag, recalcuTime }) => paidAt(flag, recalcuTime), plain],
  ],
};

/**
 * Most texts here hold several items, and item counts from 0: the title takes the third item of
 * competition, while the league takes the second of the same text. There is no balance among the
 * amounts.
 */
export const sport: OrderBlocks<AgSportOrderDetail> = {
  title: ({ competition }) => item(2)(competition),
  summary: [
    ['游戏类型：', 'gameType', plain],
    ['联盟：', 'competition', item(1)],
    ['倍率：', 'odds', item(1)],
  ],
  status: 'flag',
  amounts: [
    [
      ['投注金额：', 'validAccount', amount],
      ['盈亏：', 'cusAccount', amount],
    ],
  ],
  bet: [
    [
      ['投注内容：', 'selection', item(1)],
      ['投注项目：', 'market', item(1)],
    ],
    [['赛事结果：', 'simplifiedResult', item(1)]],
  ],
  facts,
};

/**
 * An order of this kind has no status block, and its number is billID. For bombFish, 0 picks 否 and
 * 1 picks 是; any other value, or none, gives null, which leaves the whole figure out. The hits
 * keep their slash even without an order.
 */
export const hunter: OrderBlocks<AgHunterOrderDetail> = {
  title: () => '捕鱼王',
  summary: [
    ['房间：', 'roomID', plain],
    ['倍率：', 'roomBet', plain],
    ['命中：', ({ hunted, fishCost }) => `${hunted ?? ''}/${fishCost ?? ''}`, plain],
  ],
  amounts: [
    [
      ['支出：', 'userCashPay', amount],
      ['收入：', 'userCashEarn', amount],
      ['盈亏：', 'userCashDelta', amount],
    ],
    [
      ['操作前金额：', 'userCashBefore', amount],
      ['操作后金额：', 'userCashCurrent', amount],
    ],
  ],
  bet: [
    [
      ['鱼信息：', 'fishID', plain],
      ['鱼种类：', 'fishType', plain],
      ['炮弹：', 'cannonCost', plain],
    ],
    [
      ['炸弹鱼：', 'bombFish', (bomb) => ['否', '是'][bomb] ?? null],
      ['鱼生命：', 'fishLife', plain],
      ['炮弹威力：', 'cannonBoost', plain],
    ],
  ],
  facts: [
    ['订单号', 'billID', plain],
    ['派彩时间', 'time', plain],
  ],
};
