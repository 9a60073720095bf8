import { refuse } from './call.ts';
import type { Member, UserType } from './members.ts';
import type { World } from '../world.ts';

/** How many accounts of each type somebody may still open. */
type Quotas = Record<UserType, number>;
const quotas = () => new Map<string, Quotas>();

export function quotasOf(world: World, { userName, userType }: Member): Quotas {
  const all = world.state(quotas);
  // Players open no accounts, and agents none above their own level.
  const upTo = (type: UserType, count: number) => (userType > 0 && type <= userType ? count : 0);
  const own = all.get(userName) ?? { 0: upTo(0, 200), 1: upTo(1, 12), 2: userName === 'demo' ? 0 : upTo(2, 3), 3: upTo(3, 2) };
  all.set(userName, own);
  return own;
}

/** For an account that is being opened. */
export function takeQuota(world: World, member: Member, type: UserType): void {
  const own = quotasOf(world, member);
  if (own[type] <= 0) refuse('配额不足！');
  own[type]--;
}
