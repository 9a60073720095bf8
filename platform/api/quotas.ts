import { refuse } from './call.ts';
import type { Member, UserType } from './members.ts';
import type { World } from '../world.ts';

/** How many accounts of each type somebody may still open. */
type Quotas = Record<UserType, number>;
const quotas = () => new Map<string, Quotas>();

export function quotasOf(world: World, { userName }: Member): Quotas {
  const all = world.state(quotas);
  const own = all.get(userName) ?? { 0: 200, 1: 12, 2: userName === 'demo' ? 0 : 3, 3: userName === 'chief' ? 2 : 0 };
  all.set(userName, own);
  return own;
}

/** For an account that is being opened. */
export function takeQuota(world: World, member: Member, type: UserType): void {
  const own = quotasOf(world, member);
  if (own[type] <= 0) refuse('配额不足！');
  own[type]--;
}
