import { now } from '../../core/clock';
import type { CreditLotteryConfig } from '../../services/lottery.provider';

/** Quick selections of Mark Six: a name and the codes it stands for. */
export interface CodeGroup {
  name: string;
  codes: string[];
}

export enum ZodiacKey {
  MICE = 'MICE',
  CATTLE = 'CATTLE',
  TIGER = 'TIGER',
  BUNNY = 'BUNNY',
  DRAGONS = 'DRAGONS',
  SNAKE = 'SNAKE',
  HORSE = 'HORSE',
  SHEEP = 'SHEEP',
  MONKEY = 'MONKEY',
  CHICKEN = 'CHICKEN',
  DOG = 'DOG',
  PIG = 'PIG',
  NOTING = '',
}

/** In the order of the years. */
const zodiac: [animal: string, key: ZodiacKey][] = [
  ['鼠', ZodiacKey.MICE],
  ['牛', ZodiacKey.CATTLE],
  ['虎', ZodiacKey.TIGER],
  ['兔', ZodiacKey.BUNNY],
  ['龙', ZodiacKey.DRAGONS],
  ['蛇', ZodiacKey.SNAKE],
  ['马', ZodiacKey.HORSE],
  ['羊', ZodiacKey.SHEEP],
  ['猴', ZodiacKey.MONKEY],
  ['鸡', ZodiacKey.CHICKEN],
  ['狗', ZodiacKey.DOG],
  ['猪', ZodiacKey.PIG],
];

const animals = zodiac.map(([name]) => name);
const shownOrder = '牛鼠猪狗鸡猴羊马蛇龙兔虎';

const numbers = Array.from({ length: 49 }, (_, index) => index + 1);
const codesWhere = (fits: (number: number) => boolean) => numbers.filter(fits).map((number) => String(number).padStart(2, '0'));

/** On which day each lunar year from 2000 on begins: days after 20 January, in base 36. Browsers have some of them a day off. */
const firstDays = 'g4nc2k9ti6pe3lbuj8rg5nc2l9sh6oe3mbuj8qf4nc2lash6pd3mcuj8qf4nd1k9sg6pe3mbui7qg4nd2k9sh6pe4lati7qg5nc1k';
/** 4 February, the middle of them all, where the table ends. */
const MIDDLE = 'f';
const CHINA = 8 * 3600 * 1000;

/** The animal of the lunar year. Days are those of China, wherever the phone is. */
export function animalOfYear(): string {
  const today = new Date(now() + CHINA);
  const year = today.getUTCFullYear();
  const begins = Date.UTC(year, 0, 20 + parseInt(firstDays[year - 2000] ?? MIDDLE, 36));
  return animals[(year - 4 - Number(today.getTime() < begins)) % 12];
}

/** The animal by whose year the server pays, when it names the numbers of the animals beside their odds. */
export function animalToldBy(config: CreditLotteryConfig | null): string | undefined {
  const holdsOne = (oddsName: string) => oddsName.split(',').some((number) => Number(number) === 1);
  const odds = Object.values(config?.games ?? {}).flatMap(({ oddsList }) => oddsList);
  return odds.find(({ oddsCode, oddsName }) => animals.includes(oddsCode) && holdsOne(oddsName))?.oddsCode;
}

/** What these odds say of the animals isn't what the calendar says: they are from before a new year, or a clock is wrong. */
export function isOfAnotherYear(config: CreditLotteryConfig | null): boolean {
  const told = animalToldBy(config);
  return !!told && told !== animalOfYear();
}

const made: Record<string, ReturnType<typeof numberGroups>> = {};

/** One and the same list as long as the year lasts. */
export const tyreGroups = (animal = animalOfYear()) => (made[animal] ??= numberGroups(animal));

/** The year's own animal holds 1, 13, 25, 37 and 49, the one before it 2, 14, … */
function numberGroups(own: string): (CodeGroup & { key?: ZodiacKey })[] {
  const ofAnimals = [...shownOrder].map((name) => {
    const place = animals.indexOf(name);
    const group = (animals.indexOf(own) - place + 12) % 12;
    return { codes: codesWhere((number) => (number - 1) % 12 === group), name, key: zodiac[place][1] };
  });
  return [
    { codes: codesWhere((number) => number >= 25), name: '大' },
    { codes: codesWhere((number) => number < 25), name: '小' },
    { codes: codesWhere((number) => number % 2 === 1), name: '单' },
    { codes: codesWhere((number) => number % 2 === 0), name: '双' },
    ...ofAnimals,
  ];
}

const groups = (rows: Record<string, string>): CodeGroup[] =>
  Object.entries(rows).map(([name, codes]) => ({ name, codes: codes.split(' ') }));

const kinds = ['大', '小', '单', '双', '合单', '合双'];
const waves = ['红', '绿', '蓝'];

export const ordersList: CodeGroup[] = [
  ...kinds.map((kind) => ({ name: kind, codes: waves.map((wave) => wave + kind) })),
  ...waves.map((wave) => ({ name: `${wave}波`, codes: kinds.map((kind) => wave + kind) })),
];

export const zodiacList = groups({
  大肖: '鼠 牛 虎 兔 龙 蛇',
  小肖: '马 羊 狗 猪 猴 鸡',
  男肖: '鼠 龙 虎 牛 马 猴 狗',
  女肖: '兔 蛇 羊 鸡 猪',
  吉美生肖: '兔 龙 蛇 马 羊 鸡',
  凶丑生肖: '鼠 牛 虎 猴 狗 猪',
  阳性生肖: '牛 虎 兔 羊 猴 鸡',
  阴性生肖: '鼠 龙 蛇 马 狗 猪',
  野外六兽: '鼠 虎 兔 龙 蛇 猴',
  家内六畜: '牛 马 羊 鸡 狗 猪',
  '五行属金-猴鸡': '猴 鸡',
  '五行属木-虎兔': '虎 兔',
  '五行属水-鼠猪': '鼠 猪',
  '五行属火-蛇马': '蛇 马',
  '五行属土-牛龙羊狗': '牛 龙 羊 狗',
});

export const mantissaList = groups({
  大: '5尾 6尾 7尾 8尾 9尾',
  小: '0尾 1尾 2尾 3尾 4尾',
  单: '1尾 3尾 5尾 7尾 9尾',
  双: '0尾 2尾 4尾 6尾 8尾',
});
