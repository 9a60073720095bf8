import { randomInt } from 'node:crypto';
import type { World } from '../world.ts';

export interface Lottery {
  lotteryID: string;
  lotteryGroupID: string;
  lotteryName: string;
}

interface Draw extends Lottery {
  issueNO: string;
  openCode: string;
  imgURL: string;
}

const SECONDS = 60;
const KEPT = 30;

/** The draws of each lottery, newest first. */
const draws = () => new Map<string, Draw[]>();

/** Draws the next issue of a lottery with five digits and tells everybody. */
export function drawNext(world: World, lottery: Lottery, openCode = fiveDigits()): void {
  const past = world.state(draws).get(lottery.lotteryID) ?? [];
  const issueNO = String(Number(past[0]?.issueNO ?? 20260101000) + 1);
  const openCodes = [{ ...lottery, issueNO, openCode, imgURL: '' }, ...past].slice(0, KEPT);
  world.state(draws).set(lottery.lotteryID, openCodes);
  world.push.send({
    type: 'ISSUE_UPDATE',
    message: {
      lottery,
      issue: { issueNO, openCode, lotteryID: lottery.lotteryID },
      nextIssue: { issueNO: String(Number(issueNO) + 1), countDownSeconds: SECONDS, totalSeconds: SECONDS },
      openCodes,
    },
  });
}

function fiveDigits(): string {
  return Array.from({ length: 5 }, () => randomInt(10)).join(',');
}

const WIN = 3;

/** Pays a prize and tells the member. */
export function payPrize(world: World, userName: string, amount: number): void {
  const member = world.members.get(userName);
  if (!member) return;
  member.balanceAmount = Math.round((member.balanceAmount + amount) * 1000) / 1000;
  const text = `恭喜您中奖${amount.toFixed(2)}元！`;
  world.push.send({ type: 'WIN_NOTIFY', message: { text, orderStatus: WIN, balanceAmount: member.balanceAmount } }, userName);
}
