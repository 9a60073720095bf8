/*
 * Fills a world with bets, chases and money movements dated back over the past weeks. A sample is
 * priced into a draft, `ended` decides it by the draw of the issue at its moment, and `recallBet`
 * stores the order and backdates the money that goes with it. Chases take the same path issue by
 * issue, but are paid for in one sum at the end. Bets on issues still to be drawn are stored open,
 * so that later draws settle them like any other bet.
 */
import dayjs, { type Dayjs } from 'dayjs';
import type { World } from '../world.ts';
import { recall, withPast, type cashTypes } from './book.ts';
import { drumOf } from './draws.ts';
import { openLottery } from './lotteries.ts';
import { MIN_MODE, TIME, modeOf, type Member } from './members.ts';
import { seeded } from './numbers.ts';
import { amountOf, createChase, createOrder, outcome, resultOf, status, total, unplaced, type Draft, type Order } from './orders.ts';
import { playOf, prizeOf } from './play-configs.ts';
import { teamOf } from './tree.ts';
import { rowsOf } from './wins.ts';

/**
 * The last entry overrides what `draftOf` works out. So "ssc3rixds" brings its own betCount: three
 * numbers times the four ways to take three of the four positions marked in "10111" make 12.
 */
type Sample = [lotteryID: string, gameID: string, betNum: string, more?: Partial<Draft>];

/**
 * Steps of 7 never meet the same number twice within 1000, since 7 and 1000 share no factor: 000,
 * 007, 014, and after 994 comes 001.
 */
const threeDigits = (count: number) => Array.from({ length: count }, (_, index) => String((index * 7) % 1000).padStart(3, '0')).join();

/** What members like to bet on. */
const samples: Sample[] = [
  ['cqssc', 'ssc1xdwd', '1,3,5|0,2|7,8,9||4', { multiCount: 5 }],
  ['cqssc', 'ssc3x00111ixfs', '1,2,3|4,5|6,7,8,9', { unit: 0.1, multiCount: 3 }],
  ['cqssc', 'ssc3x00111ixds', threeDigits(600), { unit: 0.01, multiCount: 20 }],
  ['cqssc', 'ssc3rixds', '123,456,789', { betCount: 12, subID: '10111', unit: 0.1 }],
  ['cqssc', 'ssc1stdwd', '7', { chips: true, multiCount: 50 }],
  ['xjssc', 'sscwqlh', '龙', { chips: true, multiCount: 100 }],
  ['xjssc', 'sscqw2wqlh', '龙,和', { multiCount: 8 }],
  ['ffssc', 'klc2x00011ixfs', '0,1,2,3,4|5,6,7,8,9', { unit: 0.001, multiCount: 88 }],
  ['jsffc', 'ffc1xdwd', '0,1,2,3,4|||5,6,7,8,9|', { unit: 0.1, multiCount: 12 }],
  ['bjpk10', 'pk10dwd', '01,02,03||||||||05,06|07', { multiCount: 6 }],
  ['bjpk10', 'pk100stdxds', '大', { chips: true, multiCount: 200 }],
  ['jspk10', 'pk10q2ixfs', '01,02,03|03,04,05', { unit: 0.1, multiCount: 10 }],
  ['jsk3', 'k33xhz', '9,10,11,12', { multiCount: 10 }],
  ['gdsyxw', 'syxwrxfs5z5', '01,02,03,04,05,06,07', { betCount: 21, multiCount: 2 }],
  ['gdklsf', 'klsfdwd1x', '03,08,13,18', { multiCount: 4 }],
  ['xy28', 'pcddtm', '14', { chips: true, multiCount: 20 }],
  ['xy28', 'pcdddwd2', '0,2,4,6,8', { multiCount: 3 }],
  ['hk6', 'tema', '08', { chips: true, multiCount: 10 }],
  ['hk6', 'lm2qz', '08,16,24,32', { chips: true, betCount: 6, multiCount: 5 }],
  ['fc3d', 'fc3dq3ixfs', '1,2|3,4|5,6', { multiCount: 5 }],
];

/**
 * Used with `skip: 1`, which leaves each of its issues unplaced.
 */
const dailyChase: Sample = ['pl3', 'fc3ddwd1', '1,3,5,7'];

// The function is handed over while the module still loads. It can run only afterwards, because
// `minutesAgo` is a constant defined further down.
withPast(orderHistory);

/**
 * What was bet before the platform started. "demo" has several pages today, some bets yesterday and last month, and
 * none three days ago. Everybody in the team bets now and then, but for those who never came, or have only just come.
 */
export function orderHistory(world: World): object {
  const demo = world.members.get('demo')!;
  const yesterday = dayjs().subtract(1, 'day').format(TIME);
  // The times are compared as text, so TIME has to be a format that sorts by age.
  const team = teamOf(world, demo).filter(({ createTime, lastLoginTime }) => lastLoginTime && createTime < yesterday);
  for (const member of [demo, ...team]) recallBets(world, member, member === demo ? 5 : 0.3);
  const rich = team.filter(({ balanceAmount }) => balanceAmount > 500);
  for (const member of [demo, ...rich]) recallChase(world, member, samples[0], { drawn: 6, until: minutesAgo(90) });
  // Begun just now: a team has chases of today also right after midnight.
  for (const member of rich) recallChase(world, member, dailyChase, { ahead: 3, skip: 1, until: minutesAgo(-1) });
  // Chases for several pages.
  for (let index = 0; index < 40; index++) recallChase(world, demo, samples[12], { drawn: 2, until: minutesAgo(95 + index) });
  recallSpecialBets(world, demo);
  // Needs somebody in the filtered team whose name has more than 20 characters; without one,
  // `undefined` would be passed on as the member.
  recallLargeBets(
    world,
    team.find(({ userName }) => userName.length > 20)!,
  );
  recallSpecialChases(world, demo);
  recallOtherMoney(world, demo);
  // The state itself holds nothing. What counts are the orders and movements written on the way.
  return {};
}

/** A bet of the past, and when its issue was drawn. */
type Past = Draft & Pick<Order, 'issueNO' | 'time'> & Partial<Order> & { drawnAt?: number };

const minutesAgo = (minutes: number) => Date.now() - minutes * 60_000;

/**
 * `more` is spread last and wins over the defaults and the counted bets. The prize is worked out
 * before that, so a mode given in `more` would not change it.
 */
function draftOf(member: Member, [lotteryID, gameID, betNum, more = {}]: Sample): Draft {
  const lottery = openLottery(lotteryID);
  // A mode below the member's own leaves a rebate on each bet, which `outcome` pays as 返点. With
  // `modeOf(member)` the member's own share is 0 and that movement is dropped.
  const mode = member.rebate > 7.5 ? MIN_MODE + 100 : modeOf(member);
  const play = playOf(lottery, gameID, !!more.chips)!;
  return {
    ...{ lottery, gameID, betNum, mode, subID: '', chips: false, unit: 1, multiCount: 1 },
    gameName: play.gameName,
    betCount: play.count?.(rowsOf(betNum)) ?? 1,
    prize: prizeOf(play, betNum, mode),
    ...more,
  };
}

/** How a bet of that moment ended, unless it is still open. */
function ended(world: World, draft: Draft, time: number): Past | undefined {
  const { issueNO, openCode, drawnAt } = drumOf({ world }, draft.lottery.lotteryID).issueAt(time);
  const bet = { ...draft, issueNO, time, drawnAt };
  // An issue that isn't drawn yet gives `undefined`, so callers using `!` must pick a time whose
  // issue is over.
  return drawnAt < Date.now() ? { ...bet, ...resultOf(bet, openCode) } : undefined;
}

function recallBet(world: World, member: Member, { drawnAt = Date.now(), ...past }: Past): Order {
  // `past` serves as the draft and as the overrides, so its time, status, code and win replace the
  // defaults of a fresh order. Its time also goes into the order ID.
  const order = createOrder(world, member, past, past);
  const own = (type: '代购' | '撤单', amount: number, time: number) =>
    recall(world, member, time, { type, amount, reference: order.orderID });
  // An order of a chase books no purchase of its own, as `recallChase` books the sum of all of
  // them.
  if (!order.chase) own('代购', -amountOf(order), order.time);
  // An unplaced issue has time 0, so its refund is dated by the chase instead.
  if (order.status === status.revoked) own('撤单', amountOf(order), (order.time || order.chase!.time) + 20_000);
  // The inner `member` hides the outer one on purpose of scope: rebates also go to the agents
  // above the one who bet.
  if (order.openCode) for (const { member, money } of outcome(world, order)) recall(world, member, drawnAt, money);
  return order;
}

/** `share` of a dozen bets a day. */
function recallBets(world: World, member: Member, share: number): void {
  // Seeded by name, so a member draws the same row of samples in each run. Both numbers of a round
  // are drawn before it can be skipped, so a skipped bet doesn't shift the next ones.
  const random = seeded(`${member.userName} bets`);
  const now = dayjs();
  const days: [day: Dayjs, bets: number][] = [
    [now, 11],
    [now.subtract(1, 'day'), 5],
    [now.subtract(2, 'day'), 3],
    [now.subtract(5, 'day'), 3],
    [now.subtract(1, 'month').date(10), 6],
    // Dividends are paid by half months.
    [now.date() > 15 ? now.date(6) : now.subtract(1, 'month').date(22), 3],
  ];
  // What was won before can't be more than there is now.
  let room = member.balanceAmount / 2;
  for (const [day, bets] of days) {
    const start = day.startOf('day').valueOf();
    // Today is cut off at the present moment, so that no bet lies in the future.
    const length = Math.min(now.valueOf() - start, 24 * 3600_000);
    // Fractions round up: a share of 0.3 of 11 bets gives the limit 3.3 and so 4 rounds, while a
    // share of 5 gives 55.
    for (let index = 0; index < bets * share; index++) {
      const sample = samples[Math.floor(random() * samples.length)];
      const draft = draftOf(member, sample);
      const time = start + random() * length;
      // Tries the full stake first, then multiple 1. If both win more than `room`, or the issue is
      // still open, the bet is left out.
      const past = [draft, { ...draft, multiCount: 1 }].map((bet) => ended(world, bet, time)).find((bet) => bet && !(bet.won! > room));
      if (!past) continue;
      // Lowers the limit for the days that follow, so all wins together stay within half the
      // balance.
      room -= past.won!;
      recallBet(world, member, past);
    }
  }
}

/** One of each kind that chance may not bring. Those on the daily lottery stay open until the day ends. */
function recallSpecialBets(world: World, member: Member): void {
  const daily = drumOf({ world }, 'pl3').onSale().issueNO;
  const open = draftOf(member, ['pl3', 'fc3dq3ixfs', '1,2,3|4,5,6|7,8,9', { multiCount: 2 }]);
  recallBet(world, member, { ...open, issueNO: daily, time: minutesAgo(4) });
  recallBet(world, member, { ...open, issueNO: daily, time: minutesAgo(5), unit: 0.1 });
  recallBet(world, member, { ...open, issueNO: daily, time: minutesAgo(6), locked: true });
  // Books the purchase and, 20 seconds later, the refund of the same amount.
  recallBet(world, member, { ...open, issueNO: daily, time: minutesAgo(7), status: status.revoked });

  const race = draftOf(member, ['bjpk10', 'pk10dwd', '03|||||||||', { multiCount: 20 }]);
  // The draft is priced as a "bjpk10" game, and only then is the lottery exchanged.
  const outside = { ...race, lottery: openLottery('vrracing'), pfType: 'VR' };
  const time = minutesAgo(12);
  // Code, status and win are written by hand here, since `ended` isn't asked. With no `drawnAt`,
  // any payment is dated now.
  recallBet(world, member, { ...outside, issueNO: '88012', time, openCode: '05,01,02,03,04,06,07,08,09,10', status: status.lost });
  recallBet(world, member, { ...outside, issueNO: '88013', time, openCode: '03,01,02,05,04,06,07,08,09,10', status: status.won, won: 190 });

  for (const time of [minutesAgo(15), minutesAgo(24 * 60)]) {
    const { openCode } = drumOf({ world }, 'cqssc').issueAt(time);
    // Bets on each position just the digit drawn there: a draw of 3,1,4,1,5 becomes 3|1|4|1|5.
    const winning = draftOf(member, ['cqssc', 'ssc1xdwd', openCode.replaceAll(',', '|'), { multiCount: 10 }]);
    recallBet(world, member, ended(world, winning, time)!);
  }
}

/** A win in six digits, and more than that lost. */
function recallLargeBets(world: World, member: Member): void {
  for (const [minutes, wins, multiCount] of [
    [40, true, 24690],
    [30, false, 50000],
  ] as const) {
    const time = minutesAgo(minutes);
    // Takes the first character of the code, which is the digit of the first position.
    const [drawn] = drumOf({ world }, 'cqssc').issueAt(time).openCode;
    const digits = [...'0123456789'].filter((digit) => digit !== drawn).slice(0, wins ? 4 : 5);
    // Both bets have five digits. If 3 was drawn, the winning one is 0,1,2,3,4 and the losing one
    // 0,1,2,4,5; the bars leave the other four positions empty.
    const betNum = [...digits, ...(wins ? [drawn] : [])].sort().join() + '||||';
    recallBet(world, member, ended(world, draftOf(member, ['cqssc', 'ssc1xdwd', betNum, { multiCount }]), time)!);
  }
}

interface Run {
  /** Issues that have been drawn, the last one at `until`. */
  drawn?: number;
  until?: number;
  /** Issues to come, from the one that is on sale, or from a later one. */
  ahead?: number;
  /**
   * With 1 or more, the issue on sale is left out and the whole run waits unplaced.
   */
  skip?: number;
  revoked?: boolean;
}

function recallChase(world: World, member: Member, sample: Sample, run: Run): void {
  const { drawn = 0, until = Date.now(), ahead = 0, skip = 0, revoked = false } = run;
  const draft = draftOf(member, sample);
  // The chase begins a minute before its first bet. With nothing drawn that is a minute before
  // `until`, so a chase begun now passes `minutesAgo(-1)`.
  const time = until - (drawn + 1) * 60_000;
  const chase = createChase(world, member, { time, revoked });
  // With 6 drawn and `until` 90 minutes ago, the bets are timed 96 to 91 minutes ago and the chase
  // 97. Each of these issues must already be drawn.
  for (let left = drawn; left > 0; left--) recallBet(world, member, { ...ended(world, draft, until - left * 60_000)!, chase });
  const upcoming = drumOf({ world }, draft.lottery.lotteryID)
    .upcoming()
    .slice(skip, skip + ahead);
  for (const [index, { issueNO }] of upcoming.entries()) {
    // Only the issue on sale counts as placed; the later ones wait with time 0.
    const waits = index + skip > 0 ? unplaced : { status: status.undrawn, time: drawn ? until : time };
    // The order of the spreads matters: the multiple rises 1, 2, 3 in place of the sample's, and a
    // revoked run overrides the waiting status.
    recallBet(world, member, { ...draft, issueNO, chase, multiCount: 1 + index, ...waits, ...(revoked && { status: status.revoked }) });
  }
  // Has to follow both loops, because `createOrder` adds the orders to the chase that are summed
  // here.
  recall(world, member, time, { type: '代购', amount: -total(chase.orders), reference: chase.addOrderID });
}

/** In every state; the first has issues won, lost, open and not yet placed: twenty draws bring both. */
function recallSpecialChases(world: World, member: Member): void {
  recallChase(world, member, ['cqssc', 'ssc1xdwd', '0,1,2,3,4||||', { multiCount: 2 }], { drawn: 20, ahead: 60 });
  recallChase(world, member, dailyChase, { ahead: 3, skip: 1 });
  recallChase(world, member, ['pl3', 'fc3ddwd2', '2,4'], { ahead: 5, revoked: true });
}

/** Movements that come from no bet. */
function recallOtherMoney(world: World, member: Member): void {
  const movements: [minutes: number, type: keyof typeof cashTypes, amount: number][] = [
    [20, '活动优惠', 18.88],
    [35, '系统修正', -5],
    [50, '契约日工资', 66.6],
    [24 * 60, '彩票返水', 12.345],
    [25 * 60, '修正活动', -3.5],
    [30 * 24 * 60, '分红', 888],
  ];
  for (const [minutes, type, amount] of movements) recall(world, member, minutesAgo(minutes), { type, amount, reference: '' });
}
