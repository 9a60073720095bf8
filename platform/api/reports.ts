import dayjs from 'dayjs';
import type { World } from '../world.ts';
import { entriesOf, rounded, type Entry } from './book.ts';
import { read, refuse, type MemberCall, type Routes } from './call.ts';
import type { Member } from './members.ts';
import { orders } from './orders.ts';
import { daysOf, hoursOf, type Span } from './queries.ts';
import { agentOf, isInTeam, juniorsOf } from './tree.ts';

/** Sums of what the book of money holds. */
export const reports: Routes = {
  'POST app/order/report': ownReport,
  'POST app/order/cty': lotteryReport,
  'POST app/team/report': (call) => teamReport(call, lotteryReports, read(call.body, 'juniorName'), daysOf(call.body), true),
  'POST app/agent/team/hour/report': (call) => teamReport(call, lotteryReports, read(call.body, 'juniorName'), hoursOf(call.body), false),
};

/** Which entries each figure sums up. Money that goes counts as what was bet or taken out. */
const figures: Record<string, { types: Entry['type'][]; sign: 1 | -1 }> = {
  betAmount: { types: ['代购'], sign: -1 },
  revokeAmount: { types: ['撤单', '后台撤单'], sign: 1 },
  actualBetAmount: { types: ['代购', '撤单', '后台撤单'], sign: -1 },
  bonusAmount: { types: ['返奖'], sign: 1 },
  rebateAmount: { types: ['返点'], sign: 1 },
  eventAmount: { types: ['活动优惠', '修正活动'], sign: 1 },
  depositAmount: { types: ['充值', '修正充值'], sign: 1 },
  withdrawAmount: { types: ['提款', '提款失败', '修正提款'], sign: -1 },
};

export function sums(entries: Entry[]): Record<string, number> {
  const amounts = Object.fromEntries(
    Object.entries(figures).map(([figure, { types, sign }]) => {
      const counted = entries.filter(({ type }) => types.includes(type));
      return [figure, rounded(sign * counted.reduce((sum, { amount }) => sum + amount, 0)) + 0];
    }),
  );
  return { ...amounts, plAmount: rounded(amounts['bonusAmount'] + amounts['rebateAmount'] - amounts['actualBetAmount']) };
}

/** Movements on the main balance. Casinos have reports of their own. */
export function mainEntries(world: World, { from, to }: Span): Entry[] {
  return entriesOf(world, from, to).filter(({ wallet }) => wallet === undefined);
}

/** What a bet caused. */
function playEntries({ world, member, body }: MemberCall): Entry[] {
  const types = ['betAmount', 'revokeAmount', 'bonusAmount', 'rebateAmount'].flatMap((figure) => figures[figure].types);
  return mainEntries(world, daysOf(body)).filter((entry) => entry.member === member && types.includes(entry.type));
}

/** A row for each day or month on which something happened, the newest first. */
function ownReport(call: MemberCall) {
  const format = { '1d': 'YYYY-MM-DD', '1M': 'YYYY-MM' }[String(read(call.body, 'dateInterval'))] ?? refuse('参数错误！');
  const rows = Map.groupBy(playEntries(call), ({ time }) => dayjs(time).format(format));
  return [...rows].reverse().map(([statsDate, entries]) => ({ statsDate, ...sums(entries) }));
}

function lotteryReport(call: MemberCall) {
  const { orders: placed, chases } = call.world.state(orders);
  const lotteryName = ({ reference }: Entry) => (placed.get(reference) ?? chases.get(reference)?.orders[0])?.lottery.lotteryName;
  const rows = Map.groupBy(playEntries(call), lotteryName);
  return [...rows].map(([lotteryName, entries]) => ({ lotteryName, ...sums(entries) }));
}

/** What a team report sums up. */
export interface ReportKind {
  entries: (world: World, span: Span) => Entry[];
  sums: (entries: Entry[]) => object;
  /** Whoever has one of these has played. */
  bet: Entry['type'];
}
const lotteryReports: ReportKind = { entries: mainEntries, sums, bet: '代购' };

/** The row of the member who is named (nobody: the one who asks), one for each direct junior with everybody below, and the total. */
export function teamReport({ world, member }: MemberCall, kind: ReportKind, named: unknown, span: Span, activity: boolean): object[] {
  if (member.userType === 0) refuse('您没有团队权限！');
  const name = named || member.userName;
  const found = world.members.get(String(name));
  const head = isInTeam(world, member, found) ? found : refuse('该用户不是您的下级！');
  const entries = branches(world, head, kind.entries(world, span));
  const before = activity ? branches(world, head, kind.entries(world, dayBefore(span))) : undefined;
  const row = ({ userName, agentName }: Member, from: Member[]) => ({
    ...{ userName, agentName },
    ...kind.sums(from.flatMap((branch) => entries.get(branch) ?? [])),
    ...(before && { auCount: active(from, entries, kind), prevAuCount: active(from, before, kind) }),
  });
  const juniors = juniorsOf(world, head);
  if (!juniors.length) return [row(head, [head])];
  return [row(head, [head]), ...juniors.map((junior) => row(junior, [junior])), { ...row(head, [head, ...juniors]), userName: '合计' }];
}

/** The team's entries by the direct junior to whose branch they belong, and the member's own. */
export function branches(world: World, head: Member, entries: Entry[]): Map<Member | undefined, Entry[]> {
  const known = new Map<Member, Member | undefined>([[head, head]]);
  const branchOf = (member: Member): Member | undefined => {
    if (!known.has(member)) {
      const agent = agentOf(world, member);
      known.set(member, agent === head ? member : agent && branchOf(agent));
    }
    return known.get(member);
  };
  return Map.groupBy(entries, ({ member }) => branchOf(member));
}

/** How many members bet. */
function active(from: Member[], entries: Map<Member | undefined, Entry[]>, { bet }: ReportKind): number {
  const bets = from.flatMap((branch) => entries.get(branch) ?? []).filter(({ type }) => type === bet);
  return new Set(bets.map(({ member }) => member)).size;
}

function dayBefore({ from }: Span): Span {
  return { from: dayjs(from).subtract(1, 'day').valueOf(), to: from };
}
