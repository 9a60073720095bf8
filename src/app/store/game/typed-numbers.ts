import { familyOf } from '../../rules/families';

/** Blanks part the numbers of one bet: the bets themselves are parted by other signs. */
export const hasBlanksWithinBets = (lotteryGroupID: string): boolean => familyOf(lotteryGroupID).typed === 'numbers';

const joined = (entries: string[]) => entries.filter(Boolean).join(',');

/** What a member typed or pasted, as entries joined by ",". */
export function typedNumbers(lotteryGroupID: string, text: string): string {
  if (!hasBlanksWithinBets(lotteryGroupID)) return joined(text.split(/[\r\n,; |]/));
  // Elsewhere spaces stand within a bet, unless nothing else parts the bets.
  const bets = text.replaceAll('<br>', '').replace(/[,\n\r]/g, ';');
  return joined(bets.includes(';') ? bets.replaceAll(' ', '').split(';') : text.split(/[, |]/));
}
