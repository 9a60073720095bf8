/*
 * Turns the actions named in the table into requests for the team's chases, so that a new filter
 * needs no change here.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { OrderProvider } from '../../services/order.provider';
import { listRequests } from '../list-requests';
import { teamAddOrderHist } from './reducer';

@Injectable()
export class TeamAddOrderHistEffects {
  readonly loadTeamAddOrderHist$ = createEffect(listRequests(teamAddOrderHist, inject(OrderProvider).getAddOrderHist));
}
