/*
 * Requests the member's own casino fund records and their types. `loadTypes` is the one the plain
 * cash history uses; the actions, the table and the provider's methods are this list's own.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CashProvider } from '../../services/cash.provider';
import { loadTypes } from '../cash-hist/load-types';
import { listRequests } from '../list-requests';
import { CasinoCashHistActions } from './actions';
import { casinoCashHist } from './reducer';

@Injectable()
export class CasinoCashHistEffects {
  /**
   * The effects below read this while the instance is being built, so it has to be declared first.
   */
  private readonly cash = inject(CashProvider);

  readonly loadCasinoCashType$ = createEffect(loadTypes(CasinoCashHistActions, this.cash.getCasinoCashTypes));

  readonly loadCashHist$ = createEffect(listRequests(casinoCashHist, this.cash.getCasinoCashList));
}
