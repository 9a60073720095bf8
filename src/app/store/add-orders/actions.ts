import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { UpcomingIssue } from '../../services/lottery.provider';
import type { AddInfo, AddOrdersBody } from '../../services/order.provider';
import { OrderRequestActions } from '../order-requests/actions';

/** How the multiples of a chase follow each other. */
export enum AddOrderPlanType {
  /** All the same. */
  SINGLE,
  /** Growing by a factor. */
  DOUBLE,
  /** The smallest that keep a return rate. */
  PROFIT,
}

/** A whole number above 0; null while a field holds anything else. */
const count = payload<number | null>();

/** Chases: the cart's orders, repeated over the next issues. */
export const AddOrdersActions = {
  Load: createAction('[add-orders] Load ', payload<string>()),
  LoadSuccess: createAction('[add-orders] Load Success', payload<UpcomingIssue[]>()),
  /** The profit plan brings its multiples. */
  CreateCurrentIssueInfos: createAction('[add-orders] Create Current Issue Infos', payload<(number | null)[] | void>()),
  CreateCurrentIssueInfosSuccess: createAction('[add-orders] Create Current Issue Infos Success', payload<AddInfo[]>()),
  CreateProfitIssueInfosError: createAction('[add-orders] Create Profit Issue Infos Error', payload()),

  ChangeType: createAction('[add-orders] Change Type', payload<AddOrderPlanType>()),
  ChangeSingleStartMultiCount: createAction('[add-orders] Change Single Start Multi Count', count),
  ChangeSingleAddIssueCount: createAction('[add-orders] Change Single Add Issue Count', count),
  ChangeDoubleStartMultiCount: createAction('[add-orders] Change Double Start Multi Count', count),
  ChangeDoubleAddIssueCount: createAction('[add-orders] Change Double Add Issue Count', count),
  ChangeDoubleIntervalNum: createAction('[add-orders] Change Double Interval Num', count),
  ChangeDoubleTimesNum: createAction('[add-orders] Change Double Times Num', count),
  ChangeProfitStartMultiCount: createAction('[add-orders] Change Profit Start Multi Count', count),
  ChangeProfitAddIssueCount: createAction('[add-orders] Change Profit Add Issue Count', count),
  ChangeProfitMaxMultiCount: createAction('[add-orders] Change Profit Max Multi Count', count),
  ChangeMinProfit: createAction('[add-orders] Change Min Profit', count),

  ChangeIssueMultiCount: createAction('[add-orders] Change Issue Multi Count', payload<{ index: number; multiCount: number | null }>()),
  ToggleSelectIssue: createAction('[add-orders] Toggle Select Issue', payload<number>()),
  ToggleSelectAll: createAction('[add-orders] Toggle Select All', payload()),
  ToggleOverType: createAction('[add-orders] Toggle Over Type', payload()),

  CheckCreate: createAction('[add-orders] Check Create', payload<string>()),
  CheckCreateSuccess: createAction('[add-orders] Check Create Success', payload<string>()),
  /** The chase as it was when the button was tapped. */
  Send: createAction('[add-orders] Send', payload<AddOrdersBody>()),
  CreateSuccess: createAction('[add-orders] Create Success', payload()),
};

/** Its page is about to open: nothing of the last one counts any more. */
export const chaseBegins = [OrderRequestActions.AddOrderSuccessAndAdds, OrderRequestActions.ToAddsPageSuccess] as const;
