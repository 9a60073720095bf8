/*
 * Asks for the team's casino cash types and for its list, each in an effect of its own.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CashProvider } from '../../services/cash.provider';
import { loadTypes } from '../cash-hist/load-types';
import { listRequests } from '../list-requests';
import { TeamCasinoCashHistActions } from './actions';
import { teamCasinoCashHist } from './reducer';

@Injectable()
export class TeamCasinoCashHistEffects {
  /**
   * Both effects read this while the object is being built, so it has to be declared before them.
   */
  private readonly cash = inject(CashProvider);

  readonly loadTeamCasinoCashType$ = createEffect(loadTypes(TeamCasinoCashHistActions, this.cash.getCasinoCashTypes));

  readonly loadCashHist$ = createEffect(listRequests(teamCasinoCashHist, this.cash.getCasinoCashList));
}
