/*
 * Describes as data which count fields each plan has, so that a page can draw them in one loop. An
 * entry pairs a reader of the chase state with the action creator that writes the same parameter
 * back. A pair that named two different parameters would still compile, so the two have to be kept
 * in step by hand.
 */
import type { Action } from '@ngrx/store';
import { AddOrderPlanType, AddOrdersActions } from '../../store/add-orders/actions';
import type { AddOrdersState } from '../../store/add-orders/reducer';

/**
 * Null stands for a field that holds no valid number.
 */
type Count = number | null;

interface PlanField {
  label: string;
  unit: string;
  /**
   * Reads the plan's own part of the state: single, double and profit each have a start multiple
   * and an issue count of their own.
   */
  value: (chase: AddOrdersState) => Count;
  /**
   * Only makes the action; the caller has to dispatch it. It is called with null as well.
   */
  change: (value: Count) => Action;
}

const field = (label: string, unit: string, value: PlanField['value'], change: PlanField['change']): PlanField => ({
  label,
  unit,
  value,
  change,
});

/** The parameters of each plan. */
export const planForms: Record<AddOrderPlanType, readonly PlanField[]> = {
  [AddOrderPlanType.SINGLE]: [
    field('起始倍数：', '倍', ({ single }) => single.startMultiCount, AddOrdersActions.ChangeSingleStartMultiCount),
    field('追号期数：', '期', ({ single }) => single.issueCount, AddOrdersActions.ChangeSingleAddIssueCount),
  ],
  [AddOrderPlanType.DOUBLE]: [
    field('起始倍数：', '倍', ({ double }) => double.startMultiCount, AddOrdersActions.ChangeDoubleStartMultiCount),
    field('追号期数：', '期', ({ double }) => double.issueCount, AddOrdersActions.ChangeDoubleAddIssueCount),
    field('间隔：', '期', ({ double }) => double.intervalNum, AddOrdersActions.ChangeDoubleIntervalNum),
    field('倍 X：', '', ({ double }) => double.timesNum, AddOrdersActions.ChangeDoubleTimesNum),
  ],
  [AddOrderPlanType.PROFIT]: [
    field('起始倍数：', '倍', ({ profit }) => profit.startMultiCount, AddOrdersActions.ChangeProfitStartMultiCount),
    field('追号期数：', '期', ({ profit }) => profit.issueCount, AddOrdersActions.ChangeProfitAddIssueCount),
    field('最大倍数：', '倍', ({ profit }) => profit.maxRateVal, AddOrdersActions.ChangeProfitMaxMultiCount),
    field('最低收益：', '%', ({ profit }) => profit.returnRate, AddOrdersActions.ChangeMinProfit),
  ],
};
