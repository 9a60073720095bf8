/*
 * Makes up boards of winners and bettors from seeded random numbers, not from real orders. One
 * generator serves the short list and both boards, so the short bonus list is the top of the bonus
 * board.
 */
import dayjs from 'dayjs';
import type { Routes } from './call.ts';
import { lotteryGroups } from './lotteries.ts';
import { seeded } from './numbers.ts';

/** Who won and who bet the most today. */
export const rankings: Routes = {
  'GET app/order/bonus/ranking/:size': ({ params }) => ranking('bonus').slice(0, Number(params.size)),
  'GET app/order/bonus/ranking/realtime': () => board('bonus'),
  'GET app/order/bet/ranking/realtime': () => board('bet'),
};

interface Ranked {
  userName: string;
  lotteryName: string;
  amount: number;
}

const LISTED = 20;

const board = (kind: string) => ({
  status: 1,
  startTime: dayjs().startOf('day').format('YYYY-MM-DD HH:mm:ss'),
  endTime: dayjs().endOf('day').format('YYYY-MM-DD HH:mm:ss'),
  myRanking: null,
  rankings: ranking(kind),
});

/** The same all day, with names that give nobody away. */
function ranking(kind: string): Ranked[] {
  // The kind and the date are the seed, so the two boards differ and both change at midnight. One
  // more random() call would change the entries after it.
  const random = seeded(kind + dayjs().format('YYYYMMDD'));
  const letter = () => String.fromCharCode(97 + Math.floor(random() * 26));
  const lotteries = lotteryGroups.flatMap((group) => group.lotteries).filter(({ enableStatus }) => enableStatus === 1);
  // Amounts are multiples of ten, from 880 when both factors are near 1 (88 / 1.0005 rounds to 88)
  // to 1760000 when one is 0. Small products are rare, so few amounts are huge.
  return Array.from({ length: LISTED }, () => ({
    userName: `${letter()}${letter()}***${10 + Math.floor(random() * 90)}`,
    lotteryName: lotteries[Math.floor(random() * lotteries.length)].lotteryName,
    amount: Math.round(88 / (0.0005 + random() * random())) * 10,
  })).sort((a, b) => b.amount - a.amount);
}
