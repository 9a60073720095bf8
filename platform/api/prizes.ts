import type { World } from '../world.ts';

const WIN = 3;

/** Pays a prize and tells the member. */
export function payPrize(world: World, userName: string, amount: number): void {
  const member = world.members.get(userName);
  if (!member) return;
  member.balanceAmount = Math.round((member.balanceAmount + amount) * 1000) / 1000;
  const text = `恭喜您中奖${amount.toFixed(2)}元！`;
  world.push.send({ type: 'WIN_NOTIFY', message: { text, orderStatus: WIN, balanceAmount: member.balanceAmount } }, userName);
}
