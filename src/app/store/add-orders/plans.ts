import type { AddInfo } from '../../services/order.provider';
import { AddOrderPlanType } from './actions';
import type { AddOrdersState } from './reducer';

/** What one multiple of the cart costs, and what it wins. */
export interface Stake {
  amount: number;
  prize: number;
}

// All of this is plain double arithmetic, in exactly this order: the multiples depend on it.

/** The smallest multiple whose win returns so many percent over all that has been spent; -1 when none does. */
export function calcReturnRateVal(amount: number, cost: number, prize: number, returnRate: number): number {
  const factor = 1 + returnRate / 100;
  const multiple = Math.ceil((factor * cost) / (prize - factor * amount));
  if (multiple === 0) return 1;
  return multiple < 0 || prize === factor * amount ? -1 : multiple;
}

/** The first multiple is taken as it is. Null where there is no largest one. */
export function profitMultiples({ profit, restIssueInfos }: AddOrdersState, { amount, prize }: Stake): (number | null)[] {
  const start = profit.startMultiCount || 1;
  const most = profit.maxRateVal;
  const multiples: (number | null)[] = [start];
  let cost = amount * start;
  // Nobody needs more than there are issues; the second one tells whether the rate can be reached.
  const issues = Math.min(profit.issueCount ?? 1, Math.max(restIssueInfos.length, 2));
  while (multiples.length < issues) {
    const needed = calcReturnRateVal(amount, cost, prize, profit.returnRate ?? 0);
    const multiple = needed <= (most ?? 0) ? needed : most;
    multiples.push(multiple);
    cost += amount * (multiple ?? 0);
  }
  return multiples;
}

export const withMultiple = (row: AddInfo, multiCount: number | null, amount: number): AddInfo => ({
  ...row,
  multiCount,
  betAmount: amount * (multiCount ?? 0),
});

/** The rows follow from everything else. */
export const isSamePlan = (chase: AddOrdersState, other: AddOrdersState) =>
  (Object.keys(chase) as (keyof AddOrdersState)[]).every(
    (field) => ['issueInfos', 'planned', 'overType'].includes(field) || chase[field] === other[field],
  );

/** Once the member has changed a row, all stay as they are: what comes in then was chosen by nobody. */
export function planRows(chase: AddOrdersState, multiples: readonly (number | null)[] | void, amount: number): AddInfo[] {
  const { issueCount, startMultiCount } = [chase.single, chase.double, chase.profit][chase.type];
  const start = startMultiCount || 1;
  const { intervalNum, timesNum } = chase.double;
  const multipleOf = (index: number): number | null => {
    if (chase.type === AddOrderPlanType.PROFIT) return multiples?.[index] ?? null;
    if (chase.type === AddOrderPlanType.SINGLE) return start;
    return start * (timesNum ?? 0) ** (intervalNum ? Math.floor(index / intervalNum) : 0);
  };
  return chase.restIssueInfos.slice(0, issueCount ?? 0).map(({ issueNO, endTime }, index) => {
    const isNew = { issueNO, multiCount: multipleOf(index), betAmount: 0, endTime, isChecked: !chase.planned };
    const row = (chase.planned && chase.issueInfos.find((chosen) => chosen.issueNO === issueNO)) ?? isNew;
    return withMultiple(row, row.multiCount, amount);
  });
}
