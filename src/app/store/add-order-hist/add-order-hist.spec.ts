/*
 * Puts three chases into the list and checks that news about the middle one changes that row and
 * neither of its neighbours. The news comes once from the list itself and twice from the detail
 * page.
 */
import type { AddOrderRecord } from '../../services/order.provider';
import { AddOrderDetailActions } from '../add-order-detail/actions';
import { AddOrderStatus } from '../master/order-status';
import { AddOrderHistActions } from './actions';
import { addOrderHistReducer } from './reducer';

const { PROCEEING, REVOKE } = AddOrderStatus;
const chase = (addOrderID: string, orderStatus = PROCEEING) => ({ addOrderID, orderStatus }) as AddOrderRecord;

it.each([
  AddOrderHistActions.DoRevokeOrderSuccess('Z2'),
  AddOrderDetailActions.DoRevokeAddOrderSuccess('Z2'),
  AddOrderDetailActions.LoadSuccess(chase('Z2', REVOKE)),
])('a cancelled chase stands in the list as such, wherever that became known: $type', (news) => {
  const listed = AddOrderHistActions.LoadSuccess({ addOrderHists: ['Z1', 'Z2', 'Z3'].map((id) => chase(id)), totalPage: 1 });
  // Starting from undefined makes the reducer begin with its own initial state before it takes the
  // rows.
  const { addOrderHists } = [listed, news].reduce(addOrderHistReducer, undefined as never);
  expect(addOrderHists.map(({ orderStatus }) => orderStatus)).toEqual([PROCEEING, REVOKE, PROCEEING]);
});
