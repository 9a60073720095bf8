import { chanceOf } from './chances.ts';
import { chipPlays, picksPerBet } from './chip-plays.ts';
import { seeded } from './numbers.ts';

/** What was bet on, in the words of the member: codes joined by ",", rows by "|". */
export interface Picks {
  issueNO: string;
  lottery: { lotteryID: string; lotteryGroupID: string };
  gameID: string;
  betNum: string;
  betCount: number;
  /** Bet with chips. */
  chips: boolean;
}

type Rows = string[][];

/** How to judge a play by its numbers: how many bets they make, and how many of these win. */
interface Judge {
  count?: (rows: Rows) => number;
  hits: (rows: Rows, drawn: string[]) => number;
}

/** The first that fits counts. Other plays are left to chance. */
const judges: [id: RegExp, judge: (found: string[], drawn: number) => Judge][] = [
  [/^[a-z]{3}\dx([01]{5})ixfs$/, ([, mask]) => inOrder(marked(mask), true)],
  [/^[a-z]{3}\dx([01]{5})ixds$/, ([, mask]) => typedInOrder(marked(mask))],
  [/^(?:fc3d|pcdd)([qzh])(\d)ixfs$/, ([, part, places], drawn) => inOrder(partOf(part, Number(places), drawn), true)],
  [/^(?:pk\d+|syxw|klsf(?=.3))([qzh])(\d)m?ixfs$/, ([, part, places], drawn) => inOrder(partOf(part, Number(places), drawn), false)],
  [/^(?:fc3d|pcdd|pk\d+|syxw)([qzh])(\d)m?ixds$/, ([, part, places], drawn) => typedInOrder(partOf(part, Number(places), drawn))],
  [/^pk10dwd1$/, () => atPlaces(5)],
  [/^(?:fc3d|pcdd|klsf)dwd(\d)x?$/, ([, place]) => atPlaces(Number(place) - 1)],
  [/dwd0?$/, () => atPlaces(0)],
  [/^[a-z]{3}qw2(.)(.)(?:new)?lh$/, ([, first, second]) => dragons('wqbsg'.indexOf(first), 'wqbsg'.indexOf(second))],
  [/^pk10(\d)xlh$/, ([, place]) => dragons(Number(place) - 1, 10 - Number(place))],
  [/^pk(10|6)(\d)xd[xs]$/, ([, cars, place]) => side(Number(place) - 1, Number(cars) / 2 + 1)],
  [
    /^k33xhz$/,
    () => ({ count: codes, hits: ([row], drawn) => Number(row.includes(String(drawn.reduce((sum, code) => sum + Number(code), 0)))) }),
  ],
];

/** How many bets the numbers make, where that is known. */
export function countOf(gameID: string, betNum: string): number | undefined {
  return judgeOf(gameID, 0)?.count?.(rowsOf(betNum));
}

/** How many of an order's bets win. */
export function hitsOf(picks: Picks, openCode: string): number {
  const drawn = openCode.split(',');
  if (picks.chips) return chipHits(picks, drawn);
  const judge = judgeOf(picks.gameID, drawn.length);
  return judge ? judge.hits(rowsOf(picks.betNum), drawn) : byChance(picks, chanceOf(picks.lottery.lotteryGroupID, picks.gameID));
}

function chipHits(picks: Picks, drawn: string[]): number {
  const play = chipPlays[picks.lottery.lotteryGroupID]?.[picks.gameID];
  if (!play) return 0;
  if (play.wins && !picksPerBet[picks.gameID]) return Number(play.wins(picks.betNum, drawn));
  return byChance(picks, play.choices.find(({ code }) => picks.betNum.split(',').includes(code))?.chance ?? 0);
}

/** The same bet on the same issue always ends the same way. */
function byChance({ lottery, issueNO, betNum, betCount }: Picks, chance: number): number {
  return Number(seeded(`${lottery.lotteryID} ${issueNO} ${betNum}`)() < Math.min(betCount * chance, 0.8));
}

function judgeOf(gameID: string, drawn: number): Judge | undefined {
  for (const [id, judge] of judges) {
    const found = id.exec(gameID);
    if (found) return judge(found, drawn);
  }
  return undefined;
}

function rowsOf(betNum: string): Rows {
  return betNum.split('|').map((row) => row.split(',').filter(Boolean));
}

function marked(mask: string): number[] {
  return [...mask].flatMap((mark, index) => (mark === '1' ? index : []));
}

/** The first places, those in the middle, or the last. */
function partOf(part: string, places: number, drawn: number): number[] {
  const from = { q: 0, z: (drawn - places) / 2 }[part] ?? drawn - places;
  return Array.from({ length: places }, (_, index) => from + index);
}

/** One code of each row. Where no number is drawn twice, none stands twice in a bet either. */
function inOrder(places: number[], twice: boolean): Judge {
  const ways = ([row, ...rows]: Rows, taken: string[] = []): number =>
    row.filter((code) => twice || !taken.includes(code)).reduce((sum, code) => sum + (rows.length ? ways(rows, [...taken, code]) : 1), 0);
  return {
    count: (rows) => (rows.length === places.length ? ways(rows) : 0),
    hits: (rows, drawn) => Number(places.every((place, row) => rows[row]?.includes(drawn[place]))),
  };
}

function typedInOrder(places: number[]): Judge {
  return {
    count: codes,
    hits: ([entries], drawn) => entries.filter((entry) => entry.replace(/\D/g, '') === places.map((place) => drawn[place]).join('')).length,
  };
}

/** A row for each place from the first one on. */
function atPlaces(first: number): Judge {
  return { count: codes, hits: (rows, drawn) => rows.filter((row, index) => row.includes(drawn[first + index])).length };
}

function dragons(first: number, second: number): Judge {
  const result = (drawn: string[]) => (drawn[first] > drawn[second] ? '龙' : drawn[first] < drawn[second] ? '虎' : '和');
  return { count: codes, hits: ([row], drawn) => Number(row.includes(result(drawn))) };
}

function side(place: number, firstBig: number): Judge {
  const fits = (code: string, number: number) =>
    ({ 大: number >= firstBig, 小: number < firstBig, 单: number % 2 === 1, 双: number % 2 === 0 })[code];
  return { count: codes, hits: ([row], drawn) => row.filter((code) => fits(code, Number(drawn[place]))).length };
}

function codes(rows: Rows): number {
  return rows.flat().length;
}
