import type { World } from '../world.ts';
import { refuse } from './call.ts';
import type { Member } from './members.ts';

/** What money moves for on the main balance, and in a casino platform's wallet. */
export const cashTypes = {
  返奖: 11,
  撤单: 12,
  后台撤单: 13,
  私返: 14,
  彩票返水: 15,
  返点: 16,
  代购: 17,
  充值: 21,
  下级充值: 22,
  充值手续费: 23,
  提款: 24,
  上级取款: 25,
  提款失败: 26,
  提款手续费: 27,
  平台转帐: 28,
  佣金: 31,
  活动优惠: 32,
  分红: 33,
  契约日工资: 34,
  契约分红: 35,
  契约日分红: 36,
  修正活动: 41,
  修正充值: 42,
  修正提款: 43,
  系统修正: 44,
  修正手续费: 45,
  修正分红: 46,
  修正资金: 47,
  充值工资: 62,
};
export const casinoCashTypes = {
  转入: 11,
  转出: 12,
  消费: 21,
  亏损: 22,
  中奖: 23,
  返点: 24,
  盈亏: 25,
  抽水: 26,
  活动: 31,
  工资: 32,
  分红: 33,
  日分红: 34,
};

interface Movement {
  /** Above 0 for money that comes, below 0 for money that goes. */
  amount: number;
  /** What it was for: the id of a bet, a deposit, a contract. */
  reference: string;
}
interface MainMovement extends Movement {
  type: keyof typeof cashTypes;
  wallet?: undefined;
}
interface CasinoMovement extends Movement {
  type: keyof typeof casinoCashTypes;
  /** The platform's code. */
  wallet: string;
  /** The kind of game that was played. */
  gameType?: string;
}
export type Money = MainMovement | CasinoMovement;

export type Entry = Money & {
  cashID: string;
  member: Member;
  /** Milliseconds since 1970. */
  time: number;
  before: number;
  after: number;
};

/**
 * The one way to change a balance, and a line in the book of money:
 *
 *   move(world, member, { type: '充值', amount: 500, reference: depositID });
 *   move(world, member, { wallet: 'AG', type: '转入', amount: 100, reference: transferID });
 *
 * An overdraft is refused, and nothing has changed then. So with two sides, take first and give afterwards. To put
 * something into the past, see `recall`; for what was booked, `entriesOf`.
 */
export function move(world: World, member: Member, money: Money): Entry {
  const before = balanceOf(member, money.wallet);
  const after = rounded(before + money.amount);
  if (!(after >= 0)) refuse('余额不足！');
  const entry = { ...money, member, time: Date.now(), before, after, cashID: newID(world) };
  setBalance(member, money.wallet, after);
  const known = world.state(book);
  known.entries.push(entry);
  known.begun = Math.min(known.begun, entry.time);
  return entry;
}

/**
 * Tells the book what happened before the platform started. Today's balances are what came of it all: they stay as
 * they are, and so do those that a movement has left since. The state whose seed recalls something is `withPast`.
 */
export function recall(world: World, member: Member, time: number, money: Money): void {
  const { entries, begun } = world.state(book);
  entries.push({ ...money, member, time: Math.min(time, begun - 1), before: 0, after: 0, cashID: newID(world) });
  world.state(book).settled = false;
}

const pasts: ((world: World) => unknown)[] = [];

/** The book asks for this state before it shows anything: its seed recalls what happened. */
export function withPast(seed: (world: World) => unknown): void {
  pasts.push(seed);
}

/** Everything that was booked from one moment to before another, oldest first. */
export function entriesOf(world: World, from = 0, to = Infinity): Entry[] {
  for (const past of pasts) world.state(past);
  const { entries } = settle(world.state(book));
  return entries.filter(({ time }) => time >= from && time < to);
}

/** An account on a casino platform. */
export function openWallet(member: Member, wallet: string): void {
  setBalance(member, wallet, 0);
}

/** What is free to be paid out. */
export function withdrawable({ balanceAmount, toBeBet }: Member): number {
  return Math.max(rounded(balanceAmount - toBeBet), 0);
}

/** Balances have three decimals. */
export function rounded(amount: number): number {
  return Math.round(amount * 1000) / 1000;
}

interface Book {
  entries: Entry[];
  /** In order of time, with the balances before and after each. */
  settled: boolean;
  /** When money first moved: all that is recalled happened before. */
  begun: number;
  lastID: number;
}
const book = (): Book => ({ entries: [], settled: true, begun: Infinity, lastID: 730000000 });

function newID(world: World): string {
  return String(++world.state(book).lastID);
}

/** From the newest entry back: the balance of today is the only one that is known. */
function settle(book: Book): Book {
  if (book.settled) return book;
  book.entries.sort((a, b) => a.time - b.time);
  const balances = new Map<string, number>();
  for (const entry of book.entries.toReversed()) {
    const purse = `${entry.member.userName} ${entry.wallet ?? ''}`;
    entry.after = balances.get(purse) ?? balanceOf(entry.member, entry.wallet);
    entry.before = rounded(entry.after - entry.amount);
    balances.set(purse, entry.before);
  }
  book.settled = true;
  return book;
}

function balanceOf({ balanceAmount, wallets }: Member, wallet: string | undefined): number {
  if (wallet === undefined) return balanceAmount;
  return wallets[wallet] ?? refuse('您尚未开通该平台！');
}

function setBalance(member: Member, wallet: string | undefined, amount: number): void {
  const purse = member as { balanceAmount: number; wallets: Record<string, number> };
  if (wallet === undefined) purse.balanceAmount = amount;
  else purse.wallets = { ...purse.wallets, [wallet]: amount };
}
