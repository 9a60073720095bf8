import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CasinoProvider } from '../../services/casino.provider';
import { teamRequests } from '../team-table';
import { teamCasinoReport } from './reducer';

@Injectable()
export class TeamCasinoReportEffects {
  private readonly casinoProvider = inject(CasinoProvider);

  readonly load$ = createEffect(teamRequests(teamCasinoReport, (query) => this.casinoProvider.getTeamCasinoReport(query)));
}
