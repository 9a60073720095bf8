/*
 * Compares the hand-written bet-count tables with a full listing of the bets, and checks the two
 * functions that count and list combinations. Bets are built as tuples, reduced to those a play
 * accepts, and grouped by sum or span.
 */
import * as LotteryUtil from './lottery-util';
import { combinationArr, combinationMN } from './lottery-util';

/**
 * Lists every sequence, with order and repeats, so three digits give 1000. Length 0 must return
 * one empty tuple, because an empty list there would leave every longer length empty too.
 */
const tuples = (numbers: number[], length: number): number[][] =>
  length === 0 ? [[]] : numbers.flatMap((first) => tuples(numbers, length - 1).map((rest) => [first, ...rest]));
/**
 * Keeps one tuple for each unordered bet. Equal neighbours pass, so 1,1,2 stays while 1,2,1 and
 * 2,1,1 go.
 */
const isAscending = (tuple: number[]) => tuple.every((number, i) => i === 0 || tuple[i - 1] <= number);
const different = (tuple: number[]) => new Set(tuple).size;
const sum = (tuple: number[]) => tuple.reduce((total, number) => total + number, 0);
const span = (tuple: number[]) => Math.max(...tuple) - Math.min(...tuple);

const digits = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
const tenCars = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
const sixCars = [1, 2, 3, 4, 5, 6];

describe('bet-count templates', () => {
  const { SSCHZTemplate, SSCKDTemplate, FC3DCHZTemplate, Pk10HZTemplate, Pk6HZTemplate } = LotteryUtil;
  const { CODES_0_9, CODES_0_18, CODES_0_27, CODES_1_17, CODES_1_26, CODES_3_24 } = LotteryUtil;
  const { CODES_3_19, CODES_6_27, CODES_3_11, CODES_6_15 } = LotteryUtil;
  // The count is exact: among three digits, 2 means a pair with another digit and 3 means all
  // different.
  const anyOrder = (count: number) => (bet: number[]) => isAscending(bet) && different(bet) === count;

  // 3XUX26HZ drops only the triples, and with them the sums 0 and 27, which no other bet reaches.
  it.each([
    ['3XIX28HZ', SSCHZTemplate, CODES_0_27, tuples(digits, 3), sum],
    ['3XUX26HZ', SSCHZTemplate, CODES_1_26, tuples(digits, 3).filter((bet) => isAscending(bet) && different(bet) > 1), sum],
    ['2XIX19HZ', SSCHZTemplate, CODES_0_18, tuples(digits, 2), sum],
    ['2XUX17HZ', SSCHZTemplate, CODES_1_17, tuples(digits, 2).filter(anyOrder(2)), sum],
    ['3XIX10KD', SSCKDTemplate, CODES_0_9, tuples(digits, 3), span],
    ['2XIX10KD', SSCKDTemplate, CODES_0_9, tuples(digits, 2), span],
    ['IXHZ', FC3DCHZTemplate, CODES_0_27, tuples(digits, 3), sum],
    ['U3HZ', FC3DCHZTemplate, CODES_1_26, tuples(digits, 3).filter(anyOrder(2)), sum],
    ['U6HZ', FC3DCHZTemplate, CODES_3_24, tuples(digits, 3).filter(anyOrder(3)), sum],
    ['2xHZ', Pk10HZTemplate, CODES_3_19, tuples(tenCars, 2).filter(anyOrder(2)), sum],
    ['3xHZ', Pk10HZTemplate, CODES_6_27, tuples(tenCars, 3).filter(anyOrder(3)), sum],
    ['2xHZ', Pk6HZTemplate, CODES_3_11, tuples(sixCars, 2).filter(anyOrder(2)), sum],
    ['3xHZ', Pk6HZTemplate, CODES_6_15, tuples(sixCars, 3).filter(anyOrder(3)), sum],
  ])('%s counts the bets behind every value offered', (id, templates, codes, bets, valueOf) => {
    // The comparison goes by position, so a code range that starts at the wrong value fails as
    // well. In the six-car 2xHZ, sum 7 is the fifth code and has three bets: 1+6, 2+5 and 3+4.
    expect(templates[id]).toEqual(codes.map((code) => bets.filter((bet) => valueOf(bet) === Number(code)).length));
  });
});

// The last case goes beyond 32 bits and toBe allows no rounding, so every intermediate step has to
// stay exact.
it.each([
  [3, 5, 0],
  [5, 0, 1],
  [5, 5, 1],
  [0, 0, 1],
  [10, 3, 120],
  [49, 10, 8_217_822_536],
])('there are exactly C(%i, %i) = %i choices', (n, m, ways) => {
  expect(combinationMN(n, m)).toBe(ways);
});

// The first result is sorted because the order of the choices isn't part of what is checked.
// Asking for more elements than there are gives an empty list, not an error.
it('lists every choice of k elements once', () => {
  expect(combinationArr([0, 1, 2], 2).sort()).toEqual(['0,1', '0,2', '1,2']);
  expect(combinationArr([0, 1, 2], 3)).toEqual(['0,1,2']);
  expect(combinationArr([0, 1, 2], 4)).toEqual([]);
});
