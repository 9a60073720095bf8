import type { Codes } from '../lottery-util';

/** Every order in which so many of the codes can be drawn, each code once. */
export const ordersOf = (codes: Codes, size: number): string[][] =>
  size === 0
    ? [[]]
    : codes.flatMap((first) =>
        ordersOf(
          codes.filter((code) => code !== first),
          size - 1,
        ).map((others) => [first, ...others]),
      );

/** Every choice of so many codes, each written in the codes' own order. */
export const groupsOf = (codes: Codes, size: number): string[][] =>
  size === 0 ? [[]] : codes.flatMap((first, index) => groupsOf(codes.slice(index + 1), size - 1).map((others) => [first, ...others]));
