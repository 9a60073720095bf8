import { createAction } from '@ngrx/store';
import { payload } from '../../core/payload';
import type { OrderRequest } from '../../services/order.provider';
import type { OrderAddType } from './order-add-type';
import type { OpenedLottery } from '../betting/chosen-plays';

/** The cart. */
export const OrderRequestActions = {
  /** What the cart holds from now on: nothing, once all has been placed, chased or removed. */
  LoadSuccess: createAction('[order-requests] Load Success', payload<OrderRequest[]>()),
  CheckAddOrder: createAction('[order-requests] Check Add Order', payload<OrderAddType>()),
  CheckSuccess: createAction('[order-requests] Check Success', payload<{ type: OrderAddType; betNum: string }>()),
  CheckFail: createAction('[order-requests] Check Fail', payload<string>()),
  AddOrderSuccess: createAction('[order-requests] Add Order Success', payload<OrderRequest>()),
  AddOrderSuccessAndCreate: createAction(
    '[order-requests] Add Order Success And Create',
    payload<OpenedLottery & { orderRequest: OrderRequest }>(),
  ),
  /** Until then its selection stays: without a line, after a refusal or for the next issue it is bet once more. */
  FastOrderPlaced: createAction('[order-requests] Fast Order Placed', payload()),
  AddOrderSuccessAndAdds: createAction(
    '[order-requests] Add Order Success And Adds',
    payload<OpenedLottery & { orderRequest: OrderRequest }>(),
  ),
  /** By its place in the cart. */
  RemoveOrder: createAction('[order-requests] Remove Order', payload<number>()),
  CheckCreateOrders: createAction('[order-requests] Check Create Orders', payload<OpenedLottery>()),
  CheckCreateOrdersSuccess: createAction(
    '[order-requests] Check Create Orders Success',
    payload<OpenedLottery & { orders: OrderRequest[] }>(),
  ),
  CheckCreateOrdersFail: createAction('[order-requests] Check Create Orders Fail', payload()),
  CreateOrdersSuccess: createAction('[order-requests] Create Orders Success', payload<PlacedOrders>()),
  CreateOrdersFail: createAction('[order-requests] Create Orders Fail', payload<string>()),
  /** Puts the cart away; the device still knows it. */
  ResetOrders: createAction('[order-requests] Reset Orders', payload()),
  ToAddsPage: createAction('[order-requests] To Adds Page', payload<OpenedLottery>()),
  ToAddsPageSuccess: createAction('[order-requests] To Adds Page Success', payload<OpenedLottery>()),
  ToAddsPageFail: createAction('[order-requests] To Adds Page Fail', payload()),
};

export interface PlacedOrders extends OpenedLottery {
  redPacketAmount: number;
  lotteryName: string;
  issueNO: string | null;
  totalBetAmount: number;
}
