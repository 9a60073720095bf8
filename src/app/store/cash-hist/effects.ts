import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CashProvider } from '../../services/cash.provider';
import { listRequests } from '../list-requests';
import { read } from '../request';
import { CashHistActions } from './actions';
import { cashHist } from './reducer';

@Injectable()
export class CashHistEffects {
  private readonly cash = inject(CashProvider);

  readonly loadCashType$ = createEffect(
    read({
      on: CashHistActions.LoadCashType,
      call: () => this.cash.getCashTypes(),
      expects: [{ value: 0, name: '' }, 'value'],
      done: (types) => CashHistActions.LoadCashTypeSuccess(types),
      overlay: false,
      ends: [CashHistActions.RevertPage],
    }),
  );

  readonly loadCashHist$ = createEffect(listRequests(cashHist, (query) => this.cash.getCashList(query)));
}
