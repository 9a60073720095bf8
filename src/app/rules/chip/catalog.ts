import { familyOf } from '../families';
import type { FdGameCatalogEntry, FdGameGroup } from './fd-game';
import { FIVE_DIGIT_CHIPS } from './menus';

/** Other lottery groups show the five-digit menu, but have nothing to bet on. */
export const hasFdCatalog = (lotteryGroupID: string): boolean => familyOf(lotteryGroupID).chips !== null;

export const getFdGameGroupCatalog = (lotteryGroupID: string): readonly FdGameGroup[] => familyOf(lotteryGroupID).chips ?? FIVE_DIGIT_CHIPS;

export const getFdGameCatalog = (lotteryGroupID: string): readonly FdGameCatalogEntry[] =>
  getFdGameGroupCatalog(lotteryGroupID).flatMap(({ games }) => games);
