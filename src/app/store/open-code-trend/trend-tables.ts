/*
 * Turns raw draws into the trend tables of a lottery's family. The layout supplies the codes and
 * the groups of options; each option becomes one table, whose kind depends on its group. All three
 * kinds go through `buildRows` and differ in the function that picks the values drawn for a row.
 * There each code has a `Column` that is fed draw by draw, oldest first, and gives the omission
 * for the cell at once and the statistics at the end.
 */
import { splitCodes } from '../../core/helpers/draw-codes';
import type { OpenCode } from '../../core/issue-info';
import { CODES_LHH, Codes } from '../../rules/lottery-util';
import type { TrendConfig, TrendOption } from '../../rules/trend-layout';
import { getTrendLayout } from './trend-configs';
import { STATISTICS, TrendRow, TrendTable, TrendType } from './trend-table';

/**
 * Given out by an option's place in its group, so every group starts with the first colour and a
 * sixth option gets it again.
 */
const COLORS = ['#e44e43', '#a44fc8', '#73855e', '#885c4c', '#456a80'];

interface Draw {
  issueNO: string;
  openCode: string;
  numbers: readonly string[];
}

/** Every table of the lottery's family, in the order of their numbers. The draws come newest first. */
export function buildTrendTables(openCodes: readonly OpenCode[], lotteryGroupID: string): TrendTable[] {
  const { codes, configs } = getTrendLayout(lotteryGroupID);
  // `map` has made a new array, so `reverse` leaves the caller's draws in their order. Oldest
  // first is needed because omissions and runs grow from draw to draw.
  const draws = openCodes.map(({ issueNO, openCode }) => ({ issueNO, openCode, numbers: splitCodes(openCode) })).reverse();
  return configs.flatMap(({ name, items }) =>
    items.map((option, index) => ({ ...buildTable(name, option, index, draws, codes), color: COLORS[index % COLORS.length] })),
  );
}

/**
 * For single positions `index` is also the position in the draw, so the items of that group have
 * to be listed in the order of the positions. The other two kinds take theirs from `targetIndexs`.
 */
function buildTable(group: TrendConfig['name'], { targetIndexs = [] }: TrendOption, index: number, draws: readonly Draw[], codes: Codes) {
  switch (group) {
    case '单号走势':
      return { type: TrendType.SINGLE_UNIT, trands: buildSingleUnitTable(draws, codes, index) };
    case '多号走势':
      return { type: TrendType.HMFB, trands: buildHmfbTable(draws, codes, targetIndexs) };
    case '龙虎和':
      return { type: TrendType.LHH, trands: buildLhhTable(draws, targetIndexs), ranges: targetIndexs };
  }
}

const buildSingleUnitTable = (draws: readonly Draw[], codes: Codes, position: number) =>
  buildRows(TrendType.SINGLE_UNIT, draws, codes, (numbers) => [numbers[position]]);

const buildHmfbTable = (draws: readonly Draw[], codes: Codes, positions: readonly number[]) =>
  buildRows(TrendType.HMFB, draws, codes, (numbers) => positions.map((position) => numbers[position]));

const buildLhhTable = (draws: readonly Draw[], [first, second]: readonly number[]) =>
  buildRows(TrendType.LHH, draws, CODES_LHH, (numbers) => [compare(numbers[first], numbers[second])]);

function compare(first?: string, second?: string): string | undefined {
  // A missing number gives undefined, which makes `buildRows` leave the table empty. The code "0"
  // passes, being a non-empty string.
  if (!first || !second) return undefined;
  if (Number(first) > Number(second)) return '龙';
  return Number(first) < Number(second) ? '虎' : '和';
}

/** One column per code, one row per draw. A table that lacks something of a single draw would mislead: it stays empty. */
function buildRows(
  type: TrendType,
  draws: readonly Draw[],
  codes: Codes,
  drawnIn: (numbers: readonly string[]) => (string | undefined)[],
): TrendRow[] {
  // Made anew for every table, so no count carries over to another table or a later build.
  const columns = codes.map(() => new Column());
  const rows: TrendRow[] = [];
  if (type !== TrendType.LHH) rows.push({ subIssueNO: null, openCode: null, trends: codes.map((code) => ({ code, isTarget: false })) });

  for (const { issueNO, openCode, numbers } of draws) {
    const drawn = drawnIn(numbers);
    // One draw without an issue number or a needed number empties the whole table, rows already
    // built included. Other tables of the same draws may still be complete.
    if (!issueNO || !drawn.every(Boolean)) return [];
    const trends = codes.map((code, index) => {
      // Counts repeats within the draw: 3,5,3 gives 2 for code 3, but the column below is told of
      // a single hit.
      const num = drawn.filter((number) => number === code).length;
      const isTarget = num > 0;
      // Changes the column, so it has to run exactly once per draw and code, also where the cell
      // shows the code instead of the omission.
      const omission = columns[index].add(isTarget);
      const cell = { code: isTarget ? code : String(omission), isTarget };
      return type === TrendType.HMFB ? { ...cell, num } : cell;
    });
    // The issue "202612220451" is shown as "0451期".
    rows.push({ subIssueNO: `${issueNO.slice(-4)}期`, openCode, trends });
  }

  const named = (name: string) => (type === TrendType.LHH ? { subIssueNO: null, openCode: name } : { subIssueNO: name, openCode: null });
  // Has to wait until the loop has fed all draws to the columns.
  const statistics = columns.map((column) => column.statistics(draws.length));
  return [
    ...rows,
    ...STATISTICS.map((name) => ({
      ...named(name),
      trends: statistics.map((values) => ({ code: String(values[name]), isTarget: false })),
    })),
  ];
}

/** What a column has seen so far, from the oldest draw on. */
class Column {
  private hits = 0;
  private omission = 0;
  private longestOmission = 0;
  private run = 0;
  private longestRun = 0;

  /** Returns for how many draws the column has been without a hit. */
  add(hit: boolean): number {
    this.hits += hit ? 1 : 0;
    // A hit ends the omission and a miss ends the run, so after each draw exactly one of the two
    // is zero.
    this.run = hit ? this.run + 1 : 0;
    this.omission = hit ? 0 : this.omission + 1;
    this.longestRun = Math.max(this.longestRun, this.run);
    this.longestOmission = Math.max(this.longestOmission, this.omission);
    return this.omission;
  }

  /**
   * `draws` has to be the number of `add` calls. The average divides it by the hits, or by 1 where
   * there are none: 5 draws give 2 with three hits and 5 with none.
   */
  statistics(draws: number): Record<(typeof STATISTICS)[number], number> {
    return {
      出现次数: this.hits,
      平均遗漏: Math.round(draws / (this.hits || 1)),
      最大遗漏: this.longestOmission,
      最大连值: this.longestRun,
    };
  }
}
