/*
 * Requests the hourly reports, of the top and of juniors, by what the table in the reducer lays
 * down.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CasinoProvider } from '../../services/casino.provider';
import { teamRequests } from '../team-table';
import { teamCasinoHourReport } from './reducer';

@Injectable()
export class TeamCasinoHourReportEffects {
  readonly load$ = createEffect(teamRequests(teamCasinoHourReport, inject(CasinoProvider).getCasinoTeamHourReport));
}
