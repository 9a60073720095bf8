/*
 * Checks that the numbers of the animals move on at midnight in China. The clock is set a
 * millisecond before the new year and then exactly on it, with no reload between, so a list kept
 * from the old year would be caught.
 */
import { tyreGroups } from './mark-six';

/** By the calendar of China, whatever the browser says: some have the years of 2027 and 2030 a day off. */
const firstDays = [
  ['2024-02-10', '龙'],
  ['2025-01-29', '蛇'],
  ['2026-02-17', '马'],
  ['2027-02-06', '羊'],
  ['2028-01-26', '猴'],
  ['2029-02-13', '鸡'],
  ['2030-02-03', '狗'],
  ['2031-01-23', '猪'],
  ['2032-02-11', '鼠'],
  ['2033-01-31', '牛'],
  ['2034-02-19', '虎'],
  ['2053-02-19', '鸡'],
  ['2100-02-09', '猴'],
];

describe('the zodiac numbers of Mark Six', () => {
  const order = '鼠牛虎兔龙蛇马羊猴鸡狗猪';
  // Adding 11 modulo 12 is one step back without a negative index: 鼠 at 0 gives 11, which is 猪.
  const before = (animal: string) => order[(order.indexOf(animal) + 11) % 12];
  const codesOf = (groups: ReturnType<typeof tyreGroups>, name: string) => groups.find((group) => group.name === name)!.codes;

  afterEach(() => vi.useRealTimers());

  it.each(firstDays)('begin a new year on %s, also in an app that is open', (day, animal) => {
    const midnight = new Date(`${day}T00:00:00+08:00`).getTime();
    vi.useFakeTimers({ toFake: ['Date'], now: midnight - 1 });
    const lastYear = tyreGroups();
    expect(tyreGroups()).toBe(lastYear);
    expect(codesOf(lastYear, before(animal))).toEqual(['01', '13', '25', '37', '49']);
    // Next year's animal is one place ahead, group 11 of 0 to 11, hence 12, 24, 36, 48.
    expect(codesOf(lastYear, animal)).toEqual(['12', '24', '36', '48']);

    vi.setSystemTime(midnight);
    const thisYear = tyreGroups();
    expect(codesOf(thisYear, animal)).toEqual(['01', '13', '25', '37', '49']);
    expect(codesOf(thisYear, before(animal))).toEqual(['02', '14', '26', '38']);
    // The first four groups are 大, 小, 单 and 双; the twelve animals after them must share out 1 to
    // 49 without gap or overlap.
    const all = thisYear.slice(4).flatMap((group) => group.codes);
    expect(all.sort()).toEqual(Array.from({ length: 49 }, (_, index) => String(index + 1).padStart(2, '0')));
  });
});
