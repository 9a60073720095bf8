/*
 * Asks for the team's cash types and for its list in two separate effects.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CashProvider } from '../../services/cash.provider';
import { loadTypes } from '../cash-hist/load-types';
import { listRequests } from '../list-requests';
import { TeamCashHistActions } from './actions';
import { teamCashHist } from './reducer';

@Injectable()
export class TeamCashHistEffects {
  /**
   * Must stay above the effects: fields are set in the order they are written, and both read this
   * one while the object is being built.
   */
  private readonly cash = inject(CashProvider);

  readonly loadTeamCashType$ = createEffect(loadTypes(TeamCashHistActions, this.cash.getCashTypes));

  readonly loadTeamCashHist$ = createEffect(listRequests(teamCashHist, this.cash.getCashList));
}
