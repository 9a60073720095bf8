/*
 * Binds the shared contract requests to the dividend's endpoints, by the same description that the
 * reducer is built from. Besides the juniors' list it supplies a call for the member's own.
 */
import { Injectable, inject } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { ContractProvider } from '../../services/contract.provider';
import { formerRequests } from '../contract/former';
import { dividendContracts } from './reducer';

@Injectable()
export class DividendEffects {
  private readonly contract = inject(ContractProvider);

  readonly requests$ = createEffect(
    formerRequests(dividendContracts, {
      // The query's dateFrom and dateTo are renamed, as this endpoint takes startTime and endTime.
      summary: (gameType, { dateFrom: startTime, dateTo: endTime }) => this.contract.getDividendSummary({ startTime, endTime, gameType }),
      list: (query) => this.contract.getDividendContractList(query),
      own: (gameType) => this.contract.getDividendMyList(gameType),
      hists: (query) => this.contract.getDividendHistList(query),
      rule: (rule) => this.contract.doSaveDividendRule(rule),
      pay: (row) => this.contract.doDividendPay(row),
    }),
  );
}
