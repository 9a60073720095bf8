import { combinationMN } from '../lottery-util';
import type { FdKeyboardGroup, FdKeyboardItem } from './fd-game';

/** What the counts read of the chip-play state. */
export interface FdSelection {
  keyboards: readonly FdKeyboardGroup[];
  activeGameID: string | null;
}

const PICKS_PER_BET: ReadonlyMap<string | null, number> = new Map([
  ['lm2qz', 2],
  ['lm2zt', 2],
  ['lm2tc', 2],
  ['erlxz', 2],
  ['erlxbz', 2],
  ['lm3qz', 3],
  ['lm3z2', 3],
  ['sanlxz', 3],
  ['sanlxbz', 3],
  ['lm4qz', 4],
  ['silxz', 4],
  ['silxbz', 4],
  ['bz5', 5],
  ['liuxiao', 6],
  ['bz6', 6],
  ['bz7', 7],
  ['bz8', 8],
  ['bz9', 9],
  ['bz10', 10],
]);

/** In a multi-pick play every combination of so many items is one bet; elsewhere each item is. */
export const isFdMultiPick = (gameID: string | null): boolean => PICKS_PER_BET.has(gameID);

/** In the order that an order sends them: the last keyboard first. */
export const getSelectedFdItems = ({ keyboards }: Pick<FdSelection, 'keyboards'>): FdKeyboardItem[] =>
  [...keyboards].reverse().flatMap((group) => group.keyboards.filter(({ status }) => status));

export function getFdBetCount(fdGame: FdSelection): number {
  const selected = getSelectedFdItems(fdGame).length;
  const picks = PICKS_PER_BET.get(fdGame.activeGameID);
  return picks ? combinationMN(selected, picks) : selected;
}

export function getFdTotalBetAmount(fdGame: FdSelection): number {
  const stakes = getSelectedFdItems(fdGame).map(({ betAmount }) => betAmount ?? 0);
  if (isFdMultiPick(fdGame.activeGameID)) return getFdBetCount(fdGame) * (stakes[0] ?? 0);
  return stakes.reduce((total, stake) => total + stake, 0);
}
