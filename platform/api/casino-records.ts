/*
 * Reports what happened in the casino wallets: single entries, sums for each day, and sums for a
 * team. All of them go through the filter that meant builds from the request, so a platform or
 * game type chosen there narrows lists and reports alike. casinoSums turns any set of entries into
 * one row of figures, and kindOf packs it with the filtered entries for teamReport, which
 * ownReport uses as its source too.
 */
import dayjs from 'dayjs';
import type { World } from '../world.ts';
import { casinoCashTypes, entriesOf, rounded, type Entry } from './book.ts';
import { Page, read, text, type MemberCall, type Routes } from './call.ts';
import { gameTypes } from './casino-bets.ts';
import { casinoPlatforms } from './casino-platforms.ts';
import { TIME } from './members.ts';
import { choiceOf, daysOf, hoursOf, type Span } from './queries.ts';
import { teamReport, type ReportKind } from './reports.ts';
import { membersMeant } from './tree.ts';

/** What the book says of the casino platforms' wallets. */
export const casinoRecords: Routes = {
  'GET app/sin/pf/types': () => Object.entries(casinoPlatforms).map(([value, { name }]) => ({ name, value })),
  // Not everybody's list is complete.
  'GET app/sin/game/types': ({ member }) => gameTypes.filter(({ value }) => member.userName !== 'Apple88' || value !== 'SLOT'),
  'GET app/sin/cash/types': () => Object.entries(casinoCashTypes).map(([name, value]) => ({ name, value })),
  'POST app/sin/cash/list': cashList,
  'POST app/sin/report': ownReport,
  'POST app/sin/team/report': (call) => teamReport(call, kindOf(call), read(call.body, 'juniorName'), daysOf(call.body), true),
  'POST app/sin/team/hour/report': (call) => teamReport(call, kindOf(call), read(call.body, 'userName'), hoursOf(call.body), false),
};

/** An empty text stands for all. */
function meant({ body }: MemberCall): (entry: Entry) => boolean {
  const [pfType, gameType] = [text(body, 'pfType'), text(body, 'gameType')];
  // Entries without a wallet belong to the main balance and never pass. Once a game type is
  // chosen, entries that carry none, such as transfers, drop out, so a report then shows 0 for
  // money moved in and out.
  return ({ wallet, ...entry }) =>
    wallet !== undefined && (!pfType || wallet === pfType) && (!gameType || ('gameType' in entry && entry.gameType === gameType));
}

function cashList(call: MemberCall): Page {
  const { world, member, body } = call;
  const members = new Set(membersMeant(world, member, read(body, 'relationType'), read(body, 'userName')));
  const cashType = choiceOf(body, 'cashType', Object.values(casinoCashTypes));
  const { from, to } = daysOf(body);
  const codeOf = ({ type }: Entry) => casinoCashTypes[type as keyof typeof casinoCashTypes];
  const entries = entriesOf(world, from, to).filter(
    (entry) => members.has(entry.member) && meant(call)(entry) && (cashType === null || codeOf(entry) === cashType),
  );
  // The filter lets through only entries with a wallet, so the assertion below holds. The wallet's
  // code must still be in casinoPlatforms, or reading its name throws.
  return new Page(entries.reverse(), body, (entry) => ({
    cashID: entry.cashID,
    userName: entry.member.userName,
    cashType: codeOf(entry),
    cashTypeName: entry.type,
    cashAmount: entry.amount,
    beforeCashAmount: entry.before,
    afterCashAmount: entry.after,
    pfType: entry.wallet,
    pfTypeName: casinoPlatforms[entry.wallet!].name,
    gameTypeName: gameTypes.find(({ value }) => 'gameType' in entry && value === entry.gameType)?.name ?? '',
    createTime: dayjs(entry.time).format(TIME),
  }));
}

/**
 * The sign turns amounts that are negative in the book into positive figures: a bet booked as -10
 * adds 10 to betAmount.
 */
const figures: Record<string, [type: Entry['type'], sign: 1 | -1]> = {
  inAmount: ['转入', 1],
  outAmount: ['转出', -1],
  betAmount: ['消费', -1],
  bonusAmount: ['中奖', 1],
  rebateAmount: ['返点', 1],
  eventAmount: ['活动', 1],
};

export function casinoSums(entries: Entry[]): Record<string, number> {
  // Adding 0 at the end turns the -0 that comes from a negative sign and an empty sum into a plain
  // 0.
  const total = ([type, sign]: [Entry['type'], number]) =>
    rounded(sign * entries.reduce((sum, entry) => (entry.type === type ? sum + entry.amount : sum), 0)) + 0;
  const amounts = Object.fromEntries(Object.entries(figures).map(([figure, of]) => [figure, total(of)]));
  const { betAmount, bonusAmount, rebateAmount, eventAmount } = amounts;
  // The member's gain, negative for a loss: 19.5 won on a bet of 10 gives 9.5. Transfers are left
  // out, since they only move money.
  return { ...amounts, actualPlAmount: rounded(bonusAmount + rebateAmount + eventAmount - betAmount) };
}

const kindOf = (call: MemberCall): ReportKind => ({
  sums: casinoSums,
  bet: '消费',
  // The caller supplies the span, while the platform and game type come from the request held
  // here.
  entries: (world: World, { from, to }: Span) => entriesOf(world, from, to).filter(meant(call)),
});

/** A row for each day, the newest first, and the total. */
function ownReport(call: MemberCall): object[] {
  const entries = kindOf(call)
    .entries(call.world, daysOf(call.body))
    .filter(({ member }) => member === call.member);
  // Days are cut in the server's local time. The groups keep the order of the book, which the next
  // line reverses.
  const days = Map.groupBy(entries, ({ time }) => dayjs(time).format('YYYY-MM-DD'));
  const rows = [...days].reverse().map(([statsDate, own]) => ({ statsDate, ...casinoSums(own) }));
  // The total is summed from the entries, not from the rows. Without entries there is no total
  // either, just an empty list.
  return rows.length ? [...rows, { userName: '合计', ...casinoSums(entries) }] : [];
}
