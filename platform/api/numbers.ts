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

interface Family {
  draw: (random: Random) => string[];
  /** Rare results that are worth looking at: every tenth draw is one of them, in turn. */
  rare?: string[];
}

const digits = (count: number, rare?: string[]): Family => ({
  draw: (random) => Array.from({ length: count }, () => String(Math.floor(random() * 10))),
  rare,
});

/** Some of the numbers from 1 to the highest, none twice. */
const different = (count: number, highest: number, width = 2): Family => ({
  draw: (random) => {
    const left = Array.from({ length: highest }, (_, index) => String(index + 1).padStart(width, '0'));
    return Array.from({ length: count }, () => left.splice(Math.floor(random() * left.length), 1)[0]);
  },
});

const dice: Family = {
  draw: (random) => Array.from({ length: 3 }, () => String(1 + Math.floor(random() * 6))).sort(),
  rare: ['3,3,3', '1,1,5', '6,6,6', '2,4,4'],
};

const fiveDigits = digits(5, ['7,7,7,2,0', '1,4,4,4,4', '8,8,3,3,3', '5,5,5,5,5', '0,0,9,6,6']);

const families: Record<string, Family> = {
  dp3d: digits(3, ['0,0,0', '8,8,1', '5,5,5']),
  k3: dice,
  klsf: different(8, 20),
  mark6: different(7, 49),
  pcdd: digits(3, ['0,0,0', '4,4,5', '9,9,9', '6,1,7', '7,7,7']),
  pk10: different(10, 10),
  pk6: different(6, 6, 1),
  syxw: different(5, 11),
};

/** What a lottery draws in one issue. */
export function drawNumbers(lotteryGroupID: string, lotteryID: string, issue: number): string {
  const { draw, rare = [] } = families[lotteryGroupID] ?? fiveDigits;
  if (rare.length && issue % 10 === 3) return rare[Math.floor(issue / 10) % rare.length];
  return draw(seeded(`${lotteryID} ${issue}`)).join();
}
