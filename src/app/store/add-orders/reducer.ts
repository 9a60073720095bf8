/*
 * Keeps the settings of a chase, its issues and its rows, but works out no multiple or amount
 * itself. A changed setting clears `planned`, and the effects then send back new rows. The first
 * change of a row by hand puts the rows into `planned`, and while that is set, rows laid again
 * keep what the member chose. A login or a placed chase brings back the initial state, whereas the
 * actions in `chaseBegins` clear issues and rows and leave the settings.
 */
import { createReducer, on } from '@ngrx/store';
import type { UpcomingIssue } from '../../services/lottery.provider';
import type { AddInfo } from '../../services/order.provider';
import { LoginActions } from '../login/actions';
import type { Segment } from '../master/option-tables';
import { AddOrderPlanType, AddOrdersActions, chaseBegins } from './actions';

/**
 * Null gets its meaning where the rows are laid: a missing start counts as 1, a missing number of
 * issues gives no rows.
 */
type Count = number | null;

/**
 * `isSamePlan` compares these fields by reference, except for the rows, `planned` and `overType`.
 * A field added here sets off a new plan whenever it changes, unless it is excluded there.
 */
export interface AddOrdersState {
  segments: Segment[];
  /** The issues that can be chased, the next one first. */
  restIssueInfos: UpcomingIssue[];
  /**
   * Also the index by which `planRows` picks among single, double and profit, so the enum's values
   * must keep that order.
   */
  type: AddOrderPlanType;
  /** 1 ends the chase after a win. */
  overType: number;
  single: { startMultiCount: Count; issueCount: Count };
  /**
   * The multiple grows by the factor `timesNum` after every `intervalNum` issues: a start of 1, an
   * interval of 2 and a factor of 3 give 1, 1, 3, 3, 9. Without an interval it stays at the start.
   */
  double: { startMultiCount: Count; issueCount: Count; intervalNum: Count; timesNum: Count };
  /** `returnRate` is in percent. */
  profit: { startMultiCount: Count; issueCount: Count; maxRateVal: Count; returnRate: Count };
  issueInfos: AddInfo[];
  /** The rows as the plan had laid them when the member first changed one; null while the plan lays them. */
  planned: AddInfo[] | null;
}

const initial: AddOrdersState = {
  segments: [
    { displayName: '同倍追号', code: AddOrderPlanType.SINGLE },
    { displayName: '翻倍追号', code: AddOrderPlanType.DOUBLE },
    { displayName: '利润追号', code: AddOrderPlanType.PROFIT },
  ],
  restIssueInfos: [],
  type: AddOrderPlanType.SINGLE,
  overType: 1,
  single: { startMultiCount: 1, issueCount: 10 },
  double: { startMultiCount: 1, issueCount: 10, intervalNum: 1, timesNum: 2 },
  profit: { startMultiCount: 1, issueCount: 10, maxRateVal: 100, returnRate: 30 },
  issueInfos: [],
  planned: null,
};

type Plan = 'single' | 'double' | 'profit';

/** Another plan lays all rows anew. */
function parameter<P extends Plan>(plan: P, field: keyof AddOrdersState[P]) {
  // The plan gets a new object even when the number is the same, so the effects see a change and
  // lay the rows that `planned` no longer holds.
  return (state: AddOrdersState, { payload }: { payload: Count }): AddOrdersState => ({
    ...state,
    [plan]: { ...state[plan], [field]: payload },
    planned: null,
  });
}

/** What was changed and changed back is the plan's again. */
const isChanged = ({ planned, issueInfos }: AddOrdersState) => planned !== null && JSON.stringify(planned) !== JSON.stringify(issueInfos);

/**
 * Makes new rows instead of writing to the old ones, because `planned` may be that very array.
 */
const checked = (rows: AddInfo[], isChecked: (row: AddInfo, index: number) => boolean) =>
  rows.map((row, index) => ({ ...row, isChecked: isChecked(row, index) }));

/**
 * Both toggles have two handlers, which run in the order they stand here: `planned` has to take
 * the rows before a tick changes in them.
 */
export const addOrdersReducer = createReducer(
  initial,
  on(LoginActions.LoginSuccess, AddOrdersActions.CreateSuccess, () => initial),
  on(...chaseBegins, (state) => ({ ...state, restIssueInfos: [], issueInfos: [], planned: null })),
  on(AddOrdersActions.LoadSuccess, (state, { payload }) => ({
    ...state,
    restIssueInfos: payload,
    planned: isChanged(state) ? state.planned : null,
  })),
  on(AddOrdersActions.CreateCurrentIssueInfosSuccess, (state, { payload }) => ({ ...state, issueInfos: payload })),
  on(AddOrdersActions.CreateProfitIssueInfosError, (state) => ({ ...state, issueInfos: [] })),
  on(AddOrdersActions.ChangeType, (state, { payload }) => ({ ...state, type: payload, planned: null })),
  on(AddOrdersActions.ChangeSingleStartMultiCount, parameter('single', 'startMultiCount')),
  on(AddOrdersActions.ChangeSingleAddIssueCount, parameter('single', 'issueCount')),
  on(AddOrdersActions.ChangeDoubleStartMultiCount, parameter('double', 'startMultiCount')),
  on(AddOrdersActions.ChangeDoubleAddIssueCount, parameter('double', 'issueCount')),
  on(AddOrdersActions.ChangeDoubleIntervalNum, parameter('double', 'intervalNum')),
  on(AddOrdersActions.ChangeDoubleTimesNum, parameter('double', 'timesNum')),
  on(AddOrdersActions.ChangeProfitStartMultiCount, parameter('profit', 'startMultiCount')),
  on(AddOrdersActions.ChangeProfitAddIssueCount, parameter('profit', 'issueCount')),
  on(AddOrdersActions.ChangeProfitMaxMultiCount, parameter('profit', 'maxRateVal')),
  on(AddOrdersActions.ChangeMinProfit, parameter('profit', 'returnRate')),
  on(AddOrdersActions.ChangeIssueMultiCount, AddOrdersActions.ToggleSelectIssue, AddOrdersActions.ToggleSelectAll, (state) => ({
    ...state,
    planned: state.planned ?? state.issueInfos,
  })),
  on(AddOrdersActions.ToggleSelectIssue, (state, { payload }) => ({
    ...state,
    issueInfos: checked(state.issueInfos, ({ isChecked }, index) => (index === payload ? !isChecked : isChecked)),
  })),
  on(AddOrdersActions.ToggleSelectAll, (state) => {
    // One unticked row is enough to have all ticked; they are unticked only when none was missing.
    const all = state.issueInfos.every(({ isChecked }) => isChecked);
    return { ...state, issueInfos: checked(state.issueInfos, () => !all) };
  }),
  on(AddOrdersActions.ToggleOverType, (state) => ({ ...state, overType: state.overType === 1 ? 0 : 1 })),
);
