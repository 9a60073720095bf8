/*
 * Plays the part of the operators' sites: a page for each visit and a bet of fixed size. visit
 * stores who plays what and hands out an address ending in the visit's number; both routes turn
 * that number back into the visit, since they receive no member. Visits live in memory, so their
 * addresses end with the process.
 */
import { randomInt } from 'node:crypto';
import type { World } from '../world.ts';
import { move } from './book.ts';
import { Content, refuse, type Call, type Routes } from './call.ts';
import { casinoPlatforms } from './casino-platforms.ts';
import type { Member } from './members.ts';

/** The games themselves, on their operators' sites: one button bets. */
export const casinoVisits: Routes = {
  'GET outside/casino/:visit': { anyone: gamePage },
  'GET outside/casino/:visit/bet': { anyone: bet },
};

interface Visit {
  world: World;
  member: Member;
  platform: string;
  gameType: string;
  gameName: string;
}

/** By the last part of their addresses, each good for one visit. They are sites of others: no area of ours has its own. */
const visits: Visit[] = [];

/** A new address at which a member plays: a platform, or one of its games. */
export function visit({ world, member, origin }: Call & { member: Member }, platform: string, gameID = ''): string {
  // The platform must be a key of the table, or this throws; callers check the code or take it
  // from there.
  const categories = Object.entries(casinoPlatforms[platform].categories);
  // An unknown game falls back to the first category and the platform's name. AG without a game
  // finds the hall entry in ROUND, while PT has none and becomes SLOT.
  const [gameType, { games }] = categories.find(([, { games }]) => games.some((game) => game.gameID === gameID)) ?? categories[0];
  const gameName = games.find((game) => game.gameID === gameID)?.gameName ?? casinoPlatforms[platform].name;
  // The number is the length after the push, so the first visit is 1, and found subtracts 1 again.
  visits.push({ world, member, platform, gameType, gameName });
  return `${origin}/outside/casino/${visits.length}`;
}

/**
 * A number out of range, or text that is no number, finds nothing and is refused.
 */
const found = ({ params }: Call): Visit => visits[Number(params.visit) - 1] ?? refuse('游戏地址已失效！');

function gamePage(call: Call): Content {
  const { member, platform, gameName } = found(call);
  // The button puts the answer of the bet route into the paragraph as it is, which is why bet
  // replies in plain text.
  return new Content(
    'text/html',
    `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${gameName}</title>
<body style="font:16px/1.6 sans-serif;text-align:center;padding:20vh 24px;color:#fff;background:#123">
<h1>${gameName}</h1><p>第 ${call.params.visit} 号入口</p><p id="told">${platform} 余额 ${member.wallets[platform] ?? 0}</p>
<button style="font:inherit;padding:8px 24px" onclick="fetch(location.pathname+'/bet').then(async a=>{told.textContent=await a.text()})">下注 10 元</button>`,
  );
}

const STAKE = 10;

function bet(call: Call): Content {
  const { world, member, platform, gameType } = found(call);
  // Stake and win share this reference, by which the list of bets joins them.
  const reference = `${Date.now()}${randomInt(1000)}`;
  if ((member.wallets[platform] ?? 0) < STAKE) return new Content('text/plain', '余额不足');
  // Either 0 or 19.5, at even odds.
  const won = randomInt(2) * STAKE * 1.95;
  // The stake has to be booked before the win, because betsOf takes the first entry as the bet.
  move(world, member, { wallet: platform, type: '消费', amount: -STAKE, reference, gameType });
  if (won) move(world, member, { wallet: platform, type: '中奖', amount: won, reference, gameType });
  return new Content('text/plain', `${won ? `赢得 ${won}` : '未中'}，余额 ${member.wallets[platform]}`);
}
