import { inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { EMPTY, Observable, catchError, filter, map, switchMap } from 'rxjs';
import { Trigger, ofTriggers } from '../store/request';

/** For `createEffect(loadRows(...))`: fills a slice from its table. An empty one leaves the slice as it is. */
export function loadRows<Row>(on: Trigger, select: () => Observable<Row[]>, success: (rows: Row[]) => Action): () => Observable<Action> {
  const actions = inject(Actions);
  return () =>
    actions.pipe(
      ofTriggers(on),
      switchMap(() => select().pipe(catchError(() => EMPTY))),
      filter((rows) => rows.length > 0),
      map(success),
    );
}
