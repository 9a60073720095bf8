import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { OrderProvider } from '../../services/order.provider';
import { listRequests } from '../list-requests';
import { teamOrderHist } from './reducer';

@Injectable()
export class TeamOrderHistEffects {
  private readonly orderProvider = inject(OrderProvider);

  readonly loadTeamOrderHist$ = createEffect(listRequests(teamOrderHist, (query) => this.orderProvider.getOrderHist(query)));
}
