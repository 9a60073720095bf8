import dayjs from 'dayjs';
import type { World } from '../world.ts';
import { move, rounded, type Money } from './book.ts';
import { refuse } from './call.ts';
import { drawListeners, type Drawn } from './draws.ts';
import type { Lottery } from './lotteries.ts';
import { modeOf, type Member } from './members.ts';
import { playOf } from './play-configs.ts';
import { announceWin } from './prizes.ts';
import { agentOf } from './tree.ts';
import { rowsOf } from './wins.ts';

/** An issue of a chase has no order until it is on sale. */
export const status = { unplaced: 0, undrawn: 1, lost: 2, won: 3, revoked: 4 } as const;

/** How an issue of a chase waits for its turn. */
export const unplaced = { status: status.unplaced, time: 0 };

/** What a member wants to bet, checked and priced. */
export interface Draft {
  lottery: Lottery;
  gameID: string;
  gameName: string;
  /** The plain numbers. */
  betNum: string;
  /** Chosen positions, a digit for each. */
  subID: string;
  chips: boolean;
  betCount: number;
  multiCount: number;
  unit: number;
  mode: number;
  /** What one winning bet pays at unit 1 and multiple 1. */
  prize: number;
}

export interface Order extends Draft {
  orderID: string;
  member: Member;
  issueNO: string;
  /** When it was placed; 0 for an issue of a chase that isn't. */
  time: number;
  status: (typeof status)[keyof typeof status];
  openCode: string;
  won: number;
  chase?: Chase;
  /** Of another platform, which repeats no bets. */
  pfType: string | null;
  /** Can't be cancelled, though it isn't drawn. */
  locked?: boolean;
}

/** One bet on many issues. */
export interface Chase {
  addOrderID: string;
  member: Member;
  time: number;
  stopsAfterWin: boolean;
  revoked: boolean;
  /** One for each issue. */
  orders: Order[];
}

/** All bets of all members, in the order in which they were placed. */
export const orders = (world: World): { orders: Map<string, Order>; chases: Map<string, Chase>; open: Set<Order> } => {
  world.state(drawListeners).add((drawn) => settleIssue(world, drawn));
  return { orders: new Map(), chases: new Map(), open: new Set() };
};

export function amountOf({ betCount, unit, multiCount }: Pick<Draft, 'betCount' | 'unit' | 'multiCount'>): number {
  return rounded(betCount * unit * multiCount);
}

/** Places and charges all of them, or none. */
export function placeOrders(world: World, member: Member, drafts: Draft[], issueNO: string): Order[] {
  checkBalance(member, drafts.map(amountOf));
  return drafts.map((draft) => {
    const order = createOrder(world, member, draft, { issueNO });
    move(world, member, { type: '代购', amount: -amountOf(order), reference: order.orderID });
    return order;
  });
}

/** Charges the whole run at once; what isn't played comes back. */
export function placeChases(
  world: World,
  member: Member,
  drafts: Draft[],
  { issues, stopsAfterWin, onSale }: { issues: { issueNO: string; multiCount: number }[]; stopsAfterWin: boolean; onSale: string },
): void {
  const runs = drafts.map((draft) => issues.map(({ issueNO, multiCount }) => ({ issueNO, draft: { ...draft, multiCount } })));
  checkBalance(
    member,
    runs.flat().map(({ draft }) => amountOf(draft)),
  );
  for (const run of runs) {
    const chase = createChase(world, member, { stopsAfterWin });
    for (const { draft, issueNO } of run) {
      createOrder(world, member, draft, { issueNO, chase, ...(issueNO !== onSale && unplaced) });
    }
    move(world, member, { type: '代购', amount: -total(chase.orders), reference: chase.addOrderID });
  }
}

export function createChase(world: World, member: Member, more: Partial<Chase>): Chase {
  const chase = {
    addOrderID: newID(world, 'Z', more.time),
    member,
    time: Date.now(),
    stopsAfterWin: false,
    revoked: false,
    orders: [],
    ...more,
  };
  world.state(orders).chases.set(chase.addOrderID, chase);
  return chase;
}

export function createOrder(world: World, member: Member, draft: Draft, more: Partial<Order> & { issueNO: string }): Order {
  const orderID = newID(world, draft.chips ? 'C' : 'D', more.time || more.chase?.time);
  const order: Order = { ...draft, orderID, member, time: Date.now(), status: status.undrawn, openCode: '', won: 0, pfType: null, ...more };
  const store = world.state(orders);
  store.orders.set(orderID, order);
  order.chase?.orders.push(order);
  if (order.status <= status.undrawn) store.open.add(order);
  return order;
}

/** Gives the money back. `type` tells who cancelled. */
export function revoke(world: World, order: Order, type: '撤单' | '后台撤单' = '撤单'): void {
  if (order.status > status.undrawn) refuse('该订单已开奖或已撤单，无法撤单！');
  if (order.locked) refuse('该订单已锁定，无法撤单！');
  order.status = status.revoked;
  world.state(orders).open.delete(order);
  move(world, order.member, { type, amount: amountOf(order), reference: order.orderID });
}

export function revokeChase(world: World, chase: Chase): void {
  const open = chase.orders.filter((order) => order.status <= status.undrawn);
  if (!open.length) refuse('该追号已结束，无法撤单！');
  for (const order of open) revoke(world, order);
  chase.revoked = true;
}

interface Payment {
  member: Member;
  money: Money;
}

/** The movements of money that follow from a draw. */
export function outcome(world: World, order: Order): Payment[] {
  const reference = order.orderID;
  const paid: Payment[] = [{ member: order.member, money: { type: '返奖', amount: order.won, reference } }];
  // The member gets what the chosen mode leaves of the own rebate, everybody above what theirs is higher.
  let given = 0;
  for (let member: Member | undefined = order.member; member; member = agentOf(world, member)) {
    const rebate = member === order.member ? (modeOf(member) - order.mode) / 20 : member.rebate - given;
    const amount = rounded((amountOf(order) * rebate) / 100);
    paid.push({ member, money: { type: '返点', amount, reference } });
    given = Math.max(given, member.rebate);
  }
  return paid.filter(({ money }) => money.amount > 0);
}

/** Decides an order by what was drawn. Only an order that is still open can be decided. */
function decide(world: World, order: Order, openCode: string): boolean {
  if (order.status !== status.undrawn) return false;
  if (playOf(order.lottery, order.gameID, order.chips)!.cancels?.(openCode.split(','))) {
    order.openCode = openCode;
    revoke(world, order, '后台撤单');
    return false;
  }
  Object.assign(order, resultOf(order, openCode));
  world.state(orders).open.delete(order);
  return true;
}

/** What becomes of a bet when these numbers are drawn. */
export function resultOf(bet: Draft & { issueNO: string }, openCode: string): Pick<Order, 'openCode' | 'won' | 'status'> {
  const hits = playOf(bet.lottery, bet.gameID, bet.chips)!.hits(rowsOf(bet.betNum), openCode.split(','), bet.subID);
  return { openCode, won: rounded(hits * bet.prize * bet.unit * bet.multiCount), status: hits ? status.won : status.lost };
}

function settleIssue(world: World, { lotteryID, issueNO, openCode, nextIssueNO }: Drawn): void {
  for (const order of world.state(orders).open) {
    if (order.lottery.lotteryID !== lotteryID) continue;
    if (order.issueNO === issueNO && decide(world, order, openCode)) pay(world, order);
    if (order.issueNO === nextIssueNO && order.status === status.unplaced)
      Object.assign(order, { status: status.undrawn, time: Date.now() });
  }
}

function pay(world: World, order: Order): void {
  for (const { member, money } of outcome(world, order)) move(world, member, money);
  if (!order.won) return;
  announceWin(world, order.member, order.won);
  const { chase } = order;
  if (chase?.stopsAfterWin) for (const left of chase.orders) if (left.status === status.unplaced) revoke(world, left, '后台撤单');
}

export function total(orders: Order[]): number {
  return rounded(orders.reduce((sum, order) => sum + amountOf(order), 0));
}

function checkBalance(member: Member, amounts: number[]): void {
  if (rounded(amounts.reduce((sum, amount) => sum + amount, 0)) > member.balanceAmount) refuse('余额不足，请先充值！');
}

/** Ids of chip orders begin with "C": the client tells them by it. */
function newID(world: World, kind: 'C' | 'D' | 'Z', time = Date.now()): string {
  const { orders: placed, chases } = world.state(orders);
  return `${kind}${dayjs(time).format('YYMMDDHHmmss')}${String(placed.size + chases.size).padStart(6, '0')}`;
}
