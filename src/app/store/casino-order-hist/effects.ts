/*
 * Ties the table of the casino bet history to the provider's request.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CasinoProvider } from '../../services/casino.provider';
import { listRequests } from '../list-requests';
import { casinoOrderHist } from './reducer';

@Injectable()
export class CasinoOrderHistEffects {
  /**
   * `inject` works here because field initializers run while the class is being created by the
   * injector.
   */
  readonly load$ = createEffect(listRequests(casinoOrderHist, inject(CasinoProvider).getCasinoOrderHist));
}
