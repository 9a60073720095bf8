/*
 * Looks up the trend tables of a lottery's family, falling back to the five-digit layout.
 */
import type { CurrentLottery } from '../../core/current-lottery';
import { familyOf } from '../../rules/families';
import { type TrendConfig, type TrendLayout, fiveDigitTrends } from '../../rules/trend-layout';

export const getTrendLayout = (lotteryGroupID: string): TrendLayout => familyOf(lotteryGroupID).trends ?? fiveDigitTrends;

export const getTrendConfigs = (lotteryGroupID: string): readonly TrendConfig[] => getTrendLayout(lotteryGroupID).configs;

/**
 * Only an explicit null means no trends. An undefined `trends` counts as having them, since
 * `getTrendLayout` then supplies the five-digit layout.
 */
export const hasTrends = (lottery: CurrentLottery | null): boolean =>
  lottery !== null && familyOf(lottery.lotteryGroupID, lottery.lotteryID).trends !== null;
