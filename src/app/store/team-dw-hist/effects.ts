/*
 * Asks for the pages of the list that `teamDwHist` describes; when to ask and what to dispatch is
 * left to `listRequests`.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { DwProvider } from '../../services/dw.provider';
import { listRequests } from '../list-requests';
import { teamDwHist } from './reducer';

@Injectable()
export class TeamDwHistEffects {
  private readonly dw = inject(DwProvider);

  readonly loadDwHist$ = createEffect(listRequests(teamDwHist, (query) => this.dw.getDWHist(query)));
}
