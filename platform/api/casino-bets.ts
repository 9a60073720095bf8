/*
 * Rebuilds casino bets from the book and invents a past for the demo team. The book holds only
 * amounts; betsOf joins each stake with its winnings by their shared reference, and recordOf adds
 * the details from a generator seeded with that reference, so a bet looks the same in the list and
 * on its own. casinoHistory writes the invented visits as ordinary entries, which betsOf then
 * reads like those of real play.
 */
import dayjs from 'dayjs';
import type { World } from '../world.ts';
import { entriesOf, recall, rounded, withPast, type Entry } from './book.ts';
import { Page, refuse, text, type MemberCall, type Routes } from './call.ts';
import { TIME, type Member } from './members.ts';
import { seeded } from './numbers.ts';
import { daysOf } from './queries.ts';
import { teamOf } from './tree.ts';

/** Bets on AG, the one platform that tells of each. They are what the book says, with details that follow from their number. */
export const casinoBets: Routes = {
  'POST app/sin/order/list': (call) => {
    const [pfType, gameType] = [text(call.body, 'pfType'), text(call.body, 'gameType')];
    const bets = betsOf(call, daysOf(call.body)).filter((bet) => bet.wallet === pfType && bet.gameType === gameType);
    return new Page(bets, call.body, recordOf);
  },
  'POST app/sin/order/info': (call) => {
    // Searches without a span, so a bet of any age can be opened by its number. A wrong game type
    // gets the same answer as an unknown number.
    const bet = betsOf(call).find(({ reference }) => reference === text(call.body, 'orderID')) ?? refuse('订单不存在！');
    if (bet.gameType !== text(call.body, 'gameType')) refuse('订单不存在！');
    return bet.reference.endsWith('7') ? refuse('平台暂时查不到该订单，请稍后再试！') : recordOf(bet);
  },
};

type Bet = Entry & {
  wallet: string;
  /** What came of it. */
  won: number;
};

/**
 * The first entry of a reference is taken as the stake and the rest as winnings, so whoever writes
 * a bet must book the stake first. A lost bet has no second entry and gets won = 0. Transfers
 * carry no game type and drop out.
 */
function betsOf({ world, member }: MemberCall, { from = 0, to = Infinity } = {}): Bet[] {
  const played = Map.groupBy(
    entriesOf(world).filter((entry) => entry.member === member && entry.wallet !== undefined && entry.gameType),
    ({ reference }) => reference,
  );
  // The span is applied after grouping and to the stake's time, from inclusive and to exclusive. A
  // win booked after midnight thus stays with its bet.
  return [...played.values()]
    .map(([bet, ...back]) => ({ ...bet, won: back.reduce((sum, { amount }) => sum + amount, 0) }) as Bet)
    .filter(({ time }) => time >= from && time < to)
    .reverse();
}

export const gameTypes = [
  { name: '电子游艺', value: 'SLOT' },
  { name: '真人视讯', value: 'ROUND' },
  { name: 'YOPLAY', value: 'YOPLAY' },
  { name: '体育竞技', value: 'SPORT' },
  { name: '捕鱼王', value: 'HUNTER' },
];

const names: Record<string, string[]> = {
  ROUND: ['百家乐', '龙虎', '轮盘', '骰宝'],
  SLOT: ['水果拉霸', '埃及宝藏', '金瓶大冒险'],
  YOPLAY: ['疯狂赛车', '森林舞会'],
  SPORT: ['足球,英超,曼联 vs 利物浦', '足球,欧冠,皇家马德里 vs 拜仁慕尼黑', '篮球,NBA', ''],
};

/** Each kind has words of its own. */
function recordOf({ reference, gameType = '', time, amount, before, won }: Bet): object {
  // Each pick uses up one number of the sequence, so adding, removing or moving a pick changes the
  // details of existing bets.
  const random = seeded(reference);
  const pick = <T>(from: readonly T[]) => from[Math.floor(random() * from.length)];
  const at = (later: number) => dayjs(time + later).format(TIME);
  // Stakes are negative in the book: an amount of -10 with 19.5 won gives stake 10 and net 9.5.
  const [stake, net] = [-amount, rounded(won + amount)];
  // A win counts as settled at once, a bet without one only after five minutes, so a fresh loss
  // still looks open.
  const flag = won || time < Date.now() - 5 * 60_000 ? 1 : 0;
  const name = pick(names[gameType] ?? ['']);
  if (gameType === 'HUNTER') {
    const [fishType, fishLife] = pick([
      ['小丑鱼', 2],
      ['金鲨', 100],
      ['灯笼鱼', 15],
    ] as const);
    return {
      ...{
        billID: reference,
        time: at(0),
        roomID: 12,
        roomBet: 10,
        hunted: won ? 1 : 0,
        fishCost: fishLife,
        fishID: 7,
        fishType,
        fishLife,
      },
      ...{ cannonCost: stake, cannonBoost: 1, bombFish: pick([0, 1]), userCashPay: stake, userCashEarn: won, userCashDelta: net },
      ...{ userCashBefore: before, userCashCurrent: rounded(before + net) },
    };
  }
  const bet = { billNO: reference, flag, gameType: gameTypes.find(({ value }) => value === gameType)?.name ?? gameType };
  if (gameType === 'ROUND') {
    return {
      ...{ ...bet, gameName: name, tableCode: 'NA86', gamePlayName: pick(['庄', '闲', '和']), betAmount: stake, netAmount: net },
      ...{ beforeCredit: before, betTime: at(0), recalcuTime: at(40_000) },
    };
  }
  const paid = { ...bet, validAccount: stake, cusAccount: net, srcAmount: before, billTime: at(0), reckonTime: at(40_000) };
  if (gameType === 'SPORT') {
    const lists = {
      selection: '1, 主队',
      market: '2,全场让球',
      odds: pick(['3,1.95', '0.88']),
      simplifiedResult: flag ? '4,2:1（半场 1:0）' : '',
    };
    return { ...paid, competition: name, ...lists };
  }
  // The balance before belongs to the stake's entry, so adding the net covers stake and win
  // together: 100 before and 9.5 net give 109.5.
  return { ...paid, gameName: name, gameCode: `GC${reference.slice(-6)}`, dstAmount: rounded(before + net) };
}

withPast(casinoHistory);

/** Everybody in the team who has an account on AG has been there today, yesterday and last week. */
export function casinoHistory(world: World): object {
  const demo = world.members.get('demo')!;
  const now = dayjs();
  // Midnight today, yesterday and six days ago. The index in this list is what the loop below
  // calls ago, so 0 means today.
  const days = [now, now.subtract(1, 'day'), now.subtract(6, 'day')].map((day) => day.startOf('day').valueOf());
  for (const member of [demo, ...teamOf(world, demo)]) {
    if (!('AG' in member.wallets) || !member.lastLoginTime) continue;
    for (const [ago, day] of days.entries()) {
      const own: Record<string, number> = ago ? { ROUND: 6, YOPLAY: 4, SPORT: 3 } : { SLOT: 45, ROUND: 8, SPORT: 9, HUNTER: 7 };
      // Today's visit ends now rather than at midnight, so no entry lies in the future.
      recallVisit(world, member, [day, Math.min(day + 24 * 3600_000, now.valueOf())], member === demo ? own : { SLOT: 2, ROUND: 1 });
    }
  }
  return {};
}

/** Money goes in, bets are made, and what is left comes back. */
function recallVisit(world: World, member: Member, [from, to]: [number, number], counts: Record<string, number>): void {
  // The seed is the member and the start of the day, so the amounts, wins and order of games are
  // drawn from the same sequence each time.
  const random = seeded(`${member.userName} ${from}`);
  // A tenth of the balance in whole yuan, at most 1000. A balance below 200 gives less than 20,
  // and then there is no visit.
  const credit = Math.min(Math.floor(member.balanceAmount / 10), 1000);
  if (credit < 20) return;
  const games = Object.entries(counts).flatMap(([gameType, count]) => Array.from({ length: count }, () => gameType));
  // Two times more than there are bets: after sorting, the first is for the transfer in, the last
  // for the transfer out, and bet number index takes index + 1.
  const times = Array.from({ length: games.length + 2 }, () => Math.floor(from + random() * (to - from))).sort((a, b) => a - b);
  // Books both sides under one reference, with opposite signs. The amount is as AG sees it, so the
  // way out is called with a negative one.
  const move = (type: '转入' | '转出', amount: number, time: number) => {
    const reference = `T${member.userID}${time}`;
    recall(world, member, time, { type: '平台转帐', amount: -amount, reference });
    recall(world, member, time, { wallet: 'AG', type, amount, reference });
  };
  move('转入', credit, times[0]);
  let left = credit;
  for (const [index, gameType] of games.sort(() => random() - 0.5).entries()) {
    const time = times[index + 1];
    // Whole yuan, up to a tenth of what is left and never above 50: with 200 left, 1 to 20.
    const stake = Math.ceil(random() * Math.min(left / 10, 50));
    // With 0.5 left the stake would be rounded up to 1, so play ends and the rest is transferred
    // back.
    if (stake > left) break;
    // The index keeps two bets of a visit apart even in the same millisecond; otherwise betsOf
    // would merge them.
    const reference = `${String(time).slice(3)}${String(100 + index)}`;
    // Four bets in ten win, but none once the credit has doubled, which keeps the invented
    // winnings bounded.
    const back = random() < 0.4 && left < 2 * credit ? rounded(stake * 1.95) : 0;
    left = rounded(left - stake + back);
    recall(world, member, time, { wallet: 'AG', type: '消费', amount: -stake, reference, gameType });
    if (back) recall(world, member, time, { wallet: 'AG', type: '中奖', amount: back, reference, gameType });
  }
  move('转出', -left, times[times.length - 1]);
}
