/*
 * Describes chip bets on four kinds of draw: what can be picked, how likely it is to win, and how
 * bets and hits are counted. Small helpers build choices and judges, and chip joins them into the
 * tables exported as chipPlays. A judge sees the drawn digits or balls as a list of texts, which
 * at narrows to the places that a play is about. Most tables are fixed once the module has loaded,
 * but the animal plays depend on the date in China and work out their choices when read.
 */
import { among, at, choose, combinations, dragon, each, isSide, noneOf, sides, sum, type Judge } from './wins.ts';

/** What a member can put chips on. */
interface Choice {
  code: string;
  name: string;
  /**
   * Between 0 and 1, partly rounded: 0.4095 is 1 - 0.9^5, the chance that a digit turns up among
   * five.
   */
  chance: number;
}

export interface ChipPlay extends Judge {
  gameName: string;
  choices: Choice[];
}

/** Every so many choices make a bet; single ones are placed one by one. */
const combined = (picks: number, { hits }: Judge): Judge => ({
  // Four codes at two picks make 6 bets. With single picks exactly one code is a bet, and two
  // codes count as none.
  count: ([codes]) => (picks > 1 ? combinations(codes.length, picks) : Number(codes.length === 1)),
  hits,
});
/**
 * The count from combined replaces any that the judge has, so a judge with hits alone will do
 * here.
 */
const chip = (gameName: string, choices: Choice[], judge: Judge, picks = 1) => ({ gameName, choices, ...combined(picks, judge) });

/** Choices whose names say it all. */
const evenly = (codes: string[], chance: number) => codes.map((code) => ({ code, name: code, chance }));
const choices = (chances: Record<string, number>) => Object.entries(chances).flatMap(([code, chance]) => evenly([code], chance));
/**
 * Both ends are included, and a start just past the end gives an empty list, which carPairs relies
 * on for its last car.
 */
const numbers = (from: number, to: number, width = 0) =>
  Array.from({ length: to - from + 1 }, (_, index) => String(from + index).padStart(width, '0'));

const SIDES = choices({ 大: 0.5, 小: 0.5, 单: 0.5, 双: 0.5 });
const DRAGONS = choices({ 龙: 0.45, 虎: 0.45, 和: 0.1 });
/**
 * The order matters: pcddxt takes the first three. The names must match those that pattern
 * compares with.
 */
const PATTERNS = choices({ 豹子: 0.01, 顺子: 0.06, 对子: 0.27, 半顺: 0.36, 杂六: 0.3 });
const BULLS = [...choices({ 无牛: 0.36 }), ...evenly('牛一 牛二 牛三 牛四 牛五 牛六 牛七 牛八 牛九 牛牛'.split(' '), 0.064)];

const sideOfSum = (firstBig: number) => each((code, drawn) => isSide(code, sum(drawn), firstBig));

/** What three digits are. Nine and zero are neighbours. */
const pattern = each((code, digits) => {
  const different = [...new Set(digits)].map(Number);
  if (different.length < 3) return code === (different.length === 1 ? '豹子' : '对子');
  // Differences of 1 or 9 are neighbours, 9 being possible for 0 and 9 alone.
  const neighbours = choose(different, 2).filter(([one, other]) => [1, 9].includes(Math.abs(one - other)));
  // Three different digits have at most two neighbouring pairs: 9, 0, 1 has two and is 顺子; 1, 2, 7
  // has one and is 半顺.
  return code === ['杂六', '半顺', '顺子'][neighbours.length];
});

/** When three of the digits make a full ten, the other two decide. */
const bull = each((code, drawn) => {
  const isFull = choose(drawn, 3).some((digits) => sum(digits) % 10 === 0);
  // The full three add nothing to the last digit, so the sum of all five will do: 1, 2, 7, 4, 9
  // makes 23, thus 牛三. A remainder of 0 is 牛牛.
  return code === (isFull ? '牛' + '牛一二三四五六七八九'[sum(drawn) % 10] : '无牛');
});

const nths = ['1st', '2nd', '3rd', '4th', '5th'];

const fiveDigits: Record<string, ChipPlay> = {
  ...Object.fromEntries(
    nths.map((nth, place) => [`ssc${nth}dwd`, chip(`第${place + 1}球`, evenly(numbers(0, 9), 0.1), at([place], among(1)))]),
  ),
  ...Object.fromEntries(nths.map((nth, place) => [`ssc${nth}lmp`, chip(`第${place + 1}球`, SIDES, at([place], sides(5)))])),
  ssc3qxt: chip('前三形态', PATTERNS, at([0, 1, 2], pattern)),
  ssc3zxt: chip('中三形态', PATTERNS, at([1, 2, 3], pattern)),
  ssc3hxt: chip('后三形态', PATTERNS, at([2, 3, 4], pattern)),
  ssc2qhz: chip('前二和值', SIDES, at([0, 1], sideOfSum(10))),
  ssc2hhz: chip('后二和值', SIDES, at([3, 4], sideOfSum(10))),
  ssc5qhz: chip('五星和值', SIDES, sideOfSum(23)),
  ...Object.fromEntries(
    choose([0, 1, 2, 3, 4], 2).map(([one, other]) => [
      `ssc${'wqbsg'[one]}${'wqbsg'[other]}lh`,
      chip(`${'万千百十个'[one]}${'万千百十个'[other]}龙虎`, DRAGONS, at([one, other], dragon)),
    ]),
  ),
  ssc5z1: chip('全5中1', evenly(numbers(0, 9), 0.4095), among(1)),
  ssc5douniu: chip('斗牛', BULLS, bull),
};

const carPlaces = ['冠军', '亚军', '季军', '第四名', '第五名', '第六名', '第七名', '第八名', '第九名', '第十名'];
/**
 * The digit after pk10 counts places from zero, in step with carPlaces: pk100st is 冠军.
 */
const carIDs = ['0st', '1nd', '2rd', '3th', '4th', '5th', '6th', '7th', '8th', '9th'].map((nth) => `pk10${nth}`);
/**
 * The smaller car comes first, so each of the 45 pairs is there once, from 1-2 to 9-10.
 */
const carPairs = numbers(1, 10).flatMap((first, index) => numbers(index + 2, 10).map((second) => `${first}-${second}`));
/**
 * A total of 5 comes from 1-4 and 2-3, which gives it a chance of 2/45.
 */
const pairsTo = (total: string) => carPairs.filter((pair) => sum(pair.split('-')) === Number(total)).length;
/**
 * The order of the two cars doesn't matter. Both sides become numbers because pairs are written
 * without the leading zero that car codes have.
 */
const isPair = each((pair, drawn) => pair.split('-').every((car) => drawn.map(Number).includes(Number(car))));
const isSumOrSide = each((code, drawn) => code === String(sum(drawn)) || isSide(code, sum(drawn), 12));

const tenCars: Record<string, ChipPlay> = {
  ...Object.fromEntries(
    carIDs.map((id, place) => [`${id}dwd`, chip(carPlaces[place], evenly(numbers(1, 10, 2), 0.1), at([place], among(1)))]),
  ),
  ...Object.fromEntries(carIDs.map((id, place) => [`${id}dxds`, chip(carPlaces[place], SIDES, at([place], sides(6)))])),
  pk10gyfs: chip('冠亚组合', evenly(carPairs, 1 / 45), at([0, 1], isPair)),
  pk10gyhz: chip('冠亚和值', [...numbers(3, 19).flatMap((code) => evenly([code], pairsTo(code) / 45)), ...SIDES], at([0, 1], isSumOrSide)),
};

/** Of the thousand draws of three digits, those with this sum. */
const waysTo = (total: string) => numbers(0, 999, 3).filter((digits) => sum([...digits]) === Number(total)).length;
/**
 * The sums 0, 13, 14 and 27 have no colour and take 152 of the thousand draws, which leaves about
 * 0.28 for each colour. A sum of 7 leaves 1 and is 绿.
 */
const isColour = each((code, drawn) => ![0, 13, 14, 27].includes(sum(drawn)) && code[0] === '红绿蓝'[sum(drawn) % 3]);

const threeDigits: Record<string, ChipPlay> = {
  pcdddxds: chip('大小单双', SIDES, sideOfSum(14)),
  pcddhhdxds: chip(
    '混合大小单双',
    evenly(['大单', '大双', '小单', '小双'], 0.25),
    each((code, drawn) => [...code].every((side) => isSide(side, sum(drawn), 14))),
  ),
  pcddjdjx: chip(
    '极大极小',
    evenly(['极大', '极小'], 0.056),
    each((code, drawn) => (code === '极大' ? sum(drawn) >= 22 : sum(drawn) <= 5)),
  ),
  pcddsb: chip('色波', evenly(['红波', '绿波', '蓝波'], 0.28), isColour),
  pcddxt: chip('形态', PATTERNS.slice(0, 3), pattern),
  pcddtm: chip(
    '特码',
    numbers(0, 27).flatMap((code) => evenly([code], waysTo(code) / 1000)),
    each((code, drawn) => code === String(sum(drawn))),
  ),
  pcddqw: chip(
    '趣味',
    evenly(['全大', '全小', '全单', '全双'], 0.125),
    each((code, drawn) => drawn.every((digit) => isSide(code[1], Number(digit), 5))),
  ),
};

const BALLS = numbers(1, 49, 2);
const ANIMALS = [...'鼠牛虎兔龙蛇马羊猴鸡狗猪'];
/** First days of the lunar years, from a year of the rat on: twelve in each row. */
const NEW_YEARS = [
  '2020-01-25 2021-02-12 2022-02-01 2023-01-22 2024-02-10 2025-01-29 2026-02-17 2027-02-06 2028-01-26 2029-02-13 2030-02-03 2031-01-23',
  '2032-02-11 2033-01-31 2034-02-19 2035-02-08 2036-01-28 2037-02-15 2038-02-04 2039-01-24 2040-02-12 2041-02-01 2042-01-22 2043-02-10',
  '2044-01-30 2045-02-17 2046-02-06 2047-01-26 2048-02-14 2049-02-02 2050-01-23 2051-02-11 2052-02-01 2053-02-19 2054-02-08 2055-01-28',
].flatMap((row) => row.split(' '));
/** What an animal stands for changes at midnight in China. */
const animalOf = (ball: string) => {
  // Moving the clock on by eight hours and reading the UTC date gives China's date, whatever the
  // server's time zone.
  const today = new Date(Date.now() + 8 * 3600_000).toISOString().slice(0, 10);
  // ISO dates sort as text. The new year's day itself already belongs to the new year.
  const year = NEW_YEARS.findLastIndex((day) => day <= today);
  // Ball 01 has the animal of the year, and higher balls go back through the years. In 2025 after
  // the new year the index is 5, so 01 is 蛇 and 02 is 龙. Adding 60, a multiple of 12, keeps the
  // remainder from being negative for ball 49.
  return ANIMALS[(year - Number(ball) + 1 + 60) % 12];
};

/** Choices that stand for several balls; their names list these. */
const sets = (codes: string[], holds: (code: string, ball: string) => boolean, chance = (balls: string[]) => balls.length / 49) =>
  codes.map((code) => {
    const balls = BALLS.filter((ball) => holds(code, ball));
    return { code, name: balls.join(), chance: chance(balls) };
  });

/**
 * Balls are looked up as parts of these texts, which works because all have two digits and a space
 * between them.
 */
const colours: Record<string, string> = {
  红: '01 02 07 08 12 13 18 19 23 24 29 30 34 35 40 45 46',
  蓝: '03 04 09 10 14 15 20 25 26 31 36 37 41 42 47 48',
  绿: '05 06 11 16 17 21 22 27 28 32 33 38 39 43 44 49',
};
const digitSum = (ball: string) => sum([...ball]);
const isHalfWave = (code: string, ball: string) => {
  const side = code.slice(1);
  const fits = side.startsWith('合') ? isSide(side[1], digitSum(ball), 7) : isSide(side, Number(ball), 25);
  // 49 is listed as 绿 but wins no half wave. Ball 29 wins 红大, 红单 and, as its digits make 11, 红合单.
  return colours[code[0]].includes(ball) && ball !== '49' && fits;
};
const halfWaves = Object.keys(colours).flatMap((colour) => ['大', '小', '单', '双', '合单', '合双'].map((side) => colour + side));
const tails = numbers(0, 9).map((digit) => `${digit}尾`);

/** What is drawn are the animals of the balls. */
const animals = (gameName: string, chance: number, { hits }: Judge, picks = 1): ChipPlay => ({
  gameName,
  // A getter, because the balls of an animal change with the lunar year. Copying a play with a
  // spread would freeze the choices at that moment.
  get choices() {
    return sets(
      ANIMALS,
      (animal, ball) => animalOf(ball) === animal,
      () => chance,
    );
  },
  ...combined(picks, { hits: (rows, drawn) => hits(rows, drawn.map(animalOf)) }),
});
const balls = (gameName: string, chance: number, judge: Judge, picks = 1) => chip(gameName, evenly(BALLS, chance), judge, picks);

const first = (judge: Judge) => at([0, 1, 2, 3, 4, 5], judge);
const special = at([6], among(1));
/**
 * A bet wins with the special ball and one of the first six, so the hits multiply: the special and
 * two others make 1 * 2 = 2.
 */
const specialAndOther: Judge = { hits: (rows, drawn) => special.hits(rows, drawn) * first(among(1)).hits(rows, drawn) };
const twoOfThree: Judge = {
  hits: ([row], numbers) => {
    const drawn = row.filter((ball) => numbers.includes(ball)).length;
    // Bets with exactly two drawn balls, plus those with three. Five picks with three drawn win 3
    // * 2 + 1 = 7 of their 10 bets.
    return combinations(drawn, 2) * (row.length - drawn) + combinations(drawn, 3);
  },
};

/**
 * Places 0 to 5 are the ordinary balls and place 6 is the special one; plays without first or at
 * look at all that is drawn.
 */
const markSix: Record<string, ChipPlay> = {
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((nth) => [`zhengma${nth}`, balls(`正码${nth}`, 1 / 49, at([nth - 1], among(1)))])),
  tema: balls('特码', 1 / 49, special),
  duping: balls('独平', 6 / 49, first(among(1))),
  banbo: chip(
    '半波',
    sets(halfWaves, isHalfWave),
    each((code, drawn) => isHalfWave(code, drawn[6])),
  ),
  texiao: animals('特肖', 1 / 12, special),
  yixiao: animals('一肖', 0.46, among(1)),
  liuxiao: animals('六肖', 0.5, at([6], among(6)), 6),
  weishu: chip(
    '尾数',
    sets(
      tails,
      (tail, ball) => ball[1] === tail[0],
      () => 0.5,
    ),
    each((tail, drawn) => drawn.some((ball) => ball[1] === tail[0])),
  ),
  bz5: balls('五不中', 0.45, noneOf(5), 5),
  bz6: balls('六不中', 0.38, noneOf(6), 6),
  bz7: balls('七不中', 0.31, noneOf(7), 7),
  bz8: balls('八不中', 0.26, noneOf(8), 8),
  bz9: balls('九不中', 0.22, noneOf(9), 9),
  bz10: balls('十不中', 0.18, noneOf(10), 10),
  lm2qz: balls('二全中', 0.0128, first(among(2)), 2),
  lm2zt: balls('二中特', 0.0179, among(2), 2),
  lm2tc: balls('特串', 0.0051, specialAndOther, 2),
  lm3qz: balls('三全中', 0.0011, first(among(3)), 3),
  lm3z2: balls('三中二', 0.036, first(twoOfThree), 3),
  lm4qz: balls('四全中', 0.0001, first(among(4)), 4),
  erlxz: animals('二连肖中', 0.2, among(2), 2),
  erlxbz: animals('二连肖不中', 0.28, noneOf(2), 2),
  sanlxz: animals('三连肖中', 0.08, among(3), 3),
  sanlxbz: animals('三连肖不中', 0.14, noneOf(3), 3),
  silxz: animals('四连肖中', 0.03, among(4), 4),
  silxbz: animals('四连肖不中', 0.046, noneOf(4), 4),
};

export const chipPlays = { fiveDigits, tenCars, threeDigits, mark6: markSix };
