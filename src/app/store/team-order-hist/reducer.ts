/*
 * Describes the team's bet list as data: the table says where the rows lie, what identifies them
 * and which action sets which filter. `listReducer` and the effect both work from it, so a new
 * filter needs a field, a value in `start` and its action here.
 */
import { ALL_LOTTERY_VALUE } from '../../core/constants';
import type { OrderHistQuery, OrderRecord } from '../../services/order.provider';
import { ListTable, Span, listReducer, usual } from '../list-table';
import type { Paging } from '../paged-rows';
import { OrderStatus } from '../master/order-status';
import { RelationType } from '../master/relation-type';
import { TeamOrderHistActions } from './actions';

export interface TeamOrderHistState extends Paging, Span {
  /**
   * Starts as `ALL_LOTTERY_VALUE`, not as null or an empty text.
   */
  lotteryID: string;
  orderStatus: OrderStatus;
  relationType: RelationType;
  /** Null until something has been typed. */
  userName: string | null;
  teamOrderHists: OrderRecord[];
}

/** The bets of an agent's team. */
export const teamOrderHist: ListTable<TeamOrderHistState, OrderHistQuery> = {
  slice: 'teamOrderHist',
  rows: 'teamOrderHists',
  id: 'orderID',
  time: 'createTime',
  // Only `UNDRAW` counts as passing; any other status gives false.
  passing: ({ orderStatus }) => orderStatus === OrderStatus.UNDRAW,
  start: {
    lotteryID: ALL_LOTTERY_VALUE,
    orderStatus: OrderStatus.ALL,
    relationType: RelationType.DIRECT_JUNIOR,
    userName: null,
    teamOrderHists: [],
  },
  fail: TeamOrderHistActions.LoadFail,
  ...usual(TeamOrderHistActions, {
    lotteryID: TeamOrderHistActions.UpdateLottery,
    relationType: TeamOrderHistActions.UpdateRelationType,
    orderStatus: TeamOrderHistActions.UpdateOrderStatus,
  }),
  typed: { userName: TeamOrderHistActions.ChangeUserName },
  search: TeamOrderHistActions.Search,
};

export const teamOrderHistReducer = listReducer(teamOrderHist);
