import { Observable, map } from 'rxjs';
import type { ApiResponse } from '../../core/api-response';
import { together } from '../request';

/** A first page that counts together with the sums of its game type. Of two refusals the list's is told. */
export function withSummary<T>(list: Observable<ApiResponse<T[]>>, summary: Observable<ApiResponse>): Observable<ApiResponse<T[]>> {
  return together({ list: list.pipe(map((items) => ({ ...items, items }))), summary }).pipe(
    map(({ items, ...answer }) => ({ ...items.list, ...answer, summary: items.summary })),
  );
}
