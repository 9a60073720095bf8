import { createAction } from '@ngrx/store';
import type { IssueInfo } from '../../core/issue-info';
import { payload } from '../../core/payload';
import type { OneMoreBody, OrderRecord } from '../../services/order.provider';

/** An earlier order, bet once more on the issue that is on sale. */
export const AddOrderAgainActions = {
  Load: createAction('[too-add-order] Load', payload<OrderRecord>()),
  LoadSuccess: createAction('[too-add-order] Load Success', payload<IssueInfo>()),
  UpdateMultiCount: createAction('[too-add-order] Update MultiCount', payload<number | null>()),
  UpdateMultiCountSuccess: createAction(
    '[too-add-order] Update MultiCount Success',
    payload<{ multiCount: number | null; betAmount: number }>(),
  ),
  UpdateUnit: createAction('[too-add-order] Update Unit', payload<number>()),
  UpdateUnitSuccess: createAction('[too-add-order] Update Unit Success', payload<{ unit: number; betAmount: number }>()),
  CreateOrder: createAction('[too-add-order] Create Order', payload()),
  /** The bet as it was when the button was tapped. */
  SendOrder: createAction('[too-add-order] Send Order', payload<OneMoreBody>()),
  CreateOrderSuccess: createAction('[too-add-order] Create Order Success', payload<string>()),
  Reset: createAction('[too-add-order] reset', payload()),
};
