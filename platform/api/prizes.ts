/*
 * Books a prize on a member's balance, then pushes a message about it to that member; a caller
 * that needs only the message can send it alone.
 */
import type { World } from '../world.ts';
import { move } from './book.ts';
import type { Member } from './members.ts';

const WIN = 3;

/** Pays a prize that no bet won, and tells the member. */
export function payPrize(world: World, userName: string, amount: number): void {
  const member = world.members.get(userName);
  if (!member) return;
  move(world, member, { type: '活动优惠', amount, reference: '' });
  announceWin(world, member, amount);
}

/**
 * Sends the balance as it is at the call, so payPrize moves the money first.
 */
export function announceWin(world: World, { userName, balanceAmount }: Member, amount: number): void {
  const text = `恭喜您中奖${amount.toFixed(2)}元！`;
  world.push.send({ type: 'WIN_NOTIFY', message: { text, orderStatus: WIN, balanceAmount } }, userName);
}
