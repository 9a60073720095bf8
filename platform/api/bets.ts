/*
 * Checks what a client wants to bet and hands it to the orders module, which places and revokes.
 * Each item sent becomes a Draft, with the prize worked out here and the client's amounts compared
 * with it; a mismatch refuses the request. Drafts are complete before the issue is checked, and
 * placing comes last, so one bad item stops the whole batch. A chase follows the same path with
 * several issues, and a repeated bet takes its draft from an earlier order.
 */
import type { World } from '../world.ts';
import { list, number, read, refuse, text, type MemberCall, type Routes } from './call.ts';
import { drumOf } from './draws.ts';
import { openLottery, type Lottery } from './lotteries.ts';
import { MIN_MODE, modeOf, type Member } from './members.ts';
import { amountOf, orders, placeChases, placeOrders, revoke, revokeChase, status, type Draft, type Order } from './orders.ts';
import { isFixedMode, maxBetOf, playOf, prizeOf } from './play-configs.ts';
import { rowsOf } from './wins.ts';
import { unpack } from '../wire.ts';

/** Placing bets and cancelling them. What the client has counted is counted again. */
export const bets: Routes = {
  'POST app/order': ({ world, member, body }) =>
    bet(
      world,
      member,
      list(body).map((item) => officialDraft(member, item)),
      body,
    ),
  'POST app/order/credit': ({ world, member, body }) =>
    bet(
      world,
      member,
      list(body).map((item) => chipDraft(member, item)),
      body,
    ),
  'POST app/order/add': chase,
  'POST app/order/one_more': oneMore,
  'PUT app/order/revoke/:orderID': (call) => revokeOwn(call, (order) => order.status !== status.unplaced),
  'PUT app/order/revoke/add/info/:orderID': (call) => revokeOwn(call, (order) => order.status === status.unplaced),
  'PUT app/order/add/revoke/:addOrderID': ({ world, member, params }) => {
    // Another member's chase gets the same refusal as one that doesn't exist.
    const chase = world.state(orders).chases.get(params.addOrderID);
    revokeChase(world, chase?.member === member ? chase : refuse('订单不存在！'));
  },
};

/** The client holds back what it wants to send until the next issue. */
const CLOSING = 22003;
const MOST_ORDERS = 200;
const units = [1, 0.1, 0.01, 0.001];

function bet(world: World, member: Member, drafts: Draft[], body: unknown) {
  if (drafts.length > MOST_ORDERS) refuse('单次投注订单过多！');
  // There is a first draft, since list refuses an empty body. Its lottery is the one that the
  // others must share.
  const [{ lottery }] = drafts;
  const issueNO = onSale(world, lottery);
  // Drafts were mapped from this same list, so an index means the same bet in both.
  for (const [index, item] of list(body).entries()) {
    if (drafts[index].lottery !== lottery) refuse('一次只能投注一个彩种！');
    checkIssue(read(item, 'issueNO'), issueNO);
  }
  placeOrders(world, member, drafts, issueNO);
  return { redPacketAmount: 0 };
}

function chase({ world, member, body }: MemberCall): void {
  const lottery = openLottery(text(body, 'lotteryID'));
  const drafts = list(read(body, 'orders')).map((item) => officialDraft(member, item));
  if (drafts.some((draft) => draft.lottery !== lottery)) refuse('一次只能投注一个彩种！');
  const sold = onSale(world, lottery);
  const drum = drumOf({ world }, lottery.lotteryID);
  const upcoming = drum.upcoming();
  // An order in a chase may name one of these issues or null. What is really played comes from
  // addInfos, which must name upcoming issues.
  const known = [...drum.past(1), ...upcoming].map((issue) => issue.issueNO);
  for (const item of list(read(body, 'orders'))) {
    const issueNO = read(item, 'issueNO');
    if (issueNO !== null && !known.includes(String(issueNO))) refuse('投注期号错误！');
  }
  // The price of one issue at multiple 1; the drafts' own multiCount is left out. With 5 bets at
  // 0.1 and 2 bets at 1 it is 2.5, so an issue with multiCount 4 must be sent with betAmount 10.
  const single = drafts.reduce((sum, draft) => sum + draft.betCount * draft.unit, 0);
  const issues = list(read(body, 'addInfos')).map((item) => {
    const issueNO = text(item, 'issueNO');
    const multiCount = multiple(item);
    if (!upcoming.some((issue) => issue.issueNO === issueNO)) refuse(`第${issueNO}期已封单，请重新选择期号！`);
    if (!same(number(item, 'betAmount'), single * multiCount)) refuse('追号金额错误！');
    return { issueNO, multiCount };
  });
  if (new Set(issues.map(({ issueNO }) => issueNO)).size < issues.length) refuse('追号期号重复！');
  placeChases(world, member, drafts, { issues, stopsAfterWin: read(body, 'overType') === 1, onSale: sold });
}

/** Names an earlier bet instead of repeating it. */
function oneMore({ world, member, body }: MemberCall): void {
  const earlier = ownOrder(world, member, text(body, 'orderID'));
  const lottery = openLottery(text(body, 'lotteryID'));
  // Past this line the play isn't looked up again: numbers, mode and prize are taken over from the
  // earlier order.
  if (earlier.lottery !== lottery || earlier.pfType) refuse('该订单不支持再来一注！');
  const unit = unitOf(body);
  if (earlier.chips && unit !== 1) refuse('投注单位错误！');
  const issueNO = onSale(world, lottery);
  checkIssue(read(body, 'issueNO'), issueNO);
  placeOrders(world, member, [{ ...draftOf(earlier), multiCount: multiple(body), unit }], issueNO);
}

/**
 * Picks the fields by name, so that an order's own state, such as its status and member, doesn't
 * get into the new draft.
 */
function draftOf({ lottery, gameID, gameName, betNum, subID, chips, betCount, multiCount, unit, mode, prize }: Draft): Draft {
  return { lottery, gameID, gameName, betNum, subID, chips, betCount, multiCount, unit, mode, prize };
}

function officialDraft(member: Member, item: unknown): Draft {
  const lottery = openLottery(text(item, 'lotteryID'));
  const gameID = text(item, 'gameID');
  // A false first half and a play that isn't found both fall through to the same refusal.
  const play = (lottery.gameMode !== 2 && playOf(lottery, gameID, false)) || refuse('该玩法维护中，请选择其他玩法！');
  const betNum = numbers(item, 'originalBetNum');
  const mode = modeWithin(member, lottery, item);
  const prize = prizeOf(play, betNum, mode);
  const draft: Draft = {
    ...{ lottery, gameID, gameName: play.gameName, betNum, mode, prize, chips: false },
    subID: /^[01]*$/.exec(text(item, 'subID'))?.[0] ?? refuse('投注位置错误！'),
    betCount: whole(item, 'betCount'),
    multiCount: multiple(item),
    unit: unitOf(item),
  };
  if (draft.betCount > maxBetOf(gameID)) refuse(`已超过当前玩法最大注数 ${maxBetOf(gameID)}!`);
  // Not every play has a count. Where there is none, the result is undefined and the comparison is
  // skipped.
  const counted = play.count?.(rowsOf(betNum));
  if (counted !== undefined && counted !== draft.betCount) refuse('投注注数错误！');
  if (!same(number(item, 'betAmount'), amountOf(draft))) refuse('投注金额错误！');
  // The bonus is that of a single bet, without multiCount: a prize of 1900 at unit 0.1 must be
  // sent as 190.
  if (!same(number(item, 'bonusAmount'), draft.unit * prize)) refuse('奖金已变更，请重新投注！');
  return draft;
}

/**
 * For chips the stake takes the place of the multiple and the unit is fixed at 1. A stake of 50 at
 * a prize of 1.98 gives multiCount 50 and must come with bonusAmount 99.
 */
function chipDraft(member: Member, item: unknown): Draft {
  const lottery = openLottery(text(item, 'lotteryID'));
  const gameID = text(item, 'gameID');
  const play = (lottery.gameMode !== 1 && playOf(lottery, gameID, true)) || refuse('该玩法维护中，请选择其他玩法！');
  const betNum = numbers(item, 'orgNum');
  const codes = betNum.split(',');
  const known = codes.every((code) => play.choices.some((choice) => choice.code === code));
  // A code sent twice would count as two choices, so the set must be as large as the list.
  if (!known || new Set(codes).size < codes.length) refuse('投注号码错误！');
  const mode = modeWithin(member, lottery, item);
  const prize = prizeOf(play, betNum, mode);
  const stake = whole(item, 'betAmount');
  // Unlike in officialDraft, a play without a count is refused here, as undefined equals no
  // number.
  if (whole(item, 'betCount') !== play.count?.([codes])) refuse('投注注数错误！');
  if (multiple(item) !== stake || unitOf(item) !== 1) refuse('投注金额错误！');
  if (!same(number(item, 'bonusAmount'), stake * prize)) refuse('赔率已变更，请重新投注！');
  return {
    ...{ lottery, gameID, gameName: play.gameName, betNum, subID: '', mode, prize, chips: true },
    ...{ betCount: whole(item, 'betCount'), multiCount: stake, unit: 1 },
  };
}

/** The issue that can be bet on; just before it is drawn nothing is taken any more. */
function onSale(world: World, { lotteryID }: Lottery): string {
  const { issueNO, left } = drumOf({ world }, lotteryID).onSale();
  return left < 0 ? refuse('当前期号已封单！', CLOSING) : issueNO;
}

function checkIssue(sent: unknown, onSale: string): void {
  // The comparison is strict: an issue sent as a number is refused with the message for a missing
  // one.
  if (sent !== onSale) refuse(typeof sent === 'string' ? `第${sent}期已封单，当前期号为${onSale}！` : '投注期号不能为空！');
}

/** The plain numbers, which the packed ones must repeat. */
function numbers(item: unknown, field: string): string {
  const plain = text(item, field);
  return plain && unpack(text(item, 'betNum')) === plain ? plain : refuse('投注号码错误！');
}

function modeWithin(member: Member, { lotteryID }: Lottery, item: unknown): number {
  const mode = number(item, 'mode');
  // With a fixed mode both limits are the member's own mode, so no other value passes; otherwise
  // anything from MIN_MODE up to it does.
  const lowest = isFixedMode(lotteryID) ? modeOf(member) : MIN_MODE;
  return mode >= lowest && mode <= modeOf(member) ? mode : refuse('奖金模式错误！');
}

function unitOf(item: unknown): number {
  // The unit may come as a text: '0.1' finds 0.1. What is returned is the value from the list.
  return units.find((unit) => unit === Number(read(item, 'unit'))) ?? refuse('投注单位错误！');
}

function multiple(item: unknown): number {
  const value = read(item, 'multiCount');
  // isInteger is false for texts, so '2' is refused while 2 passes.
  return Number.isInteger(value) && Number(value) > 0 ? Number(value) : refuse('投注倍数错误！');
}

function whole(item: unknown, field: string): number {
  const value = number(item, field);
  return Number.isInteger(value) && value > 0 ? value : refuse('投注金额错误！');
}

/** Equal but for what doubles add. */
function same(sent: number, own: number): boolean {
  // The tolerance grows with the amount but doesn't shrink below 1e-5: for 2000 it is 0.02, for
  // 0.3 it is 0.00001, which lets 0.30000000000000004 pass.
  return Math.abs(sent - own) <= 1e-5 * Math.max(1, Math.abs(own));
}

/** Issues of a chase that wait for their turn are kept apart from orders. */
function revokeOwn({ world, member, params }: MemberCall, isThere: (order: Order) => boolean): void {
  const order = ownOrder(world, member, params.orderID);
  // An order sent to the wrong one of the two revoke routes is answered as if it didn't exist.
  revoke(world, isThere(order) ? order : refuse('订单不存在！'));
}

function ownOrder(world: World, member: Member, orderID: string) {
  const order = world.state(orders).orders.get(orderID);
  // Compares the member object itself, so orders must hold the same object that the session does.
  return order?.member === member ? order : refuse('订单不存在！');
}
