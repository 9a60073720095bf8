/*
 * Checks round6 on floating-point noise, on halves, on a value that vanishes and on a large
 * amount.
 */
import { round6 } from './round6';

it.each([
  [3 * 0.1, 0.3],
  [1.0000005, 1.000001],
  [(0.001 * 1.95 * 1999) / 1800, 0.002166],
  [(9.8 * 39) / 34, 11.241176],
  [0.0000001, 0],
  [1_234_567.891, 1_234_567.891],
])('%d is %d to 6 decimals', (value, rounded) => {
  expect(round6(value)).toBe(rounded);
});
