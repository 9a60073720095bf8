/*
 * Asks for the top report and those of the juniors.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { OrderProvider } from '../../services/order.provider';
import { teamRequests } from '../team-table';
import { teamOrderReport } from './reducer';

@Injectable()
export class TeamOrderReportEffects {
  /**
   * `getTeamReport` is passed without its provider, so it has to work unbound.
   */
  readonly load$ = createEffect(teamRequests(teamOrderReport, inject(OrderProvider).getTeamReport));
}
