import { refuse, type Routes } from './call.ts';
import { chipPlays, type ChipPlay } from './chip-plays.ts';
import { familyOf } from './families.ts';
import { openLottery, type Lottery } from './lotteries.ts';
import { MIN_MODE, modeOf, type Member } from './members.ts';
import type { Play, PlayGroup } from './plays.ts';
import { onePlace } from './wins.ts';

/** What can be played in a lottery, officially and with chips, and what it pays to this member. */
export const playConfigs: Routes = {
  'GET app/cty/game/:lotteryID': ({ params }) =>
    groupsOf(openLottery(params.lotteryID)).map((group) => ({
      ...group,
      games: group.games.map(({ gameID, gameName }) => ({ gameID, gameName })),
    })),
  'GET app/cty/config/:lotteryID': ({ member, params }) => officialConfig(member, openLottery(params.lotteryID)),
  'GET app/cty/credit/config/:lotteryID': ({ member, params }) => chipConfig(member, openLottery(params.lotteryID)),
};

const MAX_BET = 100000;
const MAX_PROFIT = 400000;

/** Nobody can choose a prize mode there. */
export const isFixedMode = (lotteryID: string) => ['tjssc', 'jnd28'].includes(lotteryID);

/** Newer than most clients. */
const newPlays: Partial<Record<string, PlayGroup>> = {
  xjssc: {
    gameGroupID: 'sscnew',
    gameGroupName: '新玩法',
    games: [{ gameID: 'sscnew1', gameName: '九星连珠', chance: 0.5, choices: [], ...onePlace }],
  },
};

/** Plays that take few bets at once. */
const smallMaxBet: Partial<Record<string, number>> = { ssc2x00011ixfs: 20, pk10q2ixfs: 20 };

/** Chip plays that are closed in one lottery. */
const closedChipPlays: Partial<Record<string, string[]>> = { xjssc: ['ssc3qxt'], jspk10: ['pk100stdxds'] };

function groupsOf({ lotteryID, lotteryGroupID }: Lottery): PlayGroup[] {
  const groups = familyOf(lotteryGroupID).plays ?? refuse('该彩种维护中，请稍候再试！');
  return groups.concat(newPlays[lotteryID] ?? []);
}

const playsOf = (lottery: Lottery): Play[] => groupsOf(lottery).flatMap(({ games }) => games);

export const playOf = (lottery: Lottery, gameID: string, chips: boolean): Play | ChipPlay | undefined =>
  chips ? chipPlaysOf(lottery)[gameID] : playsOf(lottery).find((play) => play.gameID === gameID);

export const maxBetOf = (gameID: string) => smallMaxBet[gameID] ?? MAX_BET;

/** What a bet of 1 yuan pays when it wins, at the lowest prize mode. Mode 2000 would be a fair game. */
const payout = (chance: number) => Math.round(MIN_MODE / 2 / chance) / 1000;

/** What one winning bet on these numbers pays, at unit 1 and multiple 1. Choices that pay differently pay the least. */
export function prizeOf(play: Play | ChipPlay, betNum: string, mode: number): number {
  const codes = betNum.split(',');
  const chosen = play.choices.filter(({ code }) => codes.includes(code)).map(({ chance }) => chance);
  return (payout(Math.max(...(chosen.length || !('chance' in play) ? chosen : [play.chance]))) * mode) / MIN_MODE;
}

export function chipPlaysOf({ lotteryID, lotteryGroupID, gameMode }: Lottery): Record<string, ChipPlay> {
  const closed = closedChipPlays[lotteryID] ?? [];
  // A client without plays of its own for a family takes these, and can't bet on them.
  const plays = familyOf(lotteryGroupID).chips ?? (gameMode === 0 ? chipPlays.fiveDigits : {});
  return Object.fromEntries(Object.entries(plays).filter(([gameID]) => !closed.includes(gameID)));
}

function officialConfig(member: Member, lottery: Lottery) {
  const games = playsOf(lottery).map(({ gameID, gameName, chance, choices }) => {
    const limits = { minMode: MIN_MODE, maxMode: modeOf(member), maxBet: maxBetOf(gameID), maxAmount: MAX_PROFIT };
    const oddsList = choices.map((choice) => ({ oddsName: choice.code, odds: payout(choice.chance) }));
    return [gameID, { gameName, ...limits, minBonus: payout(chance), ...(choices.length && { oddsList }) }];
  });
  return { lotteryName: lottery.lotteryName, isDragMode: isFixedMode(lottery.lotteryID) ? 0 : 1, games: Object.fromEntries(games) };
}

function chipConfig(member: Member, lottery: Lottery) {
  const games = Object.entries(chipPlaysOf(lottery)).map(([gameID, { gameName, choices }]) => {
    const oddsList = choices.map(({ code, name, chance }) => ({ oddsCode: code, oddsName: name, odds: payout(chance) }));
    return [gameID, { gameName, minMode: MIN_MODE, maxMode: modeOf(member), oddsList }];
  });
  return { lotteryName: lottery.lotteryName, isDragMode: isFixedMode(lottery.lotteryID) ? 0 : 1, games: Object.fromEntries(games) };
}
