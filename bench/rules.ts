/*
 * Bundles the client's rules and runs them here without a browser, timing how long the bet check
 * takes for large inputs. Typed numbers are compared with merely splitting the same text and
 * putting it into a set, taps on full rows with one millisecond.
 */
import type * as Rules from '../src/app/rules/game-factory';
import { type BenchRow, ONE_MILLISECOND, loadModule, medianTime } from './measure.ts';

export async function benchRules(): Promise<BenchRow[]> {
  const { getContext } = (await loadModule<typeof Rules>('rules/game-factory.ts')).gameFactory;
  const count = (group: string, play: string, betNum: string) => {
    const gameConfig = { minBonus: 1.8, minMode: 1800 };
    const input = { gameConfig, betNum, subID: '1,1,1,1,1', multiCount: 1, mode: 1900, unit: 1 };
    // The input is built beforehand; only looking up the play and checking it fall into the time.
    return () => getContext(group, play)!.onSelectCheck(input);
  };

  const fiveDigits = typedNumbers(5);
  const threeDigits = typedNumbers(3);
  const fullRow = '0,1,2,3,4,5,6,7,8,9';
  const fiveFullRows = Array(5).fill(fullRow).join('|');
  const allCars = '01,02,03,04,05,06,07,08,09,10';
  return [
    {
      name: 'count 100,000 typed five-digit numbers',
      value: medianTime(count('ssc', 'ssc5x11111ixds', fiveDigits)),
      yardstick: medianTime(() => new Set(fiveDigits.split(','))),
      limit: 3,
    },
    {
      name: 'count 100,000 typed three-digit groups',
      value: medianTime(count('ssc', 'ssc3x11100uxhh', threeDigits)),
      yardstick: medianTime(() => new Set(threeDigits.split(','))),
      limit: 3,
    },
    {
      name: 'tap on five full rows of ten digits',
      value: medianTime(count('ssc', 'ssc4rixfs', fiveFullRows)),
      yardstick: ONE_MILLISECOND,
      limit: 16,
    },
    {
      name: 'tap on five full rows of ten cars',
      value: medianTime(count('pk10', 'pk10q5ixfs', Array(5).fill(allCars).join('|'))),
      yardstick: ONE_MILLISECOND,
      limit: 16,
    },
  ];
}

/** 100,000 numbers in scattered order, joined as a player's text arrives at the engine. */
function typedNumbers(digits: number): string {
  // 38,197 shares no factor with 10, so five digits give each number from 0 to 99999 once: 00000,
  // 38197, 76394, 14591 and so on. With three digits the same steps give 000, 197, 394, and each
  // number comes 100 times.
  const numbers = Array.from({ length: 100_000 }, (_, index) => (index * 38_197) % 10 ** digits);
  return numbers.map((number) => String(number).padStart(digits, '0')).join(',');
}
