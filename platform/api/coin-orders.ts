/*
 * Lists the bets that a member made by transferring coins, filtered by time and status and cut
 * into pages. The orders are made up from seeded random numbers when the state is first needed,
 * for two members; others get an empty list.
 */
import { createHash } from 'node:crypto';
import dayjs from 'dayjs';
import { Page, read, refuse, type MemberCall, type Routes } from './call.ts';
import { coinBets } from './coin-games.ts';
import { TIME, type Member } from './members.ts';
import { seeded } from './numbers.ts';
import { choiceOf } from './queries.ts';

/** Bets that members placed by transferring coins. They never touch the balance. */
export const coinOrders: Routes = { 'POST app/coin/order/list': coinOrderList };

/**
 * These numbers are what the client filters by and gets back. Undrawn and revoked orders show
 * neither bonus nor profit.
 */
const UNDRAWN = 1;
const LOST = 2;
const WON = 3;
const REVOKED = 4;

function coinOrderList({ world, member, body, origin }: MemberCall): Page {
  const [from, to] = ['createTimeFrom', 'createTimeTo'].map((field) => {
    const time = read(body, field);
    // Formatting the parsed time again must give the same text, which refuses a 30 February. It
    // also lets the filter below compare times as text, both ends included.
    return typeof time === 'string' && dayjs(time).format(TIME) === time ? time : refuse('日期格式错误！');
  });
  const wanted = choiceOf(body, 'orderStatus', [UNDRAWN, LOST, WON, REVOKED]);
  const orders = world.state(seedOrders).get(member) ?? [];
  const found = orders.filter(
    (order) => order.createTime >= from && order.createTime <= to && (wanted === null || order.orderStatus === wanted),
  );
  // The checked flag stays inside; the client sees a link in its place.
  return new Page(found, body, ({ checked, ...order }) => ({
    ...order,
    ...(checked && { checkTxURL: `${origin}/outside/transaction?hash=${order.txHash}` }),
  }));
}

/** Newest first. Most days have some, today has several pages. */
function ordersOf({ userName }: Member) {
  const random = seeded(`${userName} coins`);
  const start = dayjs().startOf('day');
  // Spread between midnight and now, latest first: the first lies at 45/46 of the time gone by, so
  // none is in the future.
  const today = Array.from({ length: 45 }, (_, index) => (dayjs().diff(start) * (45 - index)) / 46);
  // Steps of seven hours back from midnight, reaching almost nine days.
  const before = Array.from({ length: 30 }, (_, index) => -(index + 1) * 7 * 3600_000);
  return [...today, ...before].map((offset, index) => {
    // The two newest are still open. Indexes 5, 22, 39 and so on are revoked and draw no random
    // number here.
    const orderStatus = index < 2 ? UNDRAWN : index % 17 === 5 ? REVOKED : random() < 0.45 ? WON : LOST;
    const betAmount = 10 + Math.floor(random() * 4900) / 10;
    const { gameName, odds } = coinBets[index % coinBets.length];
    const bonusAmount = orderStatus === WON ? Math.round(betAmount * odds * 100) / 100 : 0;
    return {
      gameName,
      txHash: createHash('sha256').update(`${userName} ${index}`).digest('hex'),
      betAmount,
      bonusAmount,
      plAmount: orderStatus === WON || orderStatus === LOST ? Math.round((bonusAmount - betAmount) * 100) / 100 : 0,
      orderStatus,
      createTime: start.add(offset, 'ms').format(TIME),
      /** The transfer can be looked at. */
      checked: index % 4 !== 3,
    };
  });
}

const seedOrders = (world: MemberCall['world']) =>
  new Map(['demo', 'Apple88'].map((name) => world.members.get(name)!).map((member) => [member, ordersOf(member)]));
