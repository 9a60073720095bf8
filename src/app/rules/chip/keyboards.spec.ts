/*
 * Checks how a chip play's boards are built from the server's plays, and where its prize modes
 * come from. Small builders make server plays from a map of code to odds, so a test states only
 * what matters to it. Boards go through `buildFdKeyboards` with the real catalogue and families,
 * while the last block calls `getFdModeBounds` directly.
 */
import type { FdServerGame } from './fd-game';
import { buildFdKeyboards } from './keyboards';
import { getFdModeBounds } from './prize-mode';

const serverGame = (gameID: string, odds: Record<string, number>, minMode = 34, maxMode = 39): FdServerGame => ({
  gameID,
  gameName: `${gameID} name`,
  minMode,
  maxMode,
  oddsList: Object.entries(odds).map(([code, value]) => ({ oddsCode: code, oddsName: `${code} name`, odds: value })),
});

const build = (lotteryGroupID: string, gameID: string, games: FdServerGame[], mode = 39) =>
  buildFdKeyboards({ games, lotteryGroupID, gameID, mode });

/**
 * Gives pairs of code and colour. Integer-like keys such as '9' move ahead of '01' in an object,
 * but the expected table is reordered the same way, so the pairs still line up.
 */
const colors = (lotteryGroupID: string, gameID: string, codes: string[]) =>
  build(lotteryGroupID, gameID, [serverGame(gameID, Object.fromEntries(codes.map((code) => [code, 2])))])
    .flatMap(({ keyboards }) => keyboards)
    .map(({ oddsCode, color }) => [oddsCode, color]);

describe('keyboards', () => {
  // 9.8 × 39 / 34 = 11.241176 after rounding. The item also has an undefined `color`, which
  // `toEqual` ignores.
  it("show the server's odds at the chosen prize mode", () => {
    expect(build('ssc', 'ssc5douniu', [serverGame('ssc5douniu', { 牛一: 9.8 })])).toEqual([
      {
        title: 'ssc5douniu name',
        type: 1,
        keyboards: [{ oddsCode: '牛一', oddsName: '牛一 name', odds: 9.8, cOdds: 11.241176, status: false, gameID: 'ssc5douniu' }],
      },
    ]);
  });

  // 1.01 × 33 / 32 is exactly 1.0415625, a half at the sixth decimal, so it must become 1.041563.
  it('round a half up, whatever the binary noise', () => {
    const [{ keyboards }] = build('ssc', 'ssc5z1', [serverGame('ssc5z1', { 0: 1.01 }, 32)], 33);
    expect(keyboards[0].cOdds).toBe(1.041563);
  });

  // The server lists ssc5qhz first, yet it comes last; ssc3zxt is in the catalogue but not
  // offered, so it gets no board.
  it("follow the catalogue's order and leave out what the server lacks", () => {
    const games = ['ssc5qhz', 'ssc2hhz', 'ssc2qhz', 'ssc3hxt', 'ssc3qxt'].map((id) => serverGame(id, { 大: 2 }));
    expect(build('ssc', 'ssc3h', games).flatMap(({ keyboards }) => keyboards.map(({ gameID }) => gameID))).toEqual([
      'ssc3qxt',
      'ssc3hxt',
      'ssc2qhz',
      'ssc2hhz',
      'ssc5qhz',
    ]);
  });

  it.each([
    ['k3', 'ssc5z1'],
    ['ssc', 'tema'],
    ['mark6', 'nothing'],
  ])('are none for %s and %s', (lotteryGroupID, gameID) => {
    expect(build(lotteryGroupID, gameID, [serverGame(gameID, { 1: 2 })])).toEqual([]);
  });

  // The server's codes here are prize names, not numbers. The lowest of 50, 20.4 and 31 goes on
  // each of the 49 balls, and mode 34 equals `minMode`, so `cOdds` stays 20.4.
  it.each(['lm2qz', 'lm2zt', 'lm2tc', 'lm3qz', 'lm3z2', 'lm4qz'])('of %s hold all numbers at the lowest odds', (play) => {
    const [{ keyboards }] = build('mark6', play, [serverGame(play, { 中二: 50, 中三: 20.4, 中特: 31 })], 34);
    expect(keyboards).toHaveLength(49);
    expect(keyboards[0]).toMatchObject({ oddsCode: '01', oddsName: '01', odds: 20.4, cOdds: 20.4, color: '#9c2716' });
    expect(keyboards[48]).toMatchObject({ oddsCode: '49', oddsName: '49', odds: 20.4, cOdds: 20.4, color: '#435a31' });
  });

  // Without the guard for an empty list, `Math.min()` would give Infinity as the odds.
  it('are empty while the server has no odds for 连码', () => {
    expect(build('mark6', 'lm2qz', [serverGame('lm2qz', {})])[0].keyboards).toEqual([]);
  });
});

describe('colours', () => {
  const [red, blue, green] = ['#9c2716', '#132143', '#435a31'];

  it.each([
    ['mark6', 'tema', { '01': red, '9': blue, '5': green, '49': green, '50': undefined, 红大: undefined }],
    ['mark6', 'bz10', { '46': red, '48': blue, '44': green }],
    ['mark6', 'banbo', { 红合单: red, 蓝大: blue, 绿双: green, '01': undefined }],
    ['mark6', 'weishu', { '0尾': '#53b4fa' }],
    ['mark6', 'texiao', { 鼠: undefined }],
    ['pcdd', 'pcddtm', { 0: '#cbcaca', 13: '#cbcaca', 14: '#cbcaca', 27: '#cbcaca' }],
    ['pcdd', 'pcddtm', { 1: '#95ca80', 2: '#6293de', 3: '#d26969', 26: '#6293de' }],
    ['pcdd', 'pcddqw', { 1: undefined }],
    ['ssc', 'ssc5z1', { 1: undefined }],
  ])('of %s %s', (lotteryGroupID, gameID, expected: Record<string, string | undefined>) => {
    expect(colors(lotteryGroupID, gameID, Object.keys(expected))).toEqual(Object.entries(expected));
  });
});

describe('the prize modes of a play', () => {
  const later = serverGame('ssc2nddwd', { 1: 9 }, 10, 20);
  const query = { lotteryGroupID: 'ssc', gameID: 'sscdwd' };

  // The later play stands first in the list, so taking `games[0]` would wrongly give 10 to 20.
  it('are those of its first server play', () => {
    const games = [later, serverGame('ssc1stdwd', { 1: 9 }, 30, 40)];
    expect(getFdModeBounds({ ...query, games })).toMatchObject({ minMode: 30, maxMode: 40 });
  });

  it('are unknown without the first, though the server has later ones', () => {
    expect(getFdModeBounds({ ...query, games: [later] })).toBeUndefined();
  });
});
