/*
 * Turns the selection of chip play into the orders that are sent. A single-pick play gives one
 * order per item, with a bet count of 1; a multi-pick play gives one for all.
 */
import { lzmaHex } from '../../core/helpers/lzma';
import { getFdBetCount, getSelectedFdItems, isFdMultiPick } from '../../rules/chip/count';
import type { FdKeyboardItem } from '../../rules/chip/fd-game';
import type { CreditOrderItem } from '../../services/order.provider';
import type { FdGameState } from './reducer';

interface Target {
  lotteryID: string;
  issueNO: string;
}

/** What is selected, as the server takes it: all of a multi-pick play is one order with the first item's stake and odds. */
export function toCreditOrders(fdGame: FdGameState, target: Target): CreditOrderItem[] {
  const items = getSelectedFdItems(fdGame);
  if (items.length === 0) return [];
  if (!isFdMultiPick(fdGame.activeGameID)) return items.map((item) => toOrder(item, 1, fdGame, target));
  // Items "01", "02" and "03" become the one code "01,02,03".
  const oddsCode = items.map((item) => item.oddsCode).join();
  return [toOrder({ ...items[0], oddsCode }, getFdBetCount(fdGame), fdGame, target)];
}

function toOrder(item: FdKeyboardItem, betCount: number, { mode }: FdGameState, { lotteryID, issueNO }: Target): CreditOrderItem {
  // A selected item without a stake yields an order of 0, by which the caller recognises that an
  // amount is missing.
  const stake = item.betAmount ?? 0;
  // With a stake of 10 and odds of 1.98, betAmount and multiCount are 10 and bonusAmount is 19.8.
  return {
    betAmount: stake,
    betCount,
    orgNum: item.oddsCode,
    betNum: lzmaHex(item.oddsCode),
    bonusAmount: stake * item.cOdds,
    gameID: item.gameID,
    issueNO,
    lotteryID,
    mode: mode ?? 0,
    multiCount: stake,
    subID: '',
    unit: 1,
  };
}
