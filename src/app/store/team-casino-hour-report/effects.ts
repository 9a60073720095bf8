import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CasinoProvider } from '../../services/casino.provider';
import { teamRequests } from '../team-table';
import { teamCasinoHourReport } from './reducer';

@Injectable()
export class TeamCasinoHourReportEffects {
  private readonly casinoProvider = inject(CasinoProvider);

  readonly load$ = createEffect(teamRequests(teamCasinoHourReport, (query) => this.casinoProvider.getCasinoTeamHourReport(query)));
}
