import { ALL } from '../../core/constants';
import { sameCode } from '../../core/helpers/numbers';
import { Paging, continuedAfter } from '../paged-list';

/**
 * What became of a bet or chase since its row arrived. The row stays where it is, also where its new status isn't the one
 * that is listed: the server finds it no more.
 */
export function withNews<S extends Paging & { orderStatus: number }, R extends object>(
  list: S,
  rows: keyof S,
  id: keyof R & string,
  news: Partial<R>,
): S {
  const before = list[rows] as Record<string, number>[];
  const at = before.findIndex((row) => sameCode(row[id], news[id] as string));
  if (at < 0) return list;
  const shown = before.with(at, { ...before[at], ...news, [id]: before[at][id] });
  const changed = { ...list, [rows]: shown };
  if (list.orderStatus === ALL) return changed;
  return continuedAfter(changed, shown.filter(({ orderStatus }) => orderStatus === list.orderStatus).length);
}
