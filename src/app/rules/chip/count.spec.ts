/*
 * Checks how many bets the selected chips make and what they cost, on hand-made keyboards.
 * Multi-pick plays are compared with a written-out list of combinations, so the expected counts
 * don't rest on a formula.
 */
import { getFdBetCount, getFdTotalBetAmount, getSelectedFdItems } from './count';
import { FdKeyboardGroup, FdKeyboardType } from './fd-game';

/**
 * A null stake stands for an item that isn't selected.
 */
const item = (oddsCode: string, betAmount: number | null) => ({
  oddsCode,
  oddsName: oddsCode,
  odds: 2,
  cOdds: 2,
  status: betAmount !== null,
  gameID: 'any',
  betAmount,
});
const keyboard = (stakes: (number | null)[], name = ''): FdKeyboardGroup => ({
  title: '',
  type: FdKeyboardType.NORMAL,
  keyboards: stakes.map((stake, index) => item(`${name}${index + 1}`, stake)),
});
/**
 * An unselected item at either end shows that only selected ones are counted.
 */
const selection = (activeGameID: string, selected: number, stake = 10) => ({
  activeGameID,
  keyboards: [keyboard([null, ...Array<number>(selected).fill(stake), null])],
});

/** Every bet of a multi-pick play, written out. */
const listBets = (items: number, picks: number): number[][] => {
  let bets: number[][] = [[]];
  for (let pick = 0; pick < picks; pick++) {
    bets = bets.flatMap((bet) => {
      // Going on from the last number keeps a bet ascending, so each combination appears once: 3
      // items and 2 picks give [1,2], [1,3] and [2,3].
      const after = (bet.at(-1) ?? 0) + 1;
      return Array.from({ length: items - after + 1 }, (_, index) => [...bet, after + index]);
    });
  }
  return bets;
};

describe('a multi-pick play', () => {
  it.each([
    ['lm2qz', 2],
    ['lm2zt', 2],
    ['lm2tc', 2],
    ['lm3qz', 3],
    ['lm3z2', 3],
    ['lm4qz', 4],
    ['erlxz', 2],
    ['erlxbz', 2],
    ['sanlxz', 3],
    ['sanlxbz', 3],
    ['silxz', 4],
    ['silxbz', 4],
    ['liuxiao', 6],
    ['bz5', 5],
    ['bz6', 6],
    ['bz7', 7],
    ['bz8', 8],
    ['bz9', 9],
    ['bz10', 10],
  ])('%s makes a bet of every %i items', (play, picks) => {
    // Includes the counts just below, at and above the number of picks, where the first bets
    // appear.
    for (const selected of [0, 1, picks - 1, picks, picks + 1, 12]) {
      const bets = listBets(selected, picks).length;
      expect(getFdBetCount(selection(play, selected))).toBe(bets);
      expect(getFdTotalBetAmount(selection(play, selected))).toBe(bets * 10);
    }
  });

  // 10 out of 49 is already more than 2 ** 32, yet well within the integers that a double holds
  // exactly.
  it('stays exact beyond 32 bits', () => {
    expect(getFdBetCount(selection('bz10', 49))).toBe(8_217_822_536);
    expect(getFdTotalBetAmount(selection('bz10', 49, 50))).toBe(410_891_126_800);
  });

  it('costs the stake of the first selected item for every bet', () => {
    // Three items make 3 pairs, each at the first stake: 3 × 20 = 60.
    const fdGame = { activeGameID: 'lm2qz', keyboards: [keyboard([null, 20, 50, 100])] };
    expect(getFdTotalBetAmount(fdGame)).toBe(60);
  });
});

describe('any other play', () => {
  const fdGame = { activeGameID: 'sscdwd', keyboards: [keyboard([10, null, 20], 'a'), keyboard([null, 10], 'b')] };

  it('makes a bet of every item, at its own stake', () => {
    expect(getFdBetCount(fdGame)).toBe(3);
    expect(getFdTotalBetAmount(fdGame)).toBe(40);
  });

  // Only the keyboards are reversed; items within one keep their order.
  it('orders the last keyboard first', () => {
    expect(getSelectedFdItems(fdGame).map(({ oddsCode }) => oddsCode)).toEqual(['b2', 'a1', 'a3']);
  });
});

it.each(['sscdwd', 'lm2qz'])('%s without keyboards has no bets and costs nothing', (activeGameID) => {
  expect(getFdBetCount({ activeGameID, keyboards: [] })).toBe(0);
  expect(getFdTotalBetAmount({ activeGameID, keyboards: [] })).toBe(0);
});
