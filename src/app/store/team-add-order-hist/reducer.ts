/*
 * Describes the list of a team's chases as one table: where its rows lie, how it starts and which
 * action sets which filter. The reducer is made from it here, and the effects make their requests
 * from the same object, so the two cannot disagree about a filter.
 */
import { ALL_LOTTERY_VALUE } from '../../core/constants';
import type { AddOrderRecord, OrderHistQuery } from '../../services/order.provider';
import { ListTable, Span, listReducer, usual } from '../list-table';
import type { Paging } from '../paged-rows';
import { AddOrderStatus, isChaseOpen } from '../master/order-status';
import { RelationType } from '../master/relation-type';
import { TeamAddOrderHistActions } from './actions';

export interface TeamAddOrderHistState extends Paging, Span {
  lotteryID: string;
  orderStatus: AddOrderStatus;
  relationType: RelationType;
  /** Null until something has been typed. */
  userName: string | null;
  /**
   * Renaming this means renaming it in `rows`, in `start` and in the page type of the actions.
   */
  teamAddOrderHists: AddOrderRecord[];
}

/** The chases of an agent's team. */
export const teamAddOrderHist: ListTable<TeamAddOrderHistState, OrderHistQuery> = {
  slice: 'teamAddOrderHist',
  rows: 'teamAddOrderHists',
  id: 'addOrderID',
  time: 'createTime',
  passing: ({ orderStatus }) => isChaseOpen(orderStatus),
  start: {
    lotteryID: ALL_LOTTERY_VALUE,
    orderStatus: AddOrderStatus.ALL,
    relationType: RelationType.DIRECT_JUNIOR,
    userName: null,
    teamAddOrderHists: [],
  },
  fail: TeamAddOrderHistActions.LoadFail,
  ...usual(TeamAddOrderHistActions, {
    lotteryID: TeamAddOrderHistActions.UpdateLottery,
    relationType: TeamAddOrderHistActions.UpdateRelationType,
    orderStatus: TeamAddOrderHistActions.UpdateOrderStatus,
  }),
  typed: { userName: TeamAddOrderHistActions.ChangeUserName },
  search: TeamAddOrderHistActions.Search,
};

/**
 * Needs no case of its own for a new filter: that takes a field in the state, a value in `start`
 * and its action in `usual`.
 */
export const teamAddOrderHistReducer = listReducer(teamAddOrderHist);
