/*
 * Requests the casino report through `reportRequests`, which takes the report's table and the
 * provider's method.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CasinoProvider } from '../../services/casino.provider';
import { reportRequests } from '../list-requests';
import { casinoReport } from './reducer';

@Injectable()
export class CasinoReportEffects {
  readonly load$ = createEffect(reportRequests(casinoReport, inject(CasinoProvider).getCasinoReport));
}
