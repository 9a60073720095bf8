import { refuse, type Routes } from './call.ts';
import { chanceOf, choicesOf, payout } from './chances.ts';
import { chipPlays, oddsOf, type ChipPlay } from './chip-plays.ts';
import { openLottery, type Lottery } from './lotteries.ts';
import { MIN_MODE, modeOf, type Member } from './members.ts';
import { playGroups, type PlayGroup } from './plays.ts';

/** What can be played in a lottery, officially and with chips, and what it pays to this member. */
export const playConfigs: Routes = {
  'GET app/cty/game/:lotteryID': ({ params }) => playsOf(openLottery(params.lotteryID)),
  'GET app/cty/config/:lotteryID': ({ member, params }) => officialConfig(member, openLottery(params.lotteryID)),
  'GET app/cty/credit/config/:lotteryID': ({ member, params }) => chipConfig(member, openLottery(params.lotteryID)),
};

export interface OfficialPlay {
  gameName: string;
  minMode: number;
  maxMode: number;
  maxBet: number;
  maxAmount: number;
  minBonus: number;
  oddsList?: { oddsName: string; odds: number }[];
}

const MAX_BET = 100000;
const MAX_PROFIT = 400000;

/** Nobody can choose a prize mode there. */
export const isFixedMode = (lotteryID: string) => ['tjssc', 'jnd28'].includes(lotteryID);

/** Newer than most clients. */
const newPlays: Partial<Record<string, PlayGroup>> = {
  xjssc: { gameGroupID: 'sscnew', gameGroupName: '新玩法', games: [{ gameID: 'sscnew1', gameName: '九星连珠' }] },
};

/** Plays that take few bets at once. */
const smallMaxBet: Partial<Record<string, number>> = { ssc2x00011ixfs: 20, pk10q2ixfs: 20 };

/** Chip plays that are closed in one lottery. */
const closedChipPlays: Partial<Record<string, string[]>> = { xjssc: ['ssc3qxt'], jspk10: ['pk100stdxds'] };

export function playsOf({ lotteryID, lotteryGroupID }: Lottery): PlayGroup[] {
  const groups = playGroups[lotteryGroupID] ?? refuse('该彩种维护中，请稍候再试！');
  return groups.concat(newPlays[lotteryID] ?? []);
}

export function officialPlay(member: Member, { lotteryGroupID }: Lottery, gameID: string, gameName: string): OfficialPlay {
  const odds = officialOdds(gameID);
  return {
    gameName,
    minMode: MIN_MODE,
    maxMode: modeOf(member),
    maxBet: smallMaxBet[gameID] ?? MAX_BET,
    maxAmount: MAX_PROFIT,
    minBonus: payout(chanceOf(lotteryGroupID, gameID), MIN_MODE),
    ...(odds.length && { oddsList: odds.map(([oddsName, value]) => ({ oddsName, odds: value })) }),
  };
}

function officialOdds(gameID: string): [code: string, odds: number][] {
  return Object.entries(choicesOf(gameID) ?? {}).map(([code, chance]) => [code, payout(chance, MIN_MODE)]);
}

/** What one winning bet on these numbers pays, at unit 1 and multiple 1. Choices that pay differently pay the least. */
export function prizeOf(lottery: Lottery, gameID: string, betNum: string, mode: number): number {
  const codes = betNum.split(',');
  const chip = chipPlaysOf(lottery)[gameID];
  const choices = chip ? oddsOf(chip, MIN_MODE).map(({ oddsCode, odds }) => [oddsCode, odds] as const) : officialOdds(gameID);
  const odds = choices.filter(([code]) => codes.includes(code)).map(([, value]) => value);
  return ((odds.length ? Math.min(...odds) : payout(chanceOf(lottery.lotteryGroupID, gameID), MIN_MODE)) * mode) / MIN_MODE;
}

export function chipPlaysOf({ lotteryID, lotteryGroupID, gameMode }: Lottery): Record<string, ChipPlay> {
  const closed = closedChipPlays[lotteryID] ?? [];
  // A client without plays of its own for a family takes these, and can't bet on them.
  const plays = chipPlays[lotteryGroupID] ?? (gameMode === 0 ? chipPlays['ssc']! : {});
  return Object.fromEntries(Object.entries(plays).filter(([gameID]) => !closed.includes(gameID)));
}

function officialConfig(member: Member, lottery: Lottery) {
  const games = playsOf(lottery).flatMap((group) => group.games);
  return {
    lotteryName: lottery.lotteryName,
    isDragMode: isFixedMode(lottery.lotteryID) ? 0 : 1,
    games: Object.fromEntries(games.map(({ gameID, gameName }) => [gameID, officialPlay(member, lottery, gameID, gameName)])),
  };
}

function chipConfig(member: Member, lottery: Lottery) {
  const games = Object.entries(chipPlaysOf(lottery)).map(([gameID, play]) => {
    const modes = { minMode: MIN_MODE, maxMode: modeOf(member) };
    return [gameID, { gameName: play.gameName, ...modes, oddsList: oddsOf(play, MIN_MODE) }];
  });
  return { lotteryName: lottery.lotteryName, isDragMode: isFixedMode(lottery.lotteryID) ? 0 : 1, games: Object.fromEntries(games) };
}
