import { payout } from './chances.ts';

/** What a member can put chips on. */
interface Choice {
  code: string;
  name: string;
  chance: number;
}

export interface ChipPlay {
  gameName: string;
  choices: Choice[];
  /** Whether a choice came. Without it, chance decides. */
  wins?: (code: string, drawn: string[]) => boolean;
}

/** Choices whose names say it all. */
const evenly = (codes: string[], chance: number) => codes.map((code) => ({ code, name: code, chance }));
const choices = (chances: Record<string, number>) => Object.entries(chances).flatMap(([code, chance]) => evenly([code], chance));
const numbers = (from: number, to: number, width = 0) =>
  Array.from({ length: to - from + 1 }, (_, index) => String(from + index).padStart(width, '0'));
const sum = (drawn: string[]) => drawn.reduce((total, code) => total + Number(code), 0);

const SIDES = choices({ 大: 0.5, 小: 0.5, 单: 0.5, 双: 0.5 });
const DRAGONS = choices({ 龙: 0.45, 虎: 0.45, 和: 0.1 });

const isSide = (code: string, number: number, firstBig: number) =>
  ({ 大: number >= firstBig, 小: number < firstBig, 单: number % 2 === 1, 双: number % 2 === 0 })[code] ?? false;

function position(index: number, name: string, codes: string[]): ChipPlay {
  return { gameName: name, choices: evenly(codes, 1 / codes.length), wins: (code, drawn) => drawn[index] === code };
}

function sides(index: number, name: string, firstBig: number): ChipPlay {
  return { gameName: name, choices: SIDES, wins: (code, drawn) => isSide(code, Number(drawn[index]), firstBig) };
}

function dragon(first: number, second: number, name: string): ChipPlay {
  const wins = (code: string, drawn: string[]) =>
    code === (drawn[first] > drawn[second] ? '龙' : drawn[first] < drawn[second] ? '虎' : '和');
  return { gameName: name, choices: DRAGONS, wins };
}

const PATTERNS = choices({ 豹子: 0.01, 顺子: 0.06, 对子: 0.27, 半顺: 0.36, 杂六: 0.3 });
const ordinals = ['1st', '2nd', '3rd', '4th', '5th', '6th', '7th', '8th', '9th'];
const places = { w: '万', q: '千', b: '百', s: '十', g: '个' };
const placeLetters = Object.keys(places) as (keyof typeof places)[];
const pairs = placeLetters.flatMap((first, index) => placeLetters.slice(index + 1).map((second) => [first, second] as const));

const fiveDigits: Record<string, ChipPlay> = {
  ...Object.fromEntries(ordinals.slice(0, 5).map((nth, index) => [`ssc${nth}dwd`, position(index, `第${index + 1}球`, numbers(0, 9))])),
  ...Object.fromEntries(ordinals.slice(0, 5).map((nth, index) => [`ssc${nth}lmp`, sides(index, `第${index + 1}球`, 5)])),
  ssc3qxt: { gameName: '前三形态', choices: PATTERNS },
  ssc3zxt: { gameName: '中三形态', choices: PATTERNS },
  ssc3hxt: { gameName: '后三形态', choices: PATTERNS },
  ssc2qhz: { gameName: '前二和值', choices: SIDES, wins: (code, drawn) => isSide(code, sum(drawn.slice(0, 2)), 10) },
  ssc2hhz: { gameName: '后二和值', choices: SIDES, wins: (code, drawn) => isSide(code, sum(drawn.slice(3)), 10) },
  ssc5qhz: { gameName: '五星和值', choices: SIDES, wins: (code, drawn) => isSide(code, sum(drawn), 23) },
  ...Object.fromEntries(
    pairs.map(([first, second]) => [
      `ssc${first}${second}lh`,
      dragon(placeLetters.indexOf(first), placeLetters.indexOf(second), `${places[first]}${places[second]}龙虎`),
    ]),
  ),
  ssc5z1: { gameName: '全5中1', choices: evenly(numbers(0, 9), 0.4095), wins: (code, drawn) => drawn.includes(code) },
  ssc5douniu: {
    gameName: '斗牛',
    choices: [
      ...choices({ 无牛: 0.36 }),
      ...evenly(
        [...'一二三四五六七八九牛'].map((digit) => `牛${digit}`),
        0.064,
      ),
    ],
  },
};

const carPlaces = ['冠军', '亚军', '季军', '第四名', '第五名', '第六名', '第七名', '第八名', '第九名', '第十名'];
const carIDs = ['0st', '1nd', '2rd', '3th', '4th', '5th', '6th', '7th', '8th', '9th'].map((nth) => `pk10${nth}`);
const carPairs = numbers(1, 10).flatMap((first, index) => numbers(index + 2, 10).map((second) => `${first}-${second}`));

const tenCars: Record<string, ChipPlay> = {
  ...Object.fromEntries(carIDs.map((id, index) => [`${id}dwd`, position(index, carPlaces[index], numbers(1, 10, 2))])),
  ...Object.fromEntries(carIDs.map((id, index) => [`${id}dxds`, sides(index, carPlaces[index], 6)])),
  pk10gyfs: {
    gameName: '冠亚组合',
    choices: evenly(carPairs, 1 / 45),
    wins: (code, drawn) =>
      code ===
      drawn
        .slice(0, 2)
        .map(Number)
        .sort((a, b) => a - b)
        .join('-'),
  },
  pk10gyhz: {
    gameName: '冠亚和值',
    choices: [
      ...numbers(3, 19).flatMap((code) => evenly([code], carPairs.filter((pair) => sum(pair.split('-')) === Number(code)).length / 45)),
      ...SIDES,
    ],
    wins: (code, drawn) => code === String(sum(drawn.slice(0, 2))) || isSide(code, sum(drawn.slice(0, 2)), 12),
  },
};

/** Of the thousand draws of three digits, those with this sum. */
const waysTo = (total: number) => numbers(0, 999, 3).filter((digits) => sum([...digits]) === total).length;

const threeDigits: Record<string, ChipPlay> = {
  pcdddxds: { gameName: '大小单双', choices: SIDES, wins: (code, drawn) => isSide(code, sum(drawn), 14) },
  pcddhhdxds: {
    gameName: '混合大小单双',
    choices: evenly(['大单', '大双', '小单', '小双'], 0.25),
    wins: (code, drawn) => [...code].every((side) => isSide(side, sum(drawn), 14)),
  },
  pcddjdjx: {
    gameName: '极大极小',
    choices: choices({ 极大: 0.056, 极小: 0.056 }),
    wins: (code, drawn) => (code === '极大' ? sum(drawn) >= 22 : sum(drawn) <= 5),
  },
  pcddsb: {
    gameName: '色波',
    choices: choices({ 红波: 0.28, 绿波: 0.28, 蓝波: 0.28 }),
    wins: (code, drawn) => ![0, 13, 14, 27].includes(sum(drawn)) && code[0] === '红绿蓝'[sum(drawn) % 3],
  },
  pcddxt: { gameName: '形态', choices: choices({ 豹子: 0.01, 顺子: 0.06, 对子: 0.27 }) },
  pcddtm: {
    gameName: '特码',
    choices: numbers(0, 27).flatMap((code) => evenly([code], waysTo(Number(code)) / 1000)),
    wins: (code, drawn) => code === String(sum(drawn)),
  },
  pcddqw: { gameName: '趣味', choices: choices({ 全大: 0.125, 全小: 0.125, 全单: 0.125, 全双: 0.125 }) },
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
  const today = new Date(Date.now() + 8 * 3600_000).toISOString().slice(0, 10);
  const year = NEW_YEARS.findLastIndex((day) => day <= today);
  return ANIMALS[(year - Number(ball) + 1 + 60) % 12];
};

/** Choices that stand for several balls; their names list these. */
const sets = (codes: string[], holds: (code: string, ball: string) => boolean, chance = (balls: string[]) => balls.length / 49) =>
  codes.map((code) => {
    const balls = BALLS.filter((ball) => holds(code, ball));
    return { code, name: balls.join(), chance: chance(balls) };
  });

const colours: Record<string, string> = {
  红: '01 02 07 08 12 13 18 19 23 24 29 30 34 35 40 45 46',
  蓝: '03 04 09 10 14 15 20 25 26 31 36 37 41 42 47 48',
  绿: '05 06 11 16 17 21 22 27 28 32 33 38 39 43 44 49',
};
const digitSum = (ball: string) => sum([...ball]);
const isHalfWave = (code: string, ball: string) => {
  const side = code.slice(1);
  const fits = side.startsWith('合') ? isSide(side[1], digitSum(ball), 7) : isSide(side, Number(ball), 25);
  return colours[code[0]].includes(ball) && ball !== '49' && fits;
};
const halfWaves = Object.keys(colours).flatMap((colour) => ['大', '小', '单', '双', '合单', '合双'].map((side) => colour + side));
const tails = numbers(0, 9).map((digit) => `${digit}尾`);

const animals = (gameName: string, chance: number, wins?: ChipPlay['wins']): ChipPlay => ({
  gameName,
  get choices() {
    return sets(
      ANIMALS,
      (animal, ball) => animalOf(ball) === animal,
      () => chance,
    );
  },
  wins,
});
const balls = (gameName: string, chance: number): ChipPlay => ({ gameName, choices: evenly(BALLS, chance) });

const markSix: Record<string, ChipPlay> = {
  ...Object.fromEntries(numbers(1, 6).map((nth, index) => [`zhengma${nth}`, position(index, `正码${nth}`, BALLS)])),
  tema: position(6, '特码', BALLS),
  duping: { ...balls('独平', 6 / 49), wins: (code, drawn) => drawn.slice(0, 6).includes(code) },
  banbo: { gameName: '半波', choices: sets(halfWaves, isHalfWave), wins: (code, drawn) => isHalfWave(code, drawn[6]) },
  texiao: animals('特肖', 1 / 12, (code, drawn) => animalOf(drawn[6]) === code),
  yixiao: animals('一肖', 0.46, (code, drawn) => drawn.some((ball) => animalOf(ball) === code)),
  liuxiao: animals('六肖', 0.5),
  weishu: {
    gameName: '尾数',
    choices: sets(
      tails,
      (tail, ball) => ball[1] === tail[0],
      () => 0.5,
    ),
    wins: (tail, drawn) => drawn.some((ball) => ball[1] === tail[0]),
  },
  bz5: balls('五不中', 0.45),
  bz6: balls('六不中', 0.38),
  bz7: balls('七不中', 0.31),
  bz8: balls('八不中', 0.26),
  bz9: balls('九不中', 0.22),
  bz10: balls('十不中', 0.18),
  lm2qz: balls('二全中', 0.0128),
  lm2zt: balls('二中特', 0.0179),
  lm2tc: balls('特串', 0.0051),
  lm3qz: balls('三全中', 0.0011),
  lm3z2: balls('三中二', 0.036),
  lm4qz: balls('四全中', 0.0001),
  erlxz: animals('二连肖中', 0.2),
  erlxbz: animals('二连肖不中', 0.28),
  sanlxz: animals('三连肖中', 0.08),
  sanlxbz: animals('三连肖不中', 0.14),
  silxz: animals('四连肖中', 0.03),
  silxbz: animals('四连肖不中', 0.07),
};

/** By lottery group. The others have no chip plays. */
export const chipPlays: Partial<Record<string, Record<string, ChipPlay>>> = {
  ssc: fiveDigits,
  gpssc: fiveDigits,
  pk10: tenCars,
  pcdd: threeDigits,
  mark6: markSix,
};

/** How many choices make one bet, in the plays where a bet combines several. */
export const picksPerBet: Partial<Record<string, number>> = {
  ...{ lm2qz: 2, lm2zt: 2, lm2tc: 2, erlxz: 2, erlxbz: 2, lm3qz: 3, lm3z2: 3, sanlxz: 3, sanlxbz: 3, lm4qz: 4, silxz: 4, silxbz: 4 },
  ...{ liuxiao: 6, bz5: 5, bz6: 6, bz7: 7, bz8: 8, bz9: 9, bz10: 10 },
};

export function oddsOf({ choices }: ChipPlay, mode: number): { oddsCode: string; oddsName: string; odds: number }[] {
  return choices.map(({ code, name, chance }) => ({ oddsCode: code, oddsName: name, odds: payout(chance, mode) }));
}
