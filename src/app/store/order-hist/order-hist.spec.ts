/*
 * Checks that news from an order's own page reaches its row in the list, with the real reducer run
 * over a series of actions.
 */
import type { Action } from '@ngrx/store';
import type { OrderRecord } from '../../services/order.provider';
import { OrderStatus } from '../master/order-status';
import { OrderDetailActions } from '../order-detail/actions';
import { OrderHistActions } from './actions';
import { orderHistReducer } from './reducer';

const bets = (from: number, count: number) =>
  Array.from({ length: count }, (_, index) => ({ orderID: `D${from + index}`, orderStatus: OrderStatus.UNDRAW }) as OrderRecord);
/**
 * The explicit `undefined` lets the first action meet the reducer's initial state; without it,
 * `reduce` would take that action for the state.
 */
const after = (...actions: Action[]) => actions.reduce(orderHistReducer, undefined)!;

it('a cancelled bet stays where it is, also among open ones', () => {
  const open = OrderHistActions.UpdateOrderStatus(OrderStatus.UNDRAW);
  const first = OrderHistActions.LoadSuccess({ orderHists: bets(0, 3), totalPage: 2 });
  const { orderHists } = after(open, first, OrderDetailActions.DoRevokeOrderSuccess('D1'));
  // The list is filtered to open bets, yet the cancelled D1 keeps its middle place.
  expect(orderHists.map(({ orderStatus }) => orderStatus)).toEqual([OrderStatus.UNDRAW, OrderStatus.REVOKE, OrderStatus.UNDRAW]);
});

it('shows of a bet what its own page has brought', () => {
  const drawn = { orderID: 'D1', orderStatus: OrderStatus.WIN, actualBonusAmount: 19 } as OrderRecord;
  const { orderHists } = after(
    OrderHistActions.LoadSuccess({ orderHists: bets(0, 3), totalPage: 1 }),
    OrderDetailActions.LoadSuccess(drawn),
    OrderDetailActions.LoadSuccess({ ...drawn, orderID: 'D9' }),
  );
  // D1 takes the fields of the loaded order. D9 isn't in the list, so its news adds no row.
  expect(orderHists).toEqual([bets(0, 1)[0], drawn, bets(2, 1)[0]]);
});
