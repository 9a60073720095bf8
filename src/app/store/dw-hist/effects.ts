/*
 * Loads the deposit and withdrawal records: `listRequests` works from the `dwHist` table, and this
 * class supplies the call.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { DwProvider } from '../../services/dw.provider';
import { listRequests } from '../list-requests';
import { dwHist } from './reducer';

@Injectable()
export class DwHistEffects {
  private readonly dw = inject(DwProvider);

  readonly loadHist$ = createEffect(listRequests(dwHist, (query) => this.dw.getDWHist(query)));
}
