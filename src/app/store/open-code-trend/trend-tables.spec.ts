/*
 * Checks the trend tables as text, so that a whole table can be compared at a glance. `draws`
 * turns codes given oldest first into the newest-first order that `buildTrendTables` expects, and
 * `read` flattens the result. The cases cover the three kinds of table, the rounding of averages,
 * the table counts of several families and draws that are too short.
 */
import type { OpenCode } from '../../core/issue-info';
import type { TrendTable } from './trend-table';
import { buildTrendTables } from './trend-tables';

/** Draws as the server sends them, newest first, from codes given oldest first. */
const draws = (...codes: string[]) =>
  codes.map((openCode, index) => ({ issueNO: `202612220${451 + index}`, openCode }) as OpenCode).reverse();

/** A row as text: its first column, then its cells; "3*" is a hit, "3*2" one that was drawn twice. */
const read = ({ trands }: TrendTable) =>
  trands.map(({ subIssueNO, openCode, trends }) => {
    // The count is added only from two on, so a code drawn once reads the same in tables with and
    // without `num`.
    const cells = trends.map(({ code, isTarget, num }) => `${code}${isTarget ? '*' : ''}${num && num > 1 ? num : ''}`);
    return [subIssueNO ?? openCode ?? '', ...cells].join(' ');
  });

describe('the trend tables', () => {
  it('count hits and omissions of each code at a position, the oldest draw on top', () => {
    // Column 3 is hit in draws one, three and four: 3 hits, an average of 5 / 3 rounded to 2, a
    // longest omission of 1 and a longest run of 2.
    const [first] = buildTrendTables(draws('3,0,0,0,0', '5,0,0,0,0', '3,0,0,0,0', '3,0,0,0,0', '8,0,0,0,0'), 'ssc');
    expect(read(first)).toEqual([
      ' 0 1 2 3 4 5 6 7 8 9',
      '0451期 1 1 1 3* 1 1 1 1 1 1',
      '0452期 2 2 2 1 2 5* 2 2 2 2',
      '0453期 3 3 3 3* 3 1 3 3 3 3',
      '0454期 4 4 4 3* 4 2 4 4 4 4',
      '0455期 5 5 5 1 5 3 5 5 8* 5',
      '出现次数 0 0 0 3 0 1 0 0 1 0',
      '平均遗漏 5 5 5 2 5 5 5 5 5 5',
      '最大遗漏 5 5 5 1 5 3 5 5 4 5',
      '最大连值 0 0 0 2 0 1 0 0 1 0',
    ]);
  });

  it('say how often a code was drawn over several positions, but count the draw once', () => {
    // Table 8 reads the first three positions. Code 3 shows up five times in the two draws, yet
    // its hit count is 2.
    const firstThree = buildTrendTables(draws('3,5,3,0,1', '3,3,3,5,5'), 'gpssc')[8];
    expect(read(firstThree)).toEqual([
      ' 0 1 2 3 4 5 6 7 8 9',
      '0451期 1 1 1 3*2 1 5* 1 1 1 1',
      '0452期 2 2 2 3*3 2 1 2 2 2 2',
      '出现次数 0 0 0 2 0 1 0 0 0 0',
      '平均遗漏 2 2 2 1 2 2 2 2 2 2',
      '最大遗漏 2 2 2 0 2 1 2 2 2 2',
      '最大连值 0 0 0 2 0 1 0 0 0 0',
    ]);
  });

  it('compare two positions as numbers, without a row of codes above', () => {
    // As text "10" would sort before "9" and "3" would differ from "03"; as numbers they give a
    // dragon and a tie.
    const ends = buildTrendTables(draws('10,2,3,4,5,6,7,8,1,9', '09,2,3,4,5,6,7,8,1,10', '3,2,3,4,5,6,7,8,1,03'), 'pk10')[5];
    expect(ends.ranges).toEqual([0, 9]);
    // Row 3 follows the three draws directly, which proves that no row of codes stands on top. The
    // name is in `openCode` here, not in `subIssueNO`.
    expect(ends.trands[3]).toMatchObject({ subIssueNO: null, openCode: '出现次数' });
    expect(read(ends)).toEqual([
      '0451期 龙* 1 1',
      '0452期 1 虎* 2',
      '0453期 2 1 和*',
      '出现次数 1 1 1',
      '平均遗漏 3 3 3',
      '最大遗漏 2 1 2',
      '最大连值 1 1 1',
    ]);
  });

  it.each([
    [100, 8, '13'],
    [50, 3, '17'],
    [30, 4, '8'],
    [30, 0, '30'],
  ])('round the average omission of %i draws with %i hits half up: %s', (count, hits, average) => {
    const codes = Array.from({ length: count }, (_, index) => (index < hits ? '7,1,1' : '1,1,1'));
    // Third from the end is the average omission. 100 / 8 is 12.5 and gives 13, 30 / 4 is 7.5 and
    // gives 8, and without a hit the number of draws itself is shown.
    expect(buildTrendTables(draws(...codes), 'dp3d')[0].trands.at(-3)?.trends[7].code).toBe(average);
  });

  it.each([
    ['ssc', 23, 10],
    ['pk6', 23, 10],
    ['dp3d', 3, 10],
    ['k3', 3, 6],
    ['syxw', 5, 11],
    ['klsf', 8, 20],
    ['pk10', 10, 10],
  ])('of %s are %i, the first with %i columns', (group, tables, columns) => {
    const built = buildTrendTables([], group);
    expect(built).toHaveLength(tables);
    // Without draws five rows remain: the codes on top and the four statistics.
    expect(built[0].trands.map(({ trends }) => trends.length)).toEqual(Array(5).fill(columns));
  });

  it('stay empty where a draw lacks what they need, and only there', () => {
    const short = buildTrendTables(draws('1,2,3,4,5', '1,2,3'), 'ssc');
    // `flatMap` drops the empty arrays, which leaves the numbers of the tables without rows.
    const empty = short.flatMap(({ trands }, number) => (trands.length ? [] : number));
    expect(empty).toEqual([3, 4, 5, 6, 7, 9, 10, 12, 15, 16, 18, 19, 20, 21, 22]);
    expect(buildTrendTables([{ issueNO: '1' } as OpenCode], 'k3').every(({ trands }) => trands.length === 0)).toBe(true);
  });
});
