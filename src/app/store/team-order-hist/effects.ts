/*
 * Asks for the pages of `teamOrderHist` through `listRequests`.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { OrderProvider } from '../../services/order.provider';
import { listRequests } from '../list-requests';
import { teamOrderHist } from './reducer';

@Injectable()
export class TeamOrderHistEffects {
  /**
   * `getOrderHist` is handed over without its provider, so it has to work unbound.
   */
  readonly loadTeamOrderHist$ = createEffect(listRequests(teamOrderHist, inject(OrderProvider).getOrderHist));
}
