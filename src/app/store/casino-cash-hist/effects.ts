import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CashProvider } from '../../services/cash.provider';
import { listRequests } from '../list-requests';
import { CasinoCashHistActions } from './actions';
import { casinoCashTypes } from './casino-cash-table';
import { casinoCashHist } from './reducer';

@Injectable()
export class CasinoCashHistEffects {
  private readonly cash = inject(CashProvider);

  readonly loadCasinoCashType$ = createEffect(casinoCashTypes(CasinoCashHistActions));

  readonly loadCashHist$ = createEffect(listRequests(casinoCashHist, (query) => this.cash.getCasinoCashList(query)));
}
