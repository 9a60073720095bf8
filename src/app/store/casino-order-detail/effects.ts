/*
 * Fetches the order whose query `Load` carries and hands it to the reducer through `LoadSuccess`.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CasinoProvider } from '../../services/casino.provider';
import { read } from '../request';
import { CasinoOrderDetailActions } from './actions';

@Injectable()
export class CasinoOrderDetailEffects {
  private readonly casinoProvider = inject(CasinoProvider);

  readonly loadCasinoDetail$ = createEffect(
    read({
      on: CasinoOrderDetailActions.Load,
      call: ({ payload }) => this.casinoProvider.getCasinoOrderDetail(payload),
      fills: 'casinoOrderDetail',
      ownPage: true,
      // An answer without an order becomes null, which replaces the order looked at before instead
      // of leaving it there.
      done: (order) => CasinoOrderDetailActions.LoadSuccess(order ?? null),
    }),
  );
}
