/*
 * Counts days in a row on which a member checked in, and lets a long enough row be traded for a
 * draw. The rows are kept in the world's state by user name, while statusOf works out from them
 * and today's entries what is allowed now. Check-in and draw both ask statusOf first, so a broken
 * row counts as 0 everywhere without being cleared.
 */
import dayjs from 'dayjs';
import type { World } from '../world.ts';
import { entriesOf, move } from './book.ts';
import { refuse, type MemberCall, type Routes } from './call.ts';
import { TIME, type Member } from './members.ts';

/** Whoever has bet enough checks in once a day, and after enough days in a row may draw. */
export const checkIn: Routes = {
  'GET app/event/checkin/status': ({ world, member }) => statusOf(world, member),
  'GET app/event/checkin': ({ world, member }) => {
    const { isCheckin, canCheckin, checkinCount } = statusOf(world, member);
    if (isCheckin) refuse('您今天已经签到！');
    if (!canCheckin) refuse(`今日消费未满${ENOUGH}元，不能签到！`);
    // After a gap checkinCount is 0, so the new row starts at 1.
    world.state(checkIns).set(member.userName, { count: checkinCount + 1, last: dayjs() });
  },
  'PUT app/event/checkin/draw': draw,
};

const ENOUGH = 1000;
const DAYS = 7;
/**
 * Cancellations belong here because they give back what a bet took.
 */
const bets: readonly string[] = ['代购', '撤单', '后台撤单'];

/** The days in a row, and the last of them. */
const checkIns = () => {
  const yesterday = dayjs().subtract(1, 'day');
  return new Map([
    ['demo', { count: 3, last: yesterday }],
    ['chief', { count: DAYS, last: yesterday }],
    ['Apple88', { count: DAYS + 1, last: yesterday }],
  ]);
};

/** By the member's name; nobody else wins. */
const reliefs: Partial<Record<string, number>> = { chief: 88 };

function statusOf(world: World, member: Member) {
  const today = dayjs().startOf('day');
  const known = world.state(checkIns).get(member.userName);
  // Checked in today means at or after midnight; the row is unbroken if the last time was
  // yesterday or today.
  const isCheckin = known !== undefined && !known.last.isBefore(today);
  const unbroken = known !== undefined && !known.last.isBefore(today.subtract(1, 'day'));
  const moved = entriesOf(world, today.valueOf()).filter((entry) => entry.member === member && !entry.wallet && bets.includes(entry.type));
  // Bets are negative and cancellations positive: -1500 and +600 leave 900 spent, which is not
  // enough. Casino bets don't count, as entries with a wallet are filtered out.
  const spent = moved.reduce((sum, { amount }) => sum - amount, 0);
  return {
    isCheckin,
    canCheckin: !isCheckin && spent >= ENOUGH,
    checkinCount: unbroken ? known.count : 0,
    totalCheckinCount: String(DAYS),
    betAmount: spent.toFixed(2),
    ...(known && { lastCheckinTime: known.last.format(TIME) }),
  };
}

function draw({ world, member }: MemberCall): number {
  const { checkinCount } = statusOf(world, member);
  const known = world.state(checkIns).get(member.userName);
  // More than seven days also qualify, and the draw uses up the whole row.
  if (!known || checkinCount < DAYS) refuse(`连续签到${DAYS}天才能抽奖！`);
  // Changes the stored record itself. The last time stays, so a check-in made today still counts
  // as done and the next one starts at 1.
  known.count = 0;
  const relief = reliefs[member.userName] ?? 0;
  // No win is returned as 0 and leaves no entry in the book.
  if (relief) move(world, member, { type: '活动优惠', amount: relief, reference: '' });
  return relief;
}
