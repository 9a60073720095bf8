import type { CheckInput, SelectCheck } from '../check-result';
import { round6 } from '../round6';

/** The selection can't form a bet yet. */
export const TOO_SMALL = null;

/** The number of bets, TOO_SMALL, or the message of the rule that the selection breaks. */
type Verdict = number | typeof TOO_SMALL | string;

export const whenAtLeast = <T>(min: number, items: readonly T[], countBets: (items: readonly T[]) => number) =>
  items.length < min ? TOO_SMALL : countBets(items);

/** Keeps an amount as the multiplication leaves it. */
export const unrounded = (amount: number): number => amount;

/** Turns a way of counting into the check of a play: adds what the bets cost and what one of them pays. */
export const selectCheck =
  (countBets: (betNum: string, input: CheckInput) => Verdict, roundAmount = round6): SelectCheck =>
  (input) => {
    const bonusAmount = calcBonusAmount(input);
    const verdict = input.betNum == null ? TOO_SMALL : countBets(input.betNum, input);
    if (typeof verdict !== 'number') {
      return { success: verdict === TOO_SMALL, errorMessage: verdict ?? '', betCount: 0, betAmount: 0, bonusAmount };
    }
    const betAmount = roundAmount(verdict * input.unit * (input.multiCount ?? 0));
    return { success: true, errorMessage: 'success', betCount: verdict, betAmount, bonusAmount };
  };

/** The prize of one winning bet; when selected codes have odds of their own, the lowest of them decides. */
export function calcBonusAmount({ gameConfig, betNum, unit, mode }: CheckInput): number {
  const { minBonus, minMode } = gameConfig;
  const oddsList = gameConfig.oddsList ?? [];
  const codes = oddsList.length ? (betNum ?? '').split(',') : [];
  let lowestPrize = Infinity;
  for (const code of codes) {
    const listed = oddsList.find(({ oddsName }) => oddsName === code);
    if (listed) lowestPrize = Math.min(lowestPrize, (unit * listed.odds * mode) / minMode);
  }
  return lowestPrize < Infinity ? lowestPrize : round6((unit * minBonus * mode) / minMode);
}
