import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { OrderProvider } from '../../services/order.provider';
import { listRequests } from '../list-requests';
import { teamAddOrderHist } from './reducer';

@Injectable()
export class TeamAddOrderHistEffects {
  private readonly orderProvider = inject(OrderProvider);

  readonly loadTeamAddOrderHist$ = createEffect(listRequests(teamAddOrderHist, (query) => this.orderProvider.getAddOrderHist(query)));
}
