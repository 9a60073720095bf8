import { tyreGroups } from './mark-six';

describe('the zodiac numbers of Mark Six', () => {
  it.each([
    ['2024-02-01', '兔'],
    ['2024-02-10', '龙'],
    ['2025-01-28', '龙'],
    ['2026-12-22', '马'],
    ['2027-02-07', '羊'],
  ])('on %s the year belongs to %s', (day, animal) => {
    const groups = tyreGroups(new Date(`${day}T12:00:00`)).slice(4);
    const codesOf = (name: string) => groups.find((group) => group.name === name)!.codes;
    const order = '鼠牛虎兔龙蛇马羊猴鸡狗猪';
    const neighbour = (step: number) => order[(order.indexOf(animal) + step + 12) % 12];
    expect(codesOf(animal)).toEqual(['01', '13', '25', '37', '49']);
    expect(codesOf(neighbour(-1))).toEqual(['02', '14', '26', '38']);
    expect(codesOf(neighbour(1))).toEqual(['12', '24', '36', '48']);
    expect(groups.flatMap((group) => group.codes).sort()).toEqual(
      Array.from({ length: 49 }, (_, index) => String(index + 1).padStart(2, '0')),
    );
  });
});
