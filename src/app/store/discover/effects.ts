/*
 * Fetches the jackpot's amount on Load and hands it to the reducer through LoadSuccess. The
 * request is set to go without an overlay and without a timeout.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CashProvider } from '../../services/cash.provider';
import { read } from '../request';
import { DiscoverActions } from './actions';

@Injectable()
export class DiscoverEffects {
  private readonly cash = inject(CashProvider);

  readonly fetch$ = createEffect(
    read({
      on: DiscoverActions.Load,
      call: () => this.cash.getBonusAmount(),
      done: (amount) => DiscoverActions.LoadSuccess(amount),
      fills: 'discover',
      overlay: false,
      timeout: false,
    }),
  );
}
