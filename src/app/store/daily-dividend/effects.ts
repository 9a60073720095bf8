/*
 * Binds the shared contract requests to the daily dividend's endpoints. The description handed
 * over is the one the reducer is built from, so requests and state go by the same slice and field
 * names.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { ContractProvider } from '../../services/contract.provider';
import { formerRequests } from '../contract/former';
import { dailyDividendContracts } from './reducer';

@Injectable()
export class DailyDividendEffects {
  private readonly contract = inject(ContractProvider);

  readonly requests$ = createEffect(
    formerRequests(dailyDividendContracts, {
      // Needs the game type alone; no period is passed on.
      summary: (gameType) => this.contract.getDailyDividendSummary(gameType),
      list: (query) => this.contract.getDailyDividendContractList(query),
      hists: (query) => this.contract.getDailyDividendHistList(query),
      rule: (rule) => this.contract.doSaveDailyDividendRule(rule),
      pay: (row) => this.contract.doDailyDividendPay(row),
    }),
  );
}
