/*
 * Describes the official plays of several kinds of lottery as tables that give a play its name,
 * its chance and the judge that counts its winning bets. onDigits() and onNumbers() build sets of
 * plays for a number of places; some() picks from a set, puts an id and a name in front and can
 * narrow the judge to certain places. withPrefix() turns a finished table into groups with full
 * ids. Chance and judge are written separately but belong together: prizes are worked out from the
 * chance, so changing how a play is won means changing both.
 */
import * as wins from './wins.ts';
import { at, choose, combinations, each, isSide, sum, timesOf, when, type Judge } from './wins.ts';

/** An official play. */
export interface Play extends Judge {
  /**
   * playOf() searches by this id alone, so it has to be unique across the groups of a lottery.
   */
  gameID: string;
  gameName: string;
  /** How likely one bet wins. */
  chance: number;
  /** The same of each choice, where they pay differently. */
  choices: { code: string; chance: number }[];
}

/** The plays that the picker shows under one heading. */
export interface PlayGroup {
  gameGroupID: string;
  gameGroupName: string;
  games: Play[];
}

/** By what their ids add to a prefix. A chance may go by choice. */
type Plays = Record<string, [name: string, chance: number | Record<string, number>, judge: Judge]>;
/** The keys are ids and names of groups. */
type Table = Record<string, Plays>;

/**
 * A group's key is split at the space, so neither half can contain one: the prefix ssc with "5x
 * 五星" gives the id ssc5x and the name 五星. Plays get the prefix but not the group's id.
 */
export const withPrefix = (prefix: string, table: Table): PlayGroup[] =>
  Object.entries(table).map(([group, plays]) => {
    const [id, gameGroupName] = group.split(' ');
    return { gameGroupID: prefix + id, gameGroupName, games: Object.entries(plays).map(([play, row]) => toPlay(prefix + play, ...row)) };
  });

/**
 * The tables are built on import, so a misspelt play in one of their lists stops the program at
 * the start.
 */
function missing(gameID: string): never {
  throw new Error(`platform/api/plays.ts: "${gameID}" has nothing that says how it is won`);
}

/**
 * The default for the judge runs only when none was given. Where chances go by choice, the play
 * takes the highest of them, which yields the lowest prize: 0.45, 0.45 and 0.1 give 0.45.
 * Otherwise choices stays empty and prizeOf() falls back on the chance.
 */
function toPlay(gameID: string, gameName: string, chances: number | Record<string, number>, judge: Judge = missing(gameID)): Play {
  if (typeof chances === 'number') return { gameID, gameName, chance: chances, choices: [], ...judge };
  const choices = Object.entries(chances).map(([code, chance]) => ({ code, chance }));
  return { gameID, gameName, chance: Math.max(...Object.values(chances)), choices, ...judge };
}

/** Some of these plays with more before their ids and names, each looking at its own places. */
const some = (wanted: string, plays: Plays, id: string, name: string, look = (judge: Judge) => judge): Plays =>
  Object.fromEntries(
    wanted.split(' ').map((play) => {
      const [ending, chance, judge] = plays[play] ?? missing(id + play);
      return [id + play, [name + ending, chance, look(judge)]];
    }),
  );

/**
 * Rules out numbers that are all the same but lets a pair among three through: 3 3 7 is mixed, 3 3
 * 3 isn't.
 */
const isMixed = (numbers: string[]) => new Set(numbers).size > 1;
const atLeast = (times: number) => each((code, numbers) => timesOf(code, numbers) >= times);
/** A choice that stands for many bets, of which one can win. */
const oneOf = (wins: (code: string, numbers: string[]) => boolean): Judge => ({ hits: each(wins).hits });
const isSum = (code: string, numbers: string[]) => Number(code) === sum(numbers);
const isSpan = (code: string, numbers: string[]) => Number(code) === Math.max(...numbers.map(Number)) - Math.min(...numbers.map(Number));

/** How likely so many different digits all come. */
const containing = (digits: number, places: number) =>
  sum([0, 1, 2, 3].map((absent) => (-1) ** absent * combinations(digits, absent) * (1 - absent / 10) ** places));

/** What can be bet on so many digits. */
function onDigits(places: number): Plays {
  // How likely one exact order is, 0.001 for three places. Other rows multiply it by the number of
  // orders that win.
  const order = 10 ** -places;
  // Groups of three hold pairs too, which come half as often.
  const group = (places === 2 ? 2 : 6) * order;
  // The key tells how often the digits repeat, the value in how many orders they can stand: 221 is
  // two pairs and a single digit, 5! / (2! * 2!) = 30. The value also forms the id, here ux30, so
  // two patterns of the same length can't share one.
  const orders = { 11111: 120, 2111: 60, 221: 30, 311: 20, 32: 10, 41: 5, 1111: 24, 211: 12, 22: 6, 31: 4 };
  // The digits of a pattern add up to its length, so 221 belongs to five places and 22 to four.
  const groups = Object.entries(orders).filter(([pattern]) => sum([...pattern]) === places);
  // Not all rows fit every number of places: u3 and u6 are worked out for three digits, the ux
  // rows without a number for two or three, and dxds for two. The lists of wanted plays have to
  // keep to that.
  return {
    ixfs: ['直选复式', order, wins.inOrder(places, true)],
    ixds: ['直选单式', order, wins.typedInOrder],
    ixzh: ['直选组合', order, wins.endings],
    ixhz: ['直选和值', order, oneOf(isSum)],
    ixkd: ['直选跨度', order, oneOf(isSpan)],
    ...Object.fromEntries(groups.map(([pattern, ways]) => [`ux${ways}`, [`组选${ways}`, ways * order, wins.repeated(pattern)]])),
    u3fs: ['组三复式', 3 * order, when('21', wins.among(2))],
    u3ds: ['组三单式', 3 * order, wins.typedInAnyOrder],
    u3dt: ['组三胆拖', 3 * order, when('21', wins.among(2))],
    u3hz: ['组三和值', 3 * order, when('21', oneOf(isSum))],
    u6fs: ['组六复式', 6 * order, wins.among(3)],
    u6ds: ['组六单式', 6 * order, wins.typedInAnyOrder],
    u6dt: ['组六胆拖', 6 * order, wins.among(3)],
    u6hz: ['组六和值', 6 * order, when('111', oneOf(isSum))],
    uxfs: ['组选复式', group, wins.among(2)],
    uxds: ['组选单式', group, wins.typedInAnyOrder],
    uxhz: ['组选和值', group, oneOf((code, numbers) => isSum(code, numbers) && isMixed(numbers))],
    uxbd: ['组选包胆', group, oneOf((code, numbers) => numbers.includes(code) && isMixed(numbers))],
    uxhh: ['混合组选', group, wins.typedInAnyOrder],
    '1mbdw': ['一码', containing(1, places), wins.among(1)],
    '2mbdw': ['二码', containing(2, places), wins.among(2)],
    '3mbdw': ['三码', containing(3, places), wins.among(3)],
    dxds: ['大小单双', 0.25, wins.sides(5)],
  };
}

/**
 * A 1 marks a place that counts. The same text goes into the ids, such as 2x00011ixfs, so changing
 * it changes those as well.
 */
const stars = { 五星: '11111', 前四: '11110', 后四: '01111', 前三: '11100', 中三: '01110', 后三: '00111', 前二: '11000', 后二: '00011' };

/** At some places of five. */
function star(name: keyof typeof stars, wanted: string): Plays {
  const places = wins.marked(stars[name]);
  return some(wanted, onDigits(places.length), places.length + 'x' + stars[name], name, (judge) => at(places, judge));
}

/** At places that the member ticks; one play has a row for each place instead. */
const ticked = (places: number, name: string, wanted: string): Plays => ({
  ...some(wanted, onDigits(places), `${places}r`, name, (judge) => wins.anywhere(places, judge)),
  [`${places}rixfs`]: [`${name}直选复式`, 10 ** -places, wins.inPlace(places)],
});

/**
 * Makes one play for each of the ten pairs of places. Places 0 and 4 with the ending lh give
 * qw2wglh, named 万个龙虎和, so both strings must keep the order of the places.
 */
const dragons = (ending: string, name: string, chance: number | Record<string, number>, judge: Judge): Plays =>
  Object.fromEntries(
    choose([0, 1, 2, 3, 4], 2).map(([first, second]) => [
      `qw2${'wqbsg'[first]}${'wqbsg'[second]}${ending}`,
      ['万千百十个'[first] + '万千百十个'[second] + name, chance, at([first, second], judge)],
    ]),
  );

/** So many different digits come as many times together. */
const together = (digits: number): Judge => ({
  // Adds up how often the chosen digits come, so one can make up for another: 3 and 7 win on 3 3 1
  // 2 9 though no 7 came. A row of 3, 7 and 8 holds three pairs, of which two win there.
  hits: ([row], numbers) => choose(row, digits).filter((chosen) => sum(chosen.map((code) => timesOf(code, numbers))) >= digits).length,
});

const fourStar = 'ixfs ixds ixzh ux24 ux12 ux6 ux4';
const threeStar = 'ixfs ixds ixhz ixkd ixzh u3fs u3dt u6fs u3ds u6ds u6dt uxhz uxbd uxhh';
const twoStar = 'ixfs ixds ixhz ixkd uxfs uxds uxhz uxbd';

/**
 * Chances written as plain decimals are rounded: a given digit comes at least once in five places
 * with 1 - 0.9 ** 5 = 0.4095. The sum of five digits runs from 0 to 45, so parting it at 23 leaves
 * both sides equally likely.
 */
export const fiveDigits: Table = {
  '5x 五星': {
    ...star('五星', 'ixfs ixds ixzh ux120 ux60 ux30 ux20 ux10 ux5'),
    '5x11111zhdxds': ['五星总和大小单双', 0.5, each((code, numbers) => isSide(code[2], sum(numbers), 23))],
  },
  'q4 前四': star('前四', fourStar),
  'h4 后四': star('后四', fourStar),
  'q3 前三': star('前三', threeStar),
  'z3 中三': star('中三', threeStar),
  'h3 后三': star('后三', threeStar),
  'q2 前二': star('前二', twoStar),
  'h2 后二': star('后二', twoStar),
  'dwd 定位胆': { '1xdwd': ['定位胆', 0.1, wins.onePlace] },
  'bdw 不定位': {
    ...{ ...star('前三', '1mbdw'), ...star('中三', '1mbdw'), ...star('后三', '1mbdw') },
    ...{ ...star('前三', '2mbdw'), ...star('中三', '2mbdw'), ...star('后三', '2mbdw') },
    ...{ ...star('前四', '1mbdw 2mbdw'), ...star('后四', '1mbdw 2mbdw'), ...star('五星', '1mbdw 2mbdw 3mbdw') },
    '5x111112mjc': ['五星二码计次', 0.2627, together(2)],
    '5x111113mjc': ['五星三码计次', 0.1631, together(3)],
  },
  'dxds 大小单双': { ...star('前二', 'dxds'), ...star('后二', 'dxds') },
  'qw 趣味': {
    qw1yffs: ['一帆风顺', 0.4095, atLeast(1)],
    qw2hscs: ['好事成双', 0.0815, atLeast(2)],
    qw3sxbx: ['三星报喜', 0.0086, atLeast(3)],
    qw4sjfc: ['四季发财', 0.0005, atLeast(4)],
  },
  'lh 龙虎和': dragons('lh', '龙虎和', { 龙: 0.45, 虎: 0.45, 和: 0.1 }, wins.dragon),
  'newlh 龙虎': dragons('newlh', '龙虎', 0.5, wins.dragonOrTiger),
  'r4 任选四': ticked(4, '任四', 'ixfs ixds ux24 ux12 ux6 ux4'),
  'r3 任选三': ticked(3, '任三', 'ixfs ixds ixhz u3fs u6fs uxhh uxhz'),
  'r2 任选二': ticked(2, '任二', 'ixfs ixds ixhz uxfs uxds uxhz'),
};

const direct = 'ixfs ixds';
const [first, second, third] = [0, 1, 2].map((place) => at([place], wins.onePlace));

/**
 * Sums below 9 come in 165 of 1000 draws, as do sums above 18; those in between lose. 拖拉机 needs
 * three digits running up or down in steps of one, 16 cases, and the space in its string keeps 899
 * and 998 from matching where the two runs would meet.
 */
export const threeDigits: Table = {
  'q3 三星': { ...some(direct, onDigits(3), 'q3', ''), ...some('ixhz u3fs u3dt u6fs u6dt uxhh u3hz u6hz', onDigits(3), '', '') },
  'q2 前二': some(direct, onDigits(2), 'q2', '前二', (judge) => at([0, 1], judge)),
  'h2 后二': some(direct, onDigits(2), 'h2', '后二', (judge) => at([1, 2], judge)),
  'dwd 定位胆': { dwd1: ['百位', 0.1, first], dwd2: ['十位', 0.1, second], dwd3: ['个位', 0.1, third] },
  'qw 趣味': {
    bdw: ['不定位', 0.271, atLeast(1)],
    dxhz: ['和值大小', 0.165, each((code, numbers) => (code === '大' ? sum(numbers) > 18 : sum(numbers) < 9))],
    qwjo: ['奇偶', 0.125, each((code, numbers) => numbers.every((number) => Number(number) % 2 === Number(code === '奇')))],
    qwtlj: ['拖拉机', 0.016, each((_, numbers) => '0123456789 9876543210'.includes(numbers.join('')))],
  },
};

/** What can be bet on so many places, where no number comes twice. */
function onNumbers(places: number, of: number): Plays {
  // Three places out of eleven numbers make 165 groups, so 1/165, and each group has six orders,
  // so 1/990 for one of them.
  const group = 1 / combinations(of, places);
  // The list holds the factorials of 0 to 5, so more than five places would give NaN.
  const order = group / [1, 1, 2, 6, 24, 120][places];
  return {
    ixfs: ['直选复式', order, wins.inOrder(places, false)],
    ixds: ['直选单式', order, wins.typedInOrder],
    uxfs: ['组选复式', group, wins.among(places)],
    uxdt: ['组选胆拖', group, wins.among(places)],
    hz: ['和值', group, oneOf(isSum)],
    bdw: ['不定位', places / of, atLeast(1)],
  };
}

export function race(cars: number): Table {
  const front = (places: number, name: string, wanted = direct) =>
    some(wanted, onNumbers(places, cars), `q${places}`, name, (judge) => at([0, 1, 2, 3, 4].slice(0, places), judge));
  // Hides the outer ticked(), which is for digits. Here no number comes twice, so the chances come
  // from onNumbers().
  const ticked = (places: number, name: string, wanted = direct) =>
    some(wanted, onNumbers(places, cars), `r${places}`, name, (judge) => wins.anywhere(places, judge));
  // One more than half, since cars are numbered from 1: ten cars part at 6, where digits part at
  // 5. The halves are equal only when cars is even.
  const side = (place: number) => at([place], wins.sides(cars / 2 + 1));
  return {
    'q 猜名次': {
      q1ixfs: ['冠军', 1 / cars, first],
      ...{ ...front(2, '冠亚军'), ...front(3, '前三名'), ...front(4, '前四名'), ...front(5, '前五名') },
    },
    'dwd 定位胆': { dwd: ['定位胆', 1 / cars, wins.onePlace] },
    'dxds 大小单双': {
      ...{ '1xdx': ['冠军大小', 0.5, side(0)], '2xdx': ['亚军大小', 0.5, side(1)], '3xdx': ['季军大小', 0.5, side(2)] },
      ...{ '1xds': ['冠军单双', 0.5, side(0)], '2xds': ['亚军单双', 0.5, side(1)], '3xds': ['季军单双', 0.5, side(2)] },
    },
    'hz 和值': { ...front(2, '冠亚', 'hz'), ...front(3, '冠亚季', 'hz') },
    'r 任选': { ...ticked(2, '任二'), ...ticked(3, '任三'), ...ticked(2, '任二', 'hz'), ...ticked(3, '任三', 'hz') },
  };
}

/**
 * The dwd entry replaces the whole group from race() but keeps its position, because a repeated
 * key stays where it first stood. 龙虎 is an even chance, as two cars can't have the same number and
 * there is no tie.
 */
export const tenCars: Table = {
  ...race(10),
  'dwd 定位胆': {
    dwd: ['定位胆', 0.1, wins.onePlace],
    dwd0: ['前五定位胆', 0.1, wins.onePlace],
    dwd1: ['后五定位胆', 0.1, at([5, 6, 7, 8, 9], wins.onePlace)],
  },
  'lh 龙虎': {
    '1xlh': ['一V十', 0.5, at([0, 9], wins.dragon)],
    '2xlh': ['二V九', 0.5, at([1, 8], wins.dragon)],
    '3xlh': ['三V八', 0.5, at([2, 7], wins.dragon)],
    '4xlh': ['四V七', 0.5, at([3, 6], wins.dragon)],
    '5xlh': ['五V六', 0.5, at([4, 5], wins.dragon)],
  },
};

const numerals = [...'一二三四五六七八'];

/** Some numbers of which all are drawn, or all that are drawn are among them. */
const freePicks = (id: string, way: string, [from, to]: number[], [drawn, of]: number[], judge = wins.among): Plays =>
  Object.fromEntries(
    numerals.slice(from - 1, to).map((numeral, index) => {
      const picks = from + index;
      // Names count at most five right ones, as in 七中五 for seven picks.
      const hits = Math.min(picks, 5);
      // The smaller set has to lie wholly within the larger. With 5 of 11 drawn, two picks win at
      // 10/55, while seven picks have to include all five drawn numbers, 21/462.
      const [fewer, more] = [Math.min(picks, drawn), Math.max(picks, drawn)];
      const chance = combinations(more, fewer) / combinations(of, fewer);
      return [`${id}${picks}z${hits}`, [`${numeral}中${numerals[hits - 1]}${way}`, chance, judge(picks)]];
    }),
  );

/** At any two places side by side. */
const adjacent = ({ hits }: Judge): Judge => ({
  // slice(1) shifts the index by one, so before points at the left neighbour of number. Eight
  // numbers give seven such pairs, hence the 7 in the chances: 7 / (20 * 19) for a pair in order.
  hits: (rows, numbers) => sum(numbers.slice(1).map((number, before) => hits(rows, [numbers[before], number]))),
});

/**
 * Eight of twenty numbers are drawn, none twice. Three exact places win at 1 / (20 * 19 * 18) =
 * 1/6840, and six times as often when the order doesn't matter.
 */
export const eightNumbers: Table = {
  'dwd 定位胆': Object.fromEntries(
    numerals.map((numeral, place) => [`dwd${place + 1}x`, [`第${numeral}位`, 1 / 20, at([place], wins.onePlace)]]),
  ),
  'lz 连直连组': {
    q2ixfs: ['二连直', 7 / 380, adjacent(wins.inOrder(2, false))],
    q2uxfs: ['二连组', 7 / 190, adjacent(wins.among(2))],
    q3ixfs: ['前三直选', 1 / 6840, at([0, 1, 2], wins.inOrder(3, false))],
    h3ixfs: ['后三直选', 1 / 6840, at([5, 6, 7], wins.inOrder(3, false))],
    q3uxfs: ['前三组选', 1 / 1140, at([0, 1, 2], wins.among(3))],
    h3uxfs: ['后三组选', 1 / 1140, at([5, 6, 7], wins.among(3))],
  },
  'rx 任选': freePicks('rx', '', [1, 5], [8, 20]),
  'dt 胆拖': freePicks('dt', '胆拖', [2, 5], [8, 20]),
};

const part = (id: string, name: string, places: number[], wanted = 'ixfs ixds uxfs uxdt') =>
  some(wanted, onNumbers(places.length, 11), id, name, (judge) => at(places, judge));
const chances = (ways: Record<string, number>, of: number) =>
  Object.fromEntries(Object.entries(ways).map(([code, way]) => [code, way / of]));

/**
 * There are 462 ways to draw 5 of 11. Six of the numbers are odd, so two odd and three even come
 * in 15 * 10 = 150 of them. 猜中数 asks for the middle number: 06 has five below and five above, 10 *
 * 10 = 100. Sorting as text works because the numbers have two digits.
 */
export const fiveNumbers: Table = {
  'q3 前三': part('q3m', '前三', [0, 1, 2]),
  'z3 中三': part('z3m', '中三', [1, 2, 3]),
  'h3 后三': part('h3m', '后三', [2, 3, 4]),
  'q2 前二': part('q2m', '前二', [0, 1]),
  'h2 后二': part('h2m', '后二', [3, 4]),
  'bdw 不定位': {
    ...part('q3', '前三', [0, 1, 2], 'bdw'),
    ...part('z3', '中三', [1, 2, 3], 'bdw'),
    ...part('h3', '后三', [2, 3, 4], 'bdw'),
  },
  'dwd 定位胆': { '1xdwd': ['定位胆', 1 / 11, wins.onePlace] },
  'qw 趣味': {
    qwds: [
      '定单双',
      chances({ '0单5双': 1, '1单4双': 30, '2单3双': 150, '3单2双': 200, '4单1双': 75, '5单0双': 6 }, 462),
      each((code, numbers) => Number(code[0]) === numbers.filter((number) => Number(number) % 2).length),
    ],
    qwzs: [
      '猜中数',
      chances({ '03': 28, '04': 63, '05': 90, '06': 100, '07': 90, '08': 63, '09': 28 }, 462),
      each((code, numbers) => numbers.toSorted()[2] === code),
    ],
  },
  'rxfs 任选复式': freePicks('rxfs', '复式', [1, 8], [5, 11]),
  'rxds 任选单式': freePicks('rxds', '单式', [1, 8], [5, 11], wins.typedAmong),
  'rxdt 任选胆拖': freePicks('rxdt', '胆拖', [2, 8], [5, 11]),
};

/**
 * How many of the 216 throws give each sum; the first entry belongs to 3, the last to 18.
 */
const sumsOfDice = Object.fromEntries([1, 3, 6, 10, 15, 21, 25, 27, 27, 25, 21, 15, 10, 6, 3, 1].map((ways, index) => [index + 3, ways]));
/** A row for pairs, written twice, and one for what comes with them. */
const pairAndOne: Judge = {
  // Joins the pairs with the single numbers: 11 and 22 with 3 make the bets 113 and 223. Without a
  // second row there are no bets and so no hits.
  hits: ([pairs, others = []], numbers) =>
    wins.typedInAnyOrder.hits([pairs.flatMap((pair) => others.map((other) => pair + other))], numbers),
};

/**
 * Chances count the 216 ordered throws: a given number comes at least twice in 15 + 1 = 16 of
 * them, two given different numbers both come in 30. The 三连号 plays compare in order although their
 * chances count all six orders of a run, so they rely on the dice coming sorted upwards.
 */
export const dice: Table = {
  'hz 和值': { '3xhz': ['和值', chances(sumsOfDice, 216), each(isSum)] },
  '3th 三同号': {
    '3thbz': ['三同号单选', 1 / 216, wins.typedInOrder],
    '3thtx': ['三同号通选', 6 / 216, each((_, numbers) => !isMixed(numbers))],
  },
  '2th 二同号': {
    '2thbz': ['二同号单选', 3 / 216, pairAndOne],
    '2thfs': ['二同号复选', 16 / 216, each(([die], numbers) => timesOf(die, numbers) > 1)],
  },
  '3bt 三不同号': { '3btbz': ['三不同号标准', 6 / 216, wins.among(3)], '3btdt': ['三不同号胆拖', 6 / 216, wins.among(3)] },
  '2bt 二不同号': { '2btbz': ['二不同号标准', 30 / 216, wins.among(2)], '2btdt': ['二不同号胆拖', 30 / 216, wins.among(2)] },
  '3lh 三连号': {
    '3lhtx': ['三连号通选', 24 / 216, each((_, numbers) => '123456'.includes(numbers.join('')))],
    '3lhbz': ['三连号单选', 6 / 216, wins.typedInOrder],
  },
};
