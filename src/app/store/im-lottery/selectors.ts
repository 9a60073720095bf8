/*
 * Exposes the whole message list, with all lotteries mixed together.
 */
import { getImLotteryState } from '../slices';

export const getImLotteryMessage = getImLotteryState;
