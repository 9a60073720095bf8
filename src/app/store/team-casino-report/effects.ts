/*
 * Requests the team's casino reports by days, as the table in the reducer lays down.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CasinoProvider } from '../../services/casino.provider';
import { teamRequests } from '../team-table';
import { teamCasinoReport } from './reducer';

@Injectable()
export class TeamCasinoReportEffects {
  /**
   * `inject` works here because fields are set while Angular creates the object.
   */
  readonly load$ = createEffect(teamRequests(teamCasinoReport, inject(CasinoProvider).getTeamCasinoReport));
}
