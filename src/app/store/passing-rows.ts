import { Observable, map, of, switchMap } from 'rxjs';
import type { ApiResponse } from '../core/api-response';

/**
 * A next page of a list that rows leave by themselves. Those behind them have moved up, onto pages that were asked for
 * before: so it goes back, page by page, to where the shown rows end now.
 */
export function caughtUp<Q extends { page: number }, T>(
  query: Q,
  call: (query: Q) => Observable<ApiResponse<T[]>>,
  follows: (row: T) => boolean,
): Observable<ApiResponse<T[]>> {
  return call(query).pipe(
    switchMap((answer) => {
      const found = { ...answer, page: query.page };
      // An empty page may come as null.
      if (!answer.success || query.page === 1 || answer.items?.some((row) => !follows(row))) return of(found);
      const before = caughtUp({ ...query, page: query.page - 1 }, call, follows);
      return before.pipe(map((earlier) => (earlier.success && !earlier.items?.some(follows) ? found : earlier)));
    }),
  );
}
