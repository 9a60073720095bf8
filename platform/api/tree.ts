import type { World } from '../world.ts';
import { refuse } from './call.ts';
import type { Member } from './members.ts';

/** Whom a query means, as the client counts: the member alone, those directly below, everybody below, and both with the member. */
const scopes: Record<string, (world: World, member: Member) => Member[]> = {
  1: (_, member) => [member],
  2: juniorsOf,
  3: teamOf,
  4: (world, member) => [member, ...juniorsOf(world, member)],
  5: (world, member) => [member, ...teamOf(world, member)],
};

/** The member above, if there is one. */
export function agentOf(world: World, member: Member): Member | undefined {
  return world.members.get(member.agentName);
}

/** Those directly below. */
export function juniorsOf(world: World, { userName }: Member): Member[] {
  return [...world.members.values()].filter(({ agentName }) => agentName === userName);
}

/** Everybody below, on all levels, without the member. */
export function teamOf(world: World, member: Member): Member[] {
  const below = Map.groupBy(world.members.values(), ({ agentName }) => agentName);
  const team = [...(below.get(member.userName) ?? [])];
  for (const { userName } of team) team.push(...(below.get(userName) ?? []));
  return team;
}

/** Whether somebody is the member, or below on any level. */
export function isInTeam(world: World, member: Member, somebody: Member | undefined): somebody is Member {
  return somebody !== undefined && (somebody === member || isInTeam(world, member, agentOf(world, somebody)));
}

/** Somebody below the member, or a refusal: requests name people freely. */
export function juniorNamed(world: World, member: Member, userName: unknown): Member {
  const junior = world.members.get(String(userName));
  return junior !== member && isInTeam(world, member, junior) ? junior : refuse('该用户不是您的下级！');
}

/**
 * The members that a query means by its `relationType` and, if one is given, its `userName`. Players may ask for
 * themselves alone.
 */
export function membersMeant(world: World, member: Member, relationType: unknown, userName?: unknown): Member[] {
  const scope = scopes[String(relationType)] ?? refuse('参数错误！');
  if (String(relationType) !== '1' && member.userType === 0) refuse('您没有团队权限！');
  const members = scope(world, member);
  return userName ? members.filter((each) => each.userName === userName) : members;
}
