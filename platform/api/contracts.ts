/*
 * Keeps the contracts between agents and their direct juniors, works out what is due for a period,
 * and pays it. A request first names a contract type and a game, which meant checks; dealOf then
 * finds the deal, or makes one up on first use. Lists, summary and payment all get their amounts
 * from rowsOf, which splits the time into periods and measures each junior's entries against the
 * rules. Paying works the row out again, compares it with what the client sent, moves the money
 * and notes the payment, which later rows then show.
 */
import { randomInt } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import dayjs, { type Dayjs } from 'dayjs';
import type { World } from '../world.ts';
import { cashTypes, entriesOf, move, rounded, type Entry } from './book.ts';
import { Page, number, read, refuse, text, type MemberCall, type Routes } from './call.ts';
import { casinoSums } from './casino-records.ts';
import { TIME, type Member } from './members.ts';
import { seeded } from './numbers.ts';
import { choiceOf, daysOf, hoursOf, isWithin, type Span } from './queries.ts';
import { branches, sums } from './reports.ts';
import { agentOf, juniorsOf } from './tree.ts';

/** What agents owe their direct juniors for an hour, a day, half a month or a month, and under which conditions. */
export const contracts: Routes = {
  'GET app/contract/type/list': ({ member }) => (member.userType ? granted() : []),
  'GET app/contract/game/type/list/:type': ({ params }) =>
    typeNamed(params.type).games ? games.map(({ name, value }) => ({ name, value })) : [],
  'GET app/contract/summary/:type/:game': ({ world, member, params }) => summary(world, agent(member), ...meant(params.type, params.game)),
  'GET app/contract/:type/:game': ({ world, member, params }) => {
    const { contractID, rules } = dealOf(world, member, ...meant(params.type, params.game));
    return contractID ? { contractID, rules } : null;
  },
  'POST app/contract/junior/list': juniorList,
  'POST app/contract/hist/list': history,
  'POST app/contract/rule': addRule,
  'POST app/contract/pay': pay,
};

type Period = 'hour' | 'day' | 'half' | 'month';
interface ContractType {
  /**
   * Other code tests some of these numbers: 5 and 7 pay in yuan, 3 and 4 have fields of their own.
   */
  code: number;
  name: string;
  period: Period;
  /** The highest that anybody gets: a share of the base, or yuan for each full base. */
  top: number;
  /** What a share is taken of. */
  base: 'bets' | 'loss' | 'deposits';
  /**
   * Both sides of a payment are booked under this type.
   */
  cash: keyof typeof cashTypes;
  /** False: it makes no difference between games, and may be asked for without one. */
  games?: boolean;
  /** The games for which "demo" has signed with the agent above. */
  signed: 'none' | 'lotteries' | 'all';
  /** Signed, and nothing agreed. */
  bare?: boolean;
}

/**
 * What follows the spread in a type replaces these values, so the spread has to come first.
 */
const salary = { period: 'day', base: 'bets', cash: '契约日工资', games: true, signed: 'lotteries' } as const;
const types: ContractType[] = [
  { ...salary, code: 1, name: '日工资契约', top: 0.0125 },
  { code: 2, name: '半月分红', period: 'half', top: 0.25, base: 'loss', cash: '契约分红', games: true, signed: 'lotteries' },
  { code: 3, name: '日分红', period: 'day', top: 0.125, base: 'loss', cash: '契约日分红', games: true, signed: 'none' },
  { ...salary, code: 4, name: '返奖抽水工资', top: 0.0085 },
  { ...salary, code: 5, name: '时工资', period: 'hour', top: 25 },
  { ...salary, code: 7, name: '充值奖励', top: 18.8, base: 'deposits', cash: '充值工资' },
  { ...salary, code: 11, name: '私返工资', top: 0.006, games: false },
  { ...salary, code: 13, name: '体育日工资', top: 0.0095, bare: true },
  { code: 21, name: '月度分红', period: 'month', top: 0.3, base: 'loss', cash: '契约分红', games: true, signed: 'all' },
];

/** In no order, and some codes as texts. */
const granted = () =>
  types.toReversed().map(({ code, name, top }) => ({
    contractTypeCode: code % 2 ? code : String(code),
    contractTypeName: name,
    maxRatio: top,
  }));

/**
 * An entry belongs to a casino if it has a wallet, and to the lotteries if not, so the two games
 * never share one.
 */
const games = [
  { name: '彩票', value: 'LOTTERY', played: ({ wallet }: Entry) => wallet === undefined },
  { name: '娱乐场', value: 'CASINO', played: ({ wallet }: Entry) => wallet !== undefined },
];

/**
 * Compared as texts, since codes come from paths as well as bodies, and granted sends some as
 * texts itself.
 */
const typeNamed = (code: unknown) => types.find((type) => String(type.code) === String(code)) ?? refuse('契约类型错误！');
type Game = (typeof games)[number];

function meant(code: unknown, value: unknown): [ContractType, Game] {
  const type = typeNamed(code);
  // Without a game, a type that makes no difference between games counts as LOTTERY; for the
  // others the missing game is refused.
  const game = games.find((game) => game.value === (value || type.games ? value : 'LOTTERY'));
  return [type, game ?? refuse('游戏类型错误！')];
}

const agent = (member: Member) => (member.userType > 0 ? member : refuse('您没有代理权限！'));
/**
 * These types pay yuan for each full maxAmount instead of a share.
 */
const isAmount = ({ code }: ContractType) => code === 5 || code === 7;

interface Rule {
  createTime: string;
  /**
   * The volume that has to be reached, despite its name. For types that pay in yuan it is also the
   * size of one full base.
   */
  maxAmount: number;
  /**
   * Zero or less: the profit may be no higher than this, so -5000 asks for a loss of at least
   * 5000.
   */
  maxPlAmount: number;
  /**
   * How many different members of the junior's branch must have played.
   */
  betMemberCount: number;
  maxBcAmount?: number;
  depositMultiCount?: number;
  bonusAmount: number;
  /** 1: yuan, 2: a share. */
  bonusType: 1 | 2;
}
interface Deal {
  /** Empty until signed. */
  contractID: string;
  /**
   * Can be empty even when signed; rowsOf leaves out such deals.
   */
  rules: Rule[];
}
export const deals = () => new Map<string, Deal>();

/** What a member has agreed on with the agent above. */
function dealOf(world: World, member: Member, type: ContractType, game: Game): Deal {
  // The deal is kept under the junior's name, as a member has one agent above.
  const key = [member.userName, type.code, game.value].join(' ');
  const known = world.state(deals);
  const deal = known.get(key) ?? seedDeal(key, member, type, game);
  // What was made up is stored, so that addRule changes the same object that later calls find.
  known.set(key, deal);
  return deal;
}

function seedDeal(key: string, member: Member, type: ContractType, game: Game): Deal {
  // Seeded by the key, so the same member, type and game start with the same deal. Adding or
  // moving a call of random changes the deals made up from it.
  const random = seeded(key);
  const isDemo = member.userName === 'demo';
  // What is signed once only can still be signed with "Apple88".
  const open = member.userName === 'Apple88' && isAmount(type);
  const signed = type.signed === 'all' || (type.signed === 'lotteries' && game.value === 'LOTTERY');
  const unsigned = isDemo ? !signed : open || (member.userName !== 'zoe' && random() < 0.3);
  // A member with nobody above has no one to sign with.
  if (unsigned || !member.agentName) return { contractID: '', rules: [] };
  const count = isDemo ? (type.bare ? 0 : 2) : member.userName === 'zoe' ? 1 : Math.floor(random() * 4);
  // The step to which bonuses are cut, finer for small shares. A top of 0.0125 at three quarters
  // is 0.009375 and becomes 0.0093.
  const unit = type.top > 1 ? 0.1 : type.top > 0.1 ? 0.01 : 0.0001;
  const rules = Array.from({ length: count }, (_, index): Rule => {
    // Bonuses fall from rule to rule together with the volumes below, so the first rule asks for
    // the most and pays the most.
    const part = isDemo ? 1 - index / 4 : 0.2 + (count - index) / 8;
    const volume = isAmount(type) ? [1000, 200, 50][index] : [123456, 300, 40][index];
    // For members other than "demo", a third rule pays a fixed 188 yuan instead of a share.
    const inYuan = isAmount(type) || (!isDemo && index === 2);
    return {
      createTime: dayjs()
        .subtract(200 + index, 'day')
        .format(TIME),
      maxAmount: volume,
      maxPlAmount: isAmount(type) || index ? 0 : -volume,
      betMemberCount: isAmount(type) ? 0 : [5, 1, 0][index],
      ...(type.code === 4 && index < 2 && { maxBcAmount: volume / 100 }),
      ...(type.code === 3 && { depositMultiCount: 3 }),
      bonusAmount: inYuan && !isAmount(type) ? 188 : Number((Math.floor((type.top * part) / unit) * unit).toFixed(4)),
      bonusType: inYuan ? 1 : 2,
    };
  });
  return { contractID: `C${Math.floor(random() * 9e7 + 1e7)}`, rules };
}

/** The most that an agent may pass on. */
function ratioOf(world: World, member: Member, type: ContractType, game: Game): number {
  // Nobody limits an agent at the top but the type itself.
  if (!agentOf(world, member)) return type.top;
  // A fixed sum in yuan can't be compared with a share, so such rules don't count towards the
  // limit.
  const rules = dealOf(world, member, type, game).rules.filter(({ bonusType }) => isAmount(type) || bonusType === 2);
  // The zero makes the result 0 for an agent without a fitting rule, who can then pass on nothing.
  return Math.max(0, ...rules.map(({ bonusAmount }) => bonusAmount));
}

/**
 * A deal counts as signed by its ID, whether or not it has rules.
 */
const juniorContract = (world: World, junior: Member, type: ContractType, game: Game) => {
  const { contractID, rules } = dealOf(world, junior, type, game);
  return {
    userName: junior.userName,
    userDesc: junior.userType ? '代理' : '会员',
    rebate: junior.rebate,
    contractID,
    contractStatus: contractID ? 1 : 0,
    gameType: game.value,
    rules,
  };
};

function juniorList({ world, member, body }: MemberCall): Page {
  const [type, game] = meant(read(body, 'contractType'), read(body, 'gameType'));
  const status = choiceOf(body, 'contractStatus', [0, 1]);
  // Names are filtered first, so deals are looked up for the matching juniors alone.
  const rows = juniorsOf(world, agent(member))
    .filter(({ userName }) => userName.includes(text(body, 'userName')))
    .map((junior) => juniorContract(world, junior, type, game));
  return new Page(
    rows.filter(({ contractStatus }) => status === null || contractStatus === status),
    body,
  );
}

/**
 * Adds one rule to a junior's deal and signs the deal if it wasn't. All checks come before the
 * first change, so a refusal leaves the deal as it was.
 */
function addRule({ world, member, body }: MemberCall): object {
  const [type, game] = meant(read(body, 'contractType'), read(body, 'gameType'));
  const junior = juniorsOf(world, agent(member)).find(({ userName }) => userName === text(body, 'userName'));
  if (!junior) refuse('该用户不是您的直属下级！');
  // An agent at the top has no deal of its own to sign first.
  if (agentOf(world, member) && !dealOf(world, member, type, game).contractID) refuse('必须跟上级签署契约后，才能向下级签署契约!');
  const deal = dealOf(world, junior, type, game);
  // The client sends the ID it saw, so a page opened before the deal was signed elsewhere is
  // refused.
  if (text(body, 'contractID') !== deal.contractID) refuse('契约已更新，请刷新后重试！');
  const bonusAmount = Number(read(body, 'bonusAmount'));
  // Written as a negation so that NaN, for which both comparisons are false, is refused as well.
  if (!(bonusAmount > 0 && bonusAmount <= ratioOf(world, member, type, game))) refuse('超出您的契约比例！');
  const optional = (field: string) => (read(body, field) === undefined ? 0 : Number(read(body, field)));
  const rule: Rule = {
    createTime: dayjs().format(TIME),
    maxAmount: Number(read(body, 'maxAmount')),
    maxPlAmount: optional('maxPlAmount'),
    betMemberCount: optional('betMemberCount'),
    ...(type.code === 4 && { maxBcAmount: optional('maxBcAmount') }),
    bonusAmount,
    bonusType: isAmount(type) ? 1 : 2,
  };
  // For types without maxBcAmount the last comparison is with undefined and false, so they pass.
  if (!(rule.maxAmount >= 0 && rule.maxPlAmount <= 0 && rule.betMemberCount >= 0 && !(rule.maxBcAmount! < 0))) refuse('参数错误！');
  // A new list instead of a push leaves rules that were already handed out unchanged.
  deal.rules = [...deal.rules, rule];
  // Later rules keep the ID. These have nine digits and the made-up ones eight, so the two can't
  // clash.
  deal.contractID ||= `C${randomInt(1e8, 1e9)}`;
  return juniorContract(world, junior, type, game);
}

/** The periods that lie in a query's time, each with the name under which it is shown. */
function periodsOf({ period }: ContractType, { from, to }: Span): (Span & { statsDate: string })[] {
  // The end is exclusive, so the shown name goes back one second: 1 March up to 16 March reads
  // 2024-03-01 ~ 2024-03-15.
  const whole = (start: Dayjs, end: Dayjs, format = 'YYYY-MM-DD') => ({
    ...{ from: start.valueOf(), to: end.valueOf() },
    statsDate: [start, end.subtract(1, 'second')].map((moment) => moment.format(format)).join(' ~ '),
  });
  // Long periods aren't split: the time asked for counts as a single period.
  if (period === 'half' || period === 'month') return [whole(dayjs(from), dayjs(to))];
  const count = dayjs(to).diff(from, period);
  // A row is worked out for each junior and period, so at hourly periods this allows just over
  // four days.
  if (count > 100) refuse('查询时间范围过大！');
  return Array.from({ length: count }, (_, index) => {
    const start = dayjs(from).add(index, period);
    // Passing undefined brings in the default format with the date alone.
    return whole(start, start.add(1, period), period === 'hour' ? 'YYYY-MM-DD HH:mm' : undefined);
  });
}

/** The time that the summary is about: the last that an agent has to pay for. */
function lastPeriod({ period }: ContractType): Span {
  const today = dayjs().startOf('day');
  const month = today.startOf('month');
  const span = (from: Dayjs, to: Dayjs) => ({ from: from.valueOf(), to: to.valueOf() });
  // Two hours: the one just over and the one still running.
  if (period === 'hour') return span(dayjs().startOf('hour').subtract(1, 'hour'), dayjs().startOf('hour').add(1, 'hour'));
  if (period === 'month') return span(month, month.add(1, 'month'));
  if (period === 'day') return span(today.subtract(1, 'day'), today);
  // On the 20th this is the 1st to the 15th; on the 10th it is the 16th to the end of last month.
  return today.date() > 15 ? span(month, month.date(16)) : span(month.subtract(1, 'month').date(16), month);
}

/** What was paid here, by the row's id: its amount moves no more. */
const payments = () => new Map<string, number>();

/**
 * Gives a row for each period and junior, latest period first. Entries are read once for the whole
 * span, grouped by the direct junior whose branch they belong to, and then cut into periods.
 * Juniors without rules are left out, as row needs at least one.
 */
function rowsOf(world: World, above: Member, type: ContractType, game: Game, span: Span, juniors = juniorsOf(world, above)) {
  const entries = branches(world, above, entriesOf(world, span.from, span.to).filter(game.played));
  return periodsOf(type, span)
    .reverse()
    .flatMap((period) =>
      juniors
        .filter((junior) => dealOf(world, junior, type, game).rules.length)
        .map((junior) =>
          row(
            world,
            junior,
            type,
            game,
            period,
            (entries.get(junior) ?? []).filter((entry) => isWithin(period, entry)),
          ),
        ),
    );
}

/**
 * Measures one junior's branch in one period and picks the rule that applies. A period still
 * running shows its start as createTime, one that is over its end.
 */
function row(world: World, junior: Member, type: ContractType, game: Game, period: Span & { statsDate: string }, entries: Entry[]) {
  const { contractID, rules } = dealOf(world, junior, type, game);
  const { bets, deposits, profit } = totalsOf(game, entries);
  // Types based on losses still compare their bets with maxAmount; the loss matters for the amount
  // due.
  const volume = type.base === 'deposits' ? deposits : bets;
  const auCount = new Set(entries.filter(({ type }) => type === '代购' || type === '消费').map(({ member }) => member)).size;
  const due = ({ bonusType, bonusAmount, maxAmount }: Rule) => {
    // Just full bases count: a volume of 2650 at 25 yuan per 1000 gives 2 * 25 = 50.
    if (isAmount(type)) return Math.floor(volume / maxAmount) * bonusAmount;
    // A loss is a negative profit: -8000 at a share of 0.25 gives 2000, while a winning branch
    // gives 0.
    return bonusType === 1 ? bonusAmount : Math.max(type.base === 'loss' ? -profit : volume, 0) * bonusAmount;
  };
  // All three conditions must hold, and limits that are met exactly count.
  const met = rules.filter(
    ({ maxAmount, maxPlAmount, betMemberCount }) => volume >= maxAmount && profit <= maxPlAmount && auCount >= betMemberCount,
  );
  // Of the rules that are met, the one that pays most applies. If none is, the first is shown and
  // enableStatus is 0.
  const rule = met.toSorted((one, other) => due(other) - due(one))[0] ?? rules[0];
  // Payments are found by this ID, so changing how it is built or how statsDate is written would
  // make paid rows look open.
  const histID = [contractID, game.value, period.statsDate].join(' ');
  // Undefined means not paid here. A payment of 0 is a payment too, so this mustn't be tested for
  // truth.
  const paid = world.state(payments).get(histID);
  return {
    histID,
    userName: junior.userName,
    createTime: dayjs(period.to > Date.now() ? period.from : period.to).format(TIME),
    statsDate: period.statsDate,
    betAmount: volume,
    contractAmount: paid ?? Math.round(due(rule) * 100) / 100,
    bonusAmount: rule.bonusAmount,
    bonusType: rule.bonusType,
    contractStatus: paid === undefined ? paidBefore(histID, period, rules[0]) : 1,
    enableStatus: met.length ? 1 : 0,
    auCount,
    plAmount: profit,
    ...(type.code === 4 && { bcAmount: rounded(Math.max(volume, 0) * 0.01) }),
    ...(type.code === 3 && { dmCount: deposits ? rounded(volume / deposits) : 0 }),
    contractType: type.code,
    gameType: game.value,
  };
}

/** Of what is over, a part was paid before this platform started; a few are neither paid nor open. */
function paidBefore(histID: string, { to }: Span, { createTime }: Rule): 0 | 1 | 2 {
  // Seeded by the row's ID, so that a row keeps its status from one request to the next.
  const chance = seeded(histID)();
  // Periods still running, or over before the rule was made, are open. Of the rest about 70% are
  // open, 26% paid and 4% neither.
  return to > Date.now() || dayjs(createTime).isAfter(to) || chance > 0.3 ? 0 : chance < 0.04 ? 2 : 1;
}

/** As the reports have it, which count casinos by themselves. */
function totalsOf(game: Game, entries: Entry[]): { bets: number; deposits: number; profit: number } {
  // The two reports name their totals differently. The first name that exists is taken below, even
  // when its value is 0.
  const total = game.value === 'LOTTERY' ? sums(entries) : casinoSums(entries);
  return {
    bets: total['actualBetAmount'] ?? total['betAmount'],
    deposits: total['depositAmount'] ?? total['inAmount'],
    profit: total['plAmount'] ?? total['actualPlAmount'],
  };
}

function history({ world, member, body }: MemberCall): Page {
  const [type, game] = meant(read(body, 'contractType'), read(body, 'gameType'));
  const dates = { dateFrom: read(body, 'startTime'), dateTo: read(body, 'endTime') };
  const long = type.period === 'half' || type.period === 'month';
  // For long periods statsDate has to repeat both dates; for the others it has to be null.
  if (read(body, 'statsDate') !== (long ? `${dates.dateFrom} ~ ${dates.dateTo}` : null)) refuse('日期格式错误！');
  const span = type.period === 'hour' ? hoursOf(dates) : daysOf(dates);
  const status = choiceOf(body, 'contractStatus', [0, 1]);
  // Narrowing the juniors here saves working out rows that the name filter would drop.
  const juniors = juniorsOf(world, agent(member)).filter(({ userName }) => userName.includes(text(body, 'userName')));
  const rows = rowsOf(world, member, type, game, span, juniors);
  return new Page(
    rows.filter(({ contractStatus }) => status === null || contractStatus === status),
    body,
  );
}

/**
 * Sets what the member gets from above beside what it owes its own juniors, both for the last
 * period.
 */
function summary(world: World, member: Member, type: ContractType, game: Game): object {
  const span = lastPeriod(type);
  const above = agentOf(world, member);
  // The member's own row is found from the side of the agent above, with the member as the single
  // junior.
  const own = above ? rowsOf(world, above, type, game, span, [member]) : [];
  const juniors = rowsOf(world, member, type, game, span);
  const total = (rows: { contractAmount: number }[]) => rounded(rows.reduce((sum, { contractAmount }) => sum + contractAmount, 0));
  // An agent at the top counts as signed, having nobody to sign with.
  const status = !above || dealOf(world, member, type, game).contractID ? 1 : 0;
  return {
    ratio: ratioOf(world, member, type, game),
    status: type.code % 2 ? status : String(status),
    contractAmount: total(own),
    juniorContractAmount: total(juniors),
    overJuniorContractAmount: total(juniors.filter(({ contractStatus }) => contractStatus === 1)),
    notJuniorContractCount: juniors.filter(({ contractStatus }) => contractStatus === 0).length,
  };
}

/** The row comes back as it was sent: one that has changed since isn't paid unseen. */
function pay({ world, member, body }: MemberCall): void {
  const [type, game] = meant(number(body, 'contractType'), read(body, 'gameType'));
  const junior = juniorsOf(world, agent(member)).find(({ userName }) => userName === text(body, 'userName'));
  if (!junior) refuse('该用户不是您的直属下级！');
  const days = text(body, 'statsDate').split(' ~ ');
  // Cuts both ends down to their full hour, as hourly names end in minute 59: 2024-03-01 10:59
  // becomes 2024-03-01 10:00:00.
  const [dateFrom, dateTo] = type.period === 'hour' ? days.map((time) => `${time.slice(0, 13)}:00:00`) : days;
  const span = (type.period === 'hour' ? hoursOf : daysOf)({ dateFrom, dateTo });
  // Worked out anew from the entries. Without a rule or a period there is no row, and the
  // comparison below refuses.
  const [current] = rowsOf(world, member, type, game, span, [junior]);
  // Asked before the comparison, so that paying twice gets its own message and not the one about
  // changed data.
  if (current?.contractStatus === 1) refuse('该笔已经发放，请勿重复操作！');
  if (junior.userName === 'zoe') refuse('该下级的资金正在核对，请稍后再试！');
  // Strict: a number sent as text or an additional field is a difference too.
  if (!isDeepStrictEqual(current, body)) refuse('数据已更新，请刷新后重试！');
  const { contractAmount, histID } = current;
  // With nothing due no money moves, yet the row is still noted as paid.
  if (contractAmount > 0) {
    move(world, member, { type: type.cash, amount: -contractAmount, reference: histID });
    move(world, junior, { type: type.cash, amount: contractAmount, reference: histID });
  }
  // Noted after both moves, so that a move that throws doesn't leave the row marked as paid.
  world.state(payments).set(histID, contractAmount);
}
