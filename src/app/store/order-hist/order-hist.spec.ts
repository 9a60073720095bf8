import type { Action } from '@ngrx/store';
import type { OrderRecord } from '../../services/order.provider';
import { OrderStatus } from '../master/order-status';
import { OrderDetailActions } from '../order-detail/actions';
import { OrderHistActions } from './actions';
import { orderHistReducer } from './reducer';

const bets = (from: number, count: number) =>
  Array.from({ length: count }, (_, index) => ({ orderID: `D${from + index}`, orderStatus: OrderStatus.UNDRAW }) as OrderRecord);
const after = (...actions: Action[]) => actions.reduce(orderHistReducer, undefined)!;

it('a cancelled bet stays, and among open ones hides none that follows it', () => {
  const first = OrderHistActions.LoadSuccess({ orderHists: bets(0, 20), totalPage: 2 });
  const cancel = OrderDetailActions.DoRevokeOrderSuccess('D3');
  const next = OrderHistActions.AppendList();

  const all = after(first, cancel, next);
  expect([all.page, all.orderHists[3].orderStatus, all.orderHists[4].orderStatus]).toEqual([2, OrderStatus.REVOKE, OrderStatus.UNDRAW]);

  // The server's list begins with the nineteen that are still open.
  const open = [OrderHistActions.UpdateOrderStatus(OrderStatus.UNDRAW), first, cancel, next];
  expect(after(...open).page).toBe(1);
  const [moved] = bets(20, 1);
  const answer = OrderHistActions.AppendListSuccess({ orderHists: [...bets(0, 3), ...bets(4, 16), moved], totalPage: 2 });
  const { orderHists, enabled } = after(...open, answer);
  expect([orderHists.length, orderHists.at(-1), enabled]).toEqual([21, moved, true]);
});

it('shows of a bet what its own page has brought', () => {
  const drawn = { orderID: 'D1', orderStatus: OrderStatus.WIN, actualBonusAmount: 19 } as OrderRecord;
  const { orderHists } = after(
    OrderHistActions.LoadSuccess({ orderHists: bets(0, 3), totalPage: 1 }),
    OrderDetailActions.LoadSuccess(drawn),
    OrderDetailActions.LoadSuccess({ ...drawn, orderID: 'D9' }),
  );
  expect(orderHists).toEqual([bets(0, 1)[0], drawn, bets(2, 1)[0]]);
});
