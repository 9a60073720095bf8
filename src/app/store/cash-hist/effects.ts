/*
 * Asks the server for the member's money movements and for the types they are filtered by. Both
 * effects hand a provider method to a shared builder, which ties it to the actions.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CashProvider } from '../../services/cash.provider';
import { listRequests } from '../list-requests';
import { CashHistActions } from './actions';
import { loadTypes } from './load-types';
import { cashHist } from './reducer';

@Injectable()
export class CashHistEffects {
  /**
   * Must stand above the effects: field initializers run in order, and those below read it at
   * once.
   */
  private readonly cash = inject(CashProvider);

  /**
   * The method is handed over without its object, so it has to work without `this` being bound at
   * the call.
   */
  readonly loadCashType$ = createEffect(loadTypes(CashHistActions, this.cash.getCashTypes));

  readonly loadCashHist$ = createEffect(listRequests(cashHist, this.cash.getCashList));
}
