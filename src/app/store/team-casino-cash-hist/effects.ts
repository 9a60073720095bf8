import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CashProvider } from '../../services/cash.provider';
import { casinoCashTypes } from '../casino-cash-hist/casino-cash-table';
import { listRequests } from '../list-requests';
import { TeamCasinoCashHistActions } from './actions';
import { teamCasinoCashHist } from './reducer';

@Injectable()
export class TeamCasinoCashHistEffects {
  private readonly cash = inject(CashProvider);

  readonly loadTeamCasinoCashType$ = createEffect(casinoCashTypes(TeamCasinoCashHistActions));

  readonly loadCashHist$ = createEffect(listRequests(teamCasinoCashHist, (query) => this.cash.getCasinoCashList(query)));
}
