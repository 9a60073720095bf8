/*
 * Fills the latest-message slice from the database when its load action comes in, and on the way
 * reports the time of each stored row to the order time service. A failed read dispatches nothing.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { tap } from 'rxjs';
import { ImTop1MessageActions } from '../store/im-top1-message/actions';
import { loadRows } from './load-rows';
import { ImOrderTimeService } from './im-order-time.service';
import { ImMessageProvider } from './sql/im-message.provider';

@Injectable({ providedIn: 'root' })
export class ImTop1MessageEffects {
  private readonly imMessageProvider = inject(ImMessageProvider);
  private readonly imOrderTimeService = inject(ImOrderTimeService);

  /**
   * `tap` runs before the success action, so the times are reported before the rows reach the
   * store. A row with `insertTime` 1000 and `m_order` 3 is passed on as 1003; a missing `m_order`
   * counts as 0.
   */
  readonly loadMessage$ = createEffect(
    loadRows(
      ImTop1MessageActions.LoadTop1MessageList,
      () =>
        this.imMessageProvider
          .selectTop1List()
          .pipe(tap((rows) => rows.forEach(({ insertTime, m_order = 0 }) => this.imOrderTimeService.passed(insertTime + m_order)))),
      ImTop1MessageActions.LoadTop1MessageListSuccess,
    ),
  );
}
