/*
 * Answers the lists and single views of bets and chases. Each request reads the stores through
 * `ordersOf`, which sees to it that the invented past is there first. Lists are narrowed by
 * member, day, lottery and status, then sorted and handed to a page; single views check the team
 * instead. Records are built anew for the answer, so the stored orders stay as they are.
 */
import dayjs from 'dayjs';
import type { World } from '../world.ts';
import { Page, read, refuse, type MemberCall, type Routes } from './call.ts';
import { lotteryGroups } from './lotteries.ts';
import { modeOf, TIME, type Member } from './members.ts';
import { orderHistory } from './order-history.ts';
import { amountOf, orders, status, total, type Chase, type Order } from './orders.ts';
import { choiceOf, daysOf, isWithin } from './queries.ts';
import { isInTeam, membersMeant } from './tree.ts';

/** Bets and chases, the member's own and those of the team. */
export const orderLists: Routes = {
  'POST app/order/list': (call) => {
    // Null means every status.
    const wanted = choiceOf(call.body, 'orderStatus', [1, 2, 3, 4]);
    const placed = select(call, [...ordersOf(call.world).orders.values()]);
    const found = placed.filter((order) => wanted === null || order.status === wanted);
    return new Page(newestFirst(found), call.body, orderRecord);
  },
  'POST app/order/add/list': (call) => {
    const wanted = choiceOf(call.body, 'orderStatus', [1, 2, 3, 4]);
    // A chase has no lottery of its own, but `select` filters by one, so a copy borrows that of
    // the first order. Each stored chase therefore needs at least one order.
    const chases = [...ordersOf(call.world).chases.values()].map((chase) => ({ ...chase, lottery: chase.orders[0].lottery }));
    const found = select(call, chases).filter((chase) => wanted === null || chaseStatus(chase) === wanted);
    return new Page(newestFirst(found), call.body, chaseRecord);
  },
  'GET app/order/:orderID': ({ world, member, params }) => orderRecord(inTeam(world, member, ordersOf(world).orders.get(params.orderID))),
  'GET app/order/add/:addOrderID': ({ world, member, params }) => {
    const chase = inTeam(world, member, ordersOf(world).chases.get(params.addOrderID));
    // Includes issues that are not placed yet, with status 0 and the time of the chase.
    return { ...chaseRecord(chase), orders: chase.orders.map(orderRecord) };
  },
};

function ordersOf(world: World) {
  // Must come before the orders are read; only its effect is wanted, not its value.
  world.state(orderHistory);
  return world.state(orders);
}

/** By member, day and lottery. */
function select<Row extends Pick<Order, 'member' | 'time' | 'lottery'>>({ world, member, body }: MemberCall, rows: Row[]): Row[] {
  const members = new Set(membersMeant(world, member, read(body, 'relationType') ?? 1, read(body, 'userName')));
  const days = daysOf(body);
  // "-1" stands for all lotteries and is also what a missing value becomes.
  const lotteryID = String(read(body, 'lotteryID') ?? '-1');
  const known = lotteryGroups.some(({ lotteries }) => lotteries.some((lottery) => lottery.lotteryID === lotteryID));
  if (lotteryID !== '-1' && !known) refuse('参数错误！');
  return rows.filter(
    (row) => members.has(row.member) && isWithin(days, row) && (lotteryID === '-1' || row.lottery.lotteryID === lotteryID),
  );
}

function newestFirst<Row extends { time: number }>(rows: Row[]): Row[] {
  // Sorts in place, which is harmless to the stores as the rows come from a filter. It is needed
  // because the past is stored member by member, not by time.
  return rows.sort((a, b) => b.time - a.time);
}

function inTeam<Row extends { member: Member }>(world: World, member: Member, row: Row | undefined): Row {
  // An unknown ID and one from outside the team get the same refusal.
  return row && isInTeam(world, member, row.member) ? row : refuse('订单不存在！');
}

/**
 * The rebate is a percentage, by the same formula as in `outcome`: a mode 50 below the member's
 * own gives 2.5.
 */
function orderRecord(order: Order) {
  const { orderID, member, lottery, gameName, issueNO, betNum, subID, multiCount, mode, unit, won, openCode, pfType } = order;
  const { lotteryID, lotteryName, imgURL } = lottery;
  return {
    ...{ orderID, userName: member.userName, lotteryID, lotteryName, imgURL, gameName, issueNO, betNum, subID, multiCount, mode, unit },
    ...{ openCode, pfType, orderStatus: order.status, betAmount: amountOf(order), bonusAmount: won, actualBonusAmount: won },
    rebate: (modeOf(member) - mode) / 20,
    createTime: dayjs(order.time || order.chase?.time).format(TIME),
  };
}

/**
 * Tells 1 for not begun, 2 for running, 3 for over and 4 for revoked. The flag is asked first,
 * since revoked orders alone would count as over. That is also how a chase ends that stopped after
 * a win: its remaining orders are revoked, but not the chase.
 */
function chaseStatus({ revoked, orders }: Chase): number {
  if (revoked) return 4;
  if (orders.every((order) => order.status === status.unplaced)) return 1;
  // Relies on unplaced and undrawn having the lowest numbers.
  return orders.some((order) => order.status <= status.undrawn) ? 2 : 3;
}

function chaseRecord(chase: Chase) {
  // The first order can speak for all, as the orders of a chase differ in issue and multiple but
  // share lottery, game and numbers. Revoked issues count as over and stay in the total bet.
  const [{ lottery, gameName, betNum, issueNO }] = chase.orders;
  const { lotteryID, lotteryName, imgURL } = lottery;
  return {
    ...{ addOrderID: chase.addOrderID, userName: chase.member.userName, lotteryID, lotteryName, imgURL, gameName, betNum },
    beginIssueNO: issueNO,
    overIssueCount: chase.orders.filter((order) => order.status > status.undrawn).length,
    totalIssueCount: chase.orders.length,
    totalBetAmount: total(chase.orders),
    totalBonusAmount: chase.orders.reduce((sum, { won }) => sum + won, 0),
    orderStatus: chaseStatus(chase),
    createTime: dayjs(chase.time).format(TIME),
  };
}
