import type { World } from '../world.ts';
import { move } from './book.ts';
import { refuse, type Routes } from './call.ts';

/** Packets that members may open today. */
export const redPackets: Routes = {
  'GET app/reward/count': ({ world, member }) => packetsOf(world, member.userName).length,
  'PUT app/reward/receive': ({ world, member }) => {
    const prizeAmount = packetsOf(world, member.userName).shift() ?? refuse('红包已领完！');
    if (prizeAmount > 0) move(world, member, { type: '活动优惠', amount: prizeAmount, reference: '' });
    return { prizeAmount };
  },
};

/** What is in each, by the member's name; null for one that somebody else was quicker to take. */
const packets = () => new Map<string, (number | null)[]>([['demo', [8.88, 0, null, 18.8]]]);

const packetsOf = (world: World, userName: string) => world.state(packets).get(userName) ?? [];
