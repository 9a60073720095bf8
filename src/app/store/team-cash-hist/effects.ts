import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { CashProvider } from '../../services/cash.provider';
import { listRequests } from '../list-requests';
import { read } from '../request';
import { TeamCashHistActions } from './actions';
import { teamCashHist } from './reducer';

@Injectable()
export class TeamCashHistEffects {
  private readonly cash = inject(CashProvider);

  readonly loadTeamCashType$ = createEffect(
    read({
      on: TeamCashHistActions.LoadTeamCashType,
      call: () => this.cash.getCashTypes(),
      expects: [{ value: 0, name: '' }, 'value'],
      done: (types) => TeamCashHistActions.LoadTeamCashTypeSuccess(types),
      overlay: false,
      ends: [TeamCashHistActions.RevertPage],
    }),
  );

  readonly loadTeamCashHist$ = createEffect(listRequests(teamCashHist, (query) => this.cash.getCashList(query)));
}
