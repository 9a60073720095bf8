import { ALL } from '../../core/constants';
import { sameCode } from '../../core/helpers/numbers';
import { OrderStatus } from '../master/order-status';
import { Paging, continuedAfter } from '../paged-list';

/** A bet or chase that was cancelled stays in its list. Where only open ones are listed, the server finds it no more. */
export function withRevoked<S extends Paging & { orderStatus: number }>(list: S, rows: keyof S, id: string, cancelled: string): S {
  const shown = (list[rows] as Record<string, number>[]).map((row) =>
    sameCode(row[id], cancelled) ? { ...row, orderStatus: OrderStatus.REVOKE } : row,
  );
  const marked = { ...list, [rows]: shown };
  if (list.orderStatus === ALL) return marked;
  return continuedAfter(marked, shown.filter(({ orderStatus }) => orderStatus === list.orderStatus).length);
}
