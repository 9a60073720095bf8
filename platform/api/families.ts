import { chipPlays, type ChipPlay } from './chip-plays.ts';
import { different, repeating, type Draw } from './numbers.ts';
import { dice, eightNumbers, fiveDigits, fiveNumbers, race, tenCars, threeDigits, withPrefix, type PlayGroup } from './plays.ts';

export interface Family {
  /** How long an issue lasts. A day holds a whole number of them. */
  seconds: number;
  draw: Draw;
  /** Official plays, with their odds and what wins. */
  plays: PlayGroup[] | null;
  /** The same for chips. */
  chips: Record<string, ChipPlay> | null;
}

const drawFive = repeating(5, '0123456789', ['aaabc', 'abbbb', 'aabbb', 'abcba', 'aabcc']);
const drawThree = (...rare: string[]) => repeating(3, '0123456789', rare);
const throwDice = repeating(3, '123456', ['aaa', 'aab']);
const newer = /4x\d+mbdw|2x\d+uxbd/;
const olderPlays = withPrefix('ffc', fiveDigits).map((group) => ({
  ...group,
  games: group.games.filter(({ gameID }) => !newer.test(gameID)),
}));

/** All that sets one lottery group apart from the others. */
const families = {
  ssc: { seconds: 60, draw: drawFive, plays: withPrefix('ssc', fiveDigits), chips: chipPlays.fiveDigits },
  gpssc: { seconds: 60, draw: drawFive, plays: withPrefix('klc', fiveDigits), chips: chipPlays.fiveDigits },
  gpoffic: { seconds: 60, draw: drawFive, plays: olderPlays, chips: null },
  dp3d: { seconds: 90, draw: drawThree('aaa', 'aab', 'abb'), plays: withPrefix('fc3d', threeDigits), chips: null },
  pcdd: {
    seconds: 75,
    draw: drawThree('000', '445', '999', '617', 'aaa'),
    plays: withPrefix('pcdd', threeDigits),
    chips: chipPlays.threeDigits,
  },
  pk6: { seconds: 60, draw: different(6, 6, 1), plays: withPrefix('pk6', race(6)), chips: null },
  pk10: { seconds: 75, draw: different(10, 10), plays: withPrefix('pk10', tenCars), chips: chipPlays.tenCars },
  k3: { seconds: 72, draw: (random, turn) => throwDice(random, turn).sort(), plays: withPrefix('k3', dice), chips: null },
  klsf: { seconds: 80, draw: different(8, 20), plays: withPrefix('klsf', eightNumbers), chips: null },
  syxw: { seconds: 80, draw: different(5, 11), plays: withPrefix('syxw', fiveNumbers), chips: null },
  mark6: { seconds: 90, draw: different(7, 49), plays: null, chips: chipPlays.mark6 },
  // Members bet on these by sending coins, at VR, or not yet.
  hash: { seconds: 60, draw: drawFive, plays: null, chips: null },
  vr: { seconds: 60, draw: () => [], plays: null, chips: null },
  kl8: { seconds: 60, draw: different(20, 80), plays: null, chips: null },
} satisfies Record<string, Family>;

export type FamilyID = keyof typeof families;

/** Nobody compiles the platform before it starts: what is missing is named here too. */
export function familyOf(lotteryGroupID: FamilyID): Family {
  const family: Partial<Family> = Object.hasOwn(families, lotteryGroupID) ? families[lotteryGroupID] : {};
  for (const part of ['seconds', 'draw', 'plays', 'chips'] as const)
    if (family[part] === undefined) throw new Error(`platform/api/families.ts: "${lotteryGroupID}" has no ${part}`);
  return family as Family;
}
