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
  /**
   * Rare results that are worth looking at: every tenth draw is one of them, in turn. Each letter stands for a digit
   * of its own.
   */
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
  rare: ['aaa', 'aab'],
};

const fiveDigits = digits(5, ['aaabc', 'abbbb', 'aabbb', 'abcba', 'aabcc']);

const families: Record<string, Family> = {
  dp3d: digits(3, ['aaa', 'aab', 'abb']),
  k3: dice,
  klsf: different(8, 20),
  mark6: different(7, 49),
  pcdd: digits(3, ['000', '445', '999', '617', 'aaa']),
  pk10: different(10, 10),
  pk6: different(6, 6, 1),
  syxw: different(5, 11),
};

/** What a lottery draws in one issue. */
export function drawNumbers(lotteryGroupID: string, lotteryID: string, issue: number): string {
  const { draw, rare = [] } = families[lotteryGroupID] ?? fiveDigits;
  const random = seeded(`${lotteryID} ${issue}`);
  // Lotteries of a family stand side by side: each has its rare draws at another time.
  const turn = issue + Math.floor(seeded(lotteryID)() * 1000);
  if (!rare.length || turn % 10) return draw(random).join();
  return fill(rare[(turn / 10) % rare.length], draw === dice.draw ? '123456' : '0123456789', random);
}

function fill(pattern: string, digits: string, random: Random): string {
  const left = [...digits];
  const chosen = new Map<string, string>();
  for (const sign of new Set(pattern)) chosen.set(sign, /\d/.test(sign) ? sign : left.splice(Math.floor(random() * left.length), 1)[0]);
  const drawn = Array.from(pattern, (sign) => chosen.get(sign)!);
  return (digits.length === 6 ? drawn.sort() : drawn).join();
}
