/*
 * Times how long the trend tables take to build from a hundred made-up draws, measured against one
 * millisecond.
 */
import type * as Trends from '../src/app/store/open-code-trend/trend-tables';
import { type BenchRow, ONE_MILLISECOND, loadModule, medianTime } from './measure.ts';
import type { OpenCode } from '../src/app/core/issue-info';

export async function benchTrends(): Promise<BenchRow[]> {
  const { buildTrendTables } = await loadModule<typeof Trends>('store/open-code-trend/trend-tables.ts');
  const draws = Array.from({ length: 100 }, (_, index) => {
    // Index 3 gives 114591 % 100000 = 14591, so '1,4,5,9,1'; padding turns index 0 into
    // '0,0,0,0,0'.
    const openCode = [...String((index * 38_197) % 100_000).padStart(5, '0')].join();
    return { issueNO: String(20261222100 - index), openCode } as OpenCode;
  });
  return [
    {
      name: 'build the 23 trend tables of 100 draws',
      value: medianTime(() => buildTrendTables(draws, 'ssc')),
      yardstick: ONE_MILLISECOND,
      limit: 16,
    },
  ];
}
