import { Observable, map, of, switchMap } from 'rxjs';
import type { ApiResponse } from '../core/api-response';

/**
 * A next page of a list that rows leave by themselves. Those behind them have moved up, onto pages that were asked for
 * before: so it goes back, page by page, to the last row that is shown.
 */
export function caughtUp<Q extends { page: number }, T>(
  query: Q,
  call: (query: Q) => Observable<ApiResponse<T[]>>,
  isShown: (row: T) => boolean,
): Observable<ApiResponse<T[]>> {
  return call(query).pipe(
    switchMap((answer) => {
      if (!answer.success || query.page === 1 || answer.items.some(isShown)) return of(answer);
      const before = caughtUp({ ...query, page: query.page - 1 }, call, isShown);
      return before.pipe(map((earlier) => (earlier.success ? { ...answer, items: [...earlier.items, ...answer.items] } : earlier)));
    }),
  );
}
