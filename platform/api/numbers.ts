/** Gives numbers from 0 to below 1. */
type Random = () => number;

/** The same seed always gives the same numbers. */
export function seeded(seed: string): Random {
  let state = 0;
  for (const letter of seed) state = Math.imul(state ^ letter.charCodeAt(0), 0x01000193);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** What is drawn in one issue. Issues have their turns, by which rare results come. */
export type Draw = (random: Random, turn: number) => string[];

/**
 * So many of these signs, some of them more than once. Every tenth draw is one of the rare ones that are worth looking
 * at: each of their letters stands for a sign of its own.
 */
export function repeating(count: number, signs: string, rare: string[] = []): Draw {
  const draw: Draw = (random) => Array.from({ length: count }, () => signs[Math.floor(random() * signs.length)]);
  return (random, turn) => (rare.length && turn % 10 === 0 ? fill(rare[(turn / 10) % rare.length], signs, random) : draw(random, turn));
}

/** Some of the numbers from 1 to the highest, none twice. */
export const different =
  (count: number, highest: number, width = 2): Draw =>
  (random) => {
    const left = Array.from({ length: highest }, (_, index) => String(index + 1).padStart(width, '0'));
    return Array.from({ length: count }, () => left.splice(Math.floor(random() * left.length), 1)[0]);
  };

function fill(pattern: string, signs: string, random: Random): string[] {
  const left = [...signs];
  const chosen = new Map<string, string>();
  for (const sign of new Set(pattern)) chosen.set(sign, /\d/.test(sign) ? sign : left.splice(Math.floor(random() * left.length), 1)[0]);
  return Array.from(pattern, (sign) => chosen.get(sign)!);
}
